/*
 * Builds a container from one ribbed box, adds door leaves with their bars when the length runs
 * along j, and finishes with a dark post at the near corner. A shadow pass ends after the box.
 */
import { shadeColor } from '../../../base/colors.ts';
import { fillFaceY, strokeLines } from '../kit/faces.ts';
import { type Axis, sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { texturedBox } from '../kit/textured.ts';

/** Of freight containers, outside; the short ones are half as long. */
export const containerSize = { width: 2.44, height: 2.59, length: 6.06, shortLength: 2.99 };

const doorSeam = '#24201f';

/** A steel container from its back left corner. On axis `y` its doors look toward the street. */
export function drawContainer(
  scene: SiteScene,
  i: number,
  j: number,
  length: number,
  z: number,
  color: string,
  axis: Axis = 'y',
) {
  const { width, height } = containerSize;
  // From (10, 0) with length 6.06, axis `y` reaches (12.44, 6.06) and the other axis (16.06,
  // 2.44).
  const [right, front] = axis === 'y' ? [i + width, j + length] : [i + length, j + width];
  texturedBox(scene, i, j, right, front, z, height, color, { tx: 'ribs', m: 1.2, ta: 0.7, sh: z === 0 });
  if (scene.shadowPass) return;

  if (axis === 'y') {
    const doors = front + 0.01;
    const upright = (along: number, low: number, high: number) => [
      sitePoint(scene, i + along, doors, z + low),
      sitePoint(scene, i + along, doors, z + high),
    ];
    // Two bars for each leaf, on both sides of the seam at 1.22, half the width.
    const bars = [0.55, 0.95, 1.5, 1.9].map((along) => upright(along, 0.15, 2.45));
    fillFaceY(scene, doors, i + 0.1, right - 0.1, z + 0.1, z + 2.5, shadeColor(color, 0.78));
    strokeLines(scene, bars, shadeColor(color, 0.5), Math.max(0.8, 0.06 * scene.viewScale));
    strokeLines(scene, [upright(1.22, 0.1, 2.5)], doorSeam, 1);
  }
  // This goes last, over the edges of the ribbed faces and the doors.
  const post = shadeColor(color, 0.6);
  texturedBox(scene, right - 0.18, front - 0.18, right, front, z, height, post, { ao: false, snow: false });
}
