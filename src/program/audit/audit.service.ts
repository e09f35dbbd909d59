import { Injectable } from '@angular/core';
import { ApiService } from '../../core/api/api.service';
import { ResultItem } from '../../results/models/result-item';
import { AuditContentConfig } from '../models/audit';

/** Holds the audit that was looked at last. */
@Injectable({ providedIn: 'root' })
export class AuditService extends ApiService {
  Audit: AuditContentConfig | null = null;

  /** Also finds what needs no improvement. */
  getResultByAlias(alias: string): ResultItem | null {
    return this.Audit?.Results.find(({ Alias }) => Alias === alias) ?? null;
  }
}
