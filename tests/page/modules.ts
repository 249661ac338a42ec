/** Every module of the page by its file, for tests that call the game from inside. */
export const modules = import.meta.glob(
  ['../../src/**/*.ts', '!../../src/page/{menu,start}.ts', '!../../src/shell/**'],
  {
    eager: true,
  },
);
