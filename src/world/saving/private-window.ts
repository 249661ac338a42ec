/**
 * Whether the page knows that it is in a private window, which forgets everything when it is closed. Firefox keeps its
 * private windows from this folder, and only them. Other browsers tell nothing.
 */
export async function isPrivateWindow(): Promise<boolean> {
  if (!('mozInnerScreenX' in window)) return false;
  try {
    await navigator.storage.getDirectory();
    return false;
  } catch (error) {
    return error instanceof DOMException && error.name === 'SecurityError';
  }
}
