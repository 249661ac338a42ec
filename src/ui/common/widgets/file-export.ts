interface SaveService {
  save(file: { filename: string; data: string | Blob }): Promise<unknown>;
}
declare global {
  /** For programs that embed the page and allow it no downloads: each offers one of the two, Morvane's own window none. */
  interface Window {
    /** Hands a file over at once: its name, its content as Base64. */
    morvaneHost?: { exportFile?(name: string, content: string): boolean | Promise<boolean> };
    /** Gives out services by name, after asking the player perhaps. */
    morvanePlatform?: { request(service: 'save'): Promise<SaveService> };
  }
}

export type ExportStatus = 'saved' | 'declined' | 'failed';

const longestWait = 1500;
const addressLife = 4000;

/** The service can't be used here, which is no failure: the page saves the file itself. */
const notHere = ['unavailable', 'not_granted', 'unsupported', 'disabled'];

let saveService: Promise<SaveService | undefined> | undefined;

/** Asks for the save service, once. Where nobody offers one, the answer is there already. */
export function requestSaveService(): Promise<SaveService | undefined> {
  saveService ??= (async () => {
    try {
      return await window.morvanePlatform?.request('save');
    } catch {
      return undefined;
    }
  })();
  return saveService;
}

function asBlob(name: string, data: string | Blob): Blob {
  if (data instanceof Blob) return data;
  return new Blob([data], { type: name.endsWith('.json') ? 'application/json' : 'application/octet-stream' });
}

function asBase64(blob: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });
}

function download(name: string, data: string | Blob): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(asBlob(name, data));
  link.download = name;
  document.body.append(link);
  link.click();
  link.remove();
  setTimeout(() => URL.revokeObjectURL(link.href), addressLife);
}

/** Answers undefined where the service can't be used. */
async function saveWith(service: SaveService, name: string, data: string | Blob): Promise<ExportStatus | undefined> {
  try {
    await service.save({ filename: name, data });
    return 'saved';
  } catch (error) {
    const code = (error as { code?: string } | undefined)?.code ?? '';
    if (notHere.includes(code)) return undefined;
    return code === 'declined' ? 'declined' : 'failed';
  }
}

/** Hands a file to the player by the best way that the page has. */
export async function exportToFile(name: string, data: string | Blob): Promise<ExportStatus> {
  const host = window.morvaneHost;
  if (host?.exportFile) {
    try {
      return (await host.exportFile(name, await asBase64(asBlob(name, data)))) === true ? 'saved' : 'failed';
    } catch {
      return 'failed';
    }
  }
  const tooLate = new Promise<undefined>((resolve) => setTimeout(resolve, longestWait));
  const service = await Promise.race([requestSaveService(), tooLate]);
  const status = service && (await saveWith(service, name, data));
  if (status) return status;
  download(name, data);
  return 'saved';
}

export function canvasToPng(canvas: HTMLCanvasElement): Promise<Blob> {
  return new Promise((resolve, reject) => {
    canvas.toBlob((blob) => (blob ? resolve(blob) : reject(new Error('The picture could not be made.'))), 'image/png');
  });
}
