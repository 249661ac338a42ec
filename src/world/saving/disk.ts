/**
 * A browser takes its time, up to some minutes, to write its quick storage down: whatever ends it before then takes the
 * last months along. This database answers when something is on the disk.
 */
const databaseName = 'morvane';

/** The career that goes on, with its mark; and the companies that others have replaced. */
const storeNames = ['career', 'former'] as const;

export type DiskStores = Record<(typeof storeNames)[number], IDBObjectStore>;

export const hasDisk = (): boolean => typeof indexedDB !== 'undefined';

/** Some browsers keep databases from a page that may well use the quick storage. */
export const isClosedToPage = (error: unknown): boolean =>
  error instanceof DOMException && ['SecurityError', 'InvalidStateError'].includes(error.name);

function openDatabase(): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(databaseName, 1);
    request.onupgradeneeded = () => {
      for (const name of storeNames) request.result.createObjectStore(name);
    };
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/**
 * A database whose folder was deleted goes on as if nothing had happened. This has a file of its own there: as long as
 * it can be read, the rest is there, too.
 */
function findWitness({ career }: DiskStores): { file?: Blob } {
  const found: { file?: Blob } = {};
  const request = career.get('witness');
  request.onsuccess = () => {
    found.file = request.result;
    if (!found.file) career.put(new Blob(['Morvane']), 'witness');
  };
  return found;
}

/**
 * Does all of the work or nothing, after whatever was asked for before, and settles when it is on the disk. The answer
 * is the last one that the work gave.
 */
export async function onDisk<T>(
  work: (stores: DiskStores, answer: (value: T) => void) => void,
): Promise<T | undefined> {
  const database = await openDatabase();
  try {
    const transaction = database.transaction(storeNames, 'readwrite', { durability: 'strict' });
    const stores = { career: transaction.objectStore('career'), former: transaction.objectStore('former') };
    const witness = findWitness(stores);
    let answer: T | undefined;
    work(stores, (value) => {
      answer = value;
    });
    await new Promise((resolve, reject) => {
      transaction.oncomplete = resolve;
      transaction.onabort = () => reject(transaction.error ?? new Error('The database gave up.'));
    });
    await witness.file?.text();
    return answer;
  } finally {
    // Where its folder is gone, a database begins a new one as soon as nobody holds it open.
    database.close();
  }
}
