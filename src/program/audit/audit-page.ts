import { Directive, inject } from '@angular/core';
import { pictureStyle } from '../../core/picture-style';
import { AssetService } from '../../core/services/asset.service';
import { ResultItem } from '../../results/models/result-item';
import { AuditContentConfig } from '../models/audit';
import { ProgramContentPageBase } from '../program-content-page-base';
import { AuditService } from './audit.service';

/** What the report of an audit and its findings share. */
@Directive()
export abstract class AuditPage extends ProgramContentPageBase {
  protected readonly AuditService = inject(AuditService);
  private readonly AssetService = inject(AssetService);

  Audit: AuditContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    this.Audit = this.AuditService.Audit = this.content.ConfigData;
  }

  /** The address of the report, or of one of its findings. */
  protected getRoute(...finding: string[]): string {
    const base = this.ProgramService.getCurrentProgramSectionItemBaseURL();
    return `${base}tool/audit/${[this.Audit!.Alias, ...finding].join('/')}`;
  }

  protected getPictureStyle(folder: 'thumbs' | 'images', result: ResultItem): Record<string, string> {
    return pictureStyle(this.AssetService.getAssetEx(`quiz/${folder}`, result.Image), result);
  }
}
