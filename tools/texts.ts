import type { Plugin } from 'vite';

/** Puts the rows of the texts into the page as JSON, which a browser reads faster than the same lists written as code. */
export function textsAsData(): Plugin {
  return {
    name: 'texts-as-data',
    apply: 'build',
    enforce: 'pre',
    async transform(code, id) {
      if (!/\/i18n\/texts\/(?!row\.ts)/.test(id)) return;
      // A texts file holds nothing but its rows.
      const plain = code.replace(/^import .*/m, 'const rows = (...list) => list;');
      const { default: rows } = await import(`data:text/javascript,${encodeURIComponent(plain)}`);
      return { code: `export default JSON.parse(${JSON.stringify(JSON.stringify(rows))});`, map: null };
    },
  };
}
