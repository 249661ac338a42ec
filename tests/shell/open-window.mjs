// The window in a process of its own, as players have it, around any page: BUILT-WINDOW PAGE BROWSER
import { pathToFileURL } from 'node:url';

const [, , built = '', page = '', browser = ''] = process.argv;
const { openWindow } = await import(pathToFileURL(built).href);
await openWindow({ page, browser, hasDeveloperTools: false });
