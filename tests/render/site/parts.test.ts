import { test } from 'vitest';
import { fileName, partFiles } from '../../../look/site/parts.ts';
import { checkPainter } from './painting.ts';

// Every picture of the sheet is a case here: whoever adds one has its test.
test.each(Object.entries(partFiles).map(([path, load]) => [fileName(path), load] as const))(
  '%s paint soundly at every stage, in every light and season',
  async (_, load) => {
    for (const [name, { paint }] of Object.entries(await load())) {
      try {
        checkPainter(paint);
      } catch (error) {
        throw new Error(`${name}: ${error instanceof Error ? error.message : error}`, { cause: error });
      }
    }
  },
);
