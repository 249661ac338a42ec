import { chooseLanguage } from '../i18n/language.ts';

document.documentElement.lang = chooseLanguage(null);
