import { HttpClient } from '@angular/common/http';
import { EventEmitter, inject, Injectable } from '@angular/core';
import { TranslateLoader, TranslateService, TranslationObject } from '@ngx-translate/core';
import { APP_VERSION } from '../constants/app-version';
import { AssetPaths } from '../constants/asset-paths';
import { LocalStorageService } from './local-storage.service';

const LANGUAGE_KEY = 'language';

/** Fetches the table of texts of a language from the asset bucket. */
export function createTranslateLoader(http: HttpClient): TranslateLoader {
  return {
    getTranslation: (language) =>
      http.get<TranslationObject>(`${AssetPaths.EXTERNAL_ASSET_PATH}assets/i18n/${language}.json?v=${APP_VERSION}`),
  };
}

/** The language of the app's texts. It follows the region and is kept on the device. */
@Injectable({ providedIn: 'root' })
export class TranslateConfigService {
  readonly translate = inject(TranslateService);
  readonly LocalStorageService = inject(LocalStorageService);

  /** The code of the current language. */
  language = this.getDefaultLanguage();

  /** Tells the new code at each change of language. */
  readonly onLangChange = new EventEmitter<string>();

  constructor() {
    this.translate.onLangChange.subscribe(({ lang }) => this.onLangChange.emit(lang));
  }

  /** The stored language, "en" on a new device. Its texts also stand in for those that another language lacks. */
  getDefaultLanguage(): string {
    const language = this.LocalStorageService.getStorageByKey(LANGUAGE_KEY, 'en');
    this.LocalStorageService.setStorageByKey(LANGUAGE_KEY, language);
    this.translate.setFallbackLang(language);
    return language;
  }

  setLanguage(language: string): void {
    this.language = language;
    this.LocalStorageService.setStorageByKey(LANGUAGE_KEY, language);
    this.translate.use(language);
  }

  getLanguage(): string {
    return this.language;
  }

  getTranslator(): TranslateService {
    return this.translate;
  }
}
