// A canvas ignores a colour, a font or a number that is none, and the stroke is missing. Here it says so, once each.

const told = new Set<string>();

function tell(message: string): void {
  if (told.has(message)) return;
  told.add(message);
  // Logged, not thrown: the error carries the stack of the faulty call, and the drawing goes on.
  console.error(new Error(message));
}

const properties = { fillStyle: 'color', strokeStyle: 'color', shadowColor: 'color', font: 'font' };

const numberMethods = [
  'moveTo',
  'lineTo',
  'arc',
  'arcTo',
  'ellipse',
  'rect',
  'roundRect',
  'quadraticCurveTo',
  'bezierCurveTo',
  'fillRect',
  'strokeRect',
  'clearRect',
  'fillText',
  'strokeText',
  'drawImage',
  'translate',
  'scale',
  'rotate',
  'transform',
] as const;

function watchProperty(prototype: object, name: string, kind: string): void {
  const property = Object.getOwnPropertyDescriptor(prototype, name);
  const seen = new Set<unknown>();
  // Replaced on the prototype, so contexts that exist already are watched, too. The spread keeps
  // the getter.
  Object.defineProperty(prototype, name, {
    ...property,
    set(value: unknown) {
      // Gradients and patterns are objects and pass unchecked. `seen` spares a value that is set
      // in every frame another `CSS.supports`.
      if (typeof value !== 'object' && !seen.has(value)) {
        seen.add(value);
        if (!CSS.supports(kind, String(value))) tell(`Canvas: ${name} can't be "${value}"`);
      }
      // Passed on even after a complaint, so the canvas behaves as it would without the watch.
      property?.set?.call(this, value);
    },
  });
}

function watchNumbers(prototype: object, name: string): void {
  const methods = prototype as Record<string, (...args: unknown[]) => unknown>;
  const method = methods[name];
  if (!method) return;
  methods[name] = function (...args) {
    // `length` counts only the required parameters: `drawImage` has 3, so its optional sizes go
    // unchecked. A required number left out is undefined and is reported; images and texts are
    // skipped by their type.
    for (let i = 0; i < method.length; i++) {
      const value = args[i];
      if (typeof value !== 'object' && typeof value !== 'string' && !Number.isFinite(value)) {
        tell(`Canvas: ${name} got ${value} as number ${i + 1}`);
      }
    }
    return method.apply(this, args);
  };
}

export function watchCanvases(): void {
  for (const { prototype } of [CanvasRenderingContext2D, OffscreenCanvasRenderingContext2D]) {
    for (const [name, kind] of Object.entries(properties)) watchProperty(prototype, name, kind);
    for (const name of numberMethods) watchNumbers(prototype, name);
  }
}
