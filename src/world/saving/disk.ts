/**
 * A browser takes its time, up to some minutes, to write its quick storage down: whatever ends it before then takes the
 * last months along. This database answers when something is on the disk.
 */
const databaseName = 'morvane';

/** The career that goes on, with its time, and the settings; and the companies that others have replaced. */
const storeNames = ['career', 'former'] as const;

export type DiskStores = Record<(typeof storeNames)[number], IDBObjectStore>;

export const hasDisk = (): boolean => typeof indexedDB !== 'undefined';

/** Some browsers keep databases from a page that may well use the quick storage. */
export const isClosedToPage = (error: unknown): boolean =>
  error instanceof DOMException && ['SecurityError', 'InvalidStateError'].includes(error.name);

function open(version?: number): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(databaseName, version);
    request.onupgradeneeded = () => {
      const { objectStoreNames } = request.result;
      for (const name of storeNames) if (!objectStoreNames.contains(name)) request.result.createObjectStore(name);
    };
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** Whatever version it has: a later one of the game may have made it, or something else that left out the stores. */
async function openDatabase(): Promise<IDBDatabase> {
  const database = await open();
  if (storeNames.every((name) => database.objectStoreNames.contains(name))) return database;
  database.close();
  return open(database.version + 1);
}

/** A page that was only loaded again may find a database still open whose folder is gone. */
const isReloaded = () =>
  performance.getEntriesByType('navigation').some((entry) => 'type' in entry && entry.type === 'reload');

/** Whether this run of the game has put down a witness, or found one. */
let hasWitness = false;

/**
 * A database whose folder was deleted goes on as if nothing had happened. This has a file of its own there: as long as
 * it can be read, the rest is there, too. The file may have been deleted alone, so every run of the game begins with a
 * new one, and doesn't look at the old: where that is gone, asking for it undoes all of the work.
 */
function findWitness({ career }: DiskStores): { file?: Blob } {
  const found: { file?: Blob } = {};
  const renew = () => career.put(new Blob(['Morvane']), 'witness');
  if (!hasWitness && !isReloaded()) {
    renew();
    return found;
  }
  const request = career.get('witness');
  request.onsuccess = () => {
    found.file = request.result;
    if (!found.file) renew();
  };
  return found;
}

/**
 * Does all of the work or nothing, after whatever was asked for before, and settles when it is on the disk. The answer
 * is the last one that the work gave.
 */
export async function onDisk<T>(
  work: (stores: DiskStores, answer: (value: T) => void) => void,
  mode: 'readwrite' | 'readonly' = 'readwrite',
): Promise<T | undefined> {
  const isWriting = mode === 'readwrite';
  const database = await openDatabase();
  try {
    const transaction = database.transaction(storeNames, mode, { durability: 'strict' });
    const stores = { career: transaction.objectStore('career'), former: transaction.objectStore('former') };
    const witness = isWriting ? findWitness(stores) : undefined;
    let answer: T | undefined;
    work(stores, (value) => {
      answer = value;
    });
    await new Promise((resolve, reject) => {
      transaction.oncomplete = resolve;
      transaction.onabort = () => reject(transaction.error ?? new Error('The database gave up.'));
    });
    hasWitness ||= isWriting;
    await witness?.file?.text();
    return answer;
  } finally {
    // Where its folder is gone, a database begins a new one as soon as nobody holds it open.
    database.close();
  }
}
