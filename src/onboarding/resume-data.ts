import { StorageKeys } from '../core/constants/storage-keys';
import { LocalStorageService } from '../core/services/local-storage.service';
import { KeptPerson } from './kept-answers';

/** The person whose sign-up was interrupted on this device, or null. What cannot be read is nobody's. */
export function readResumeData(
  storage: LocalStorageService,
): Pick<KeptPerson, 'firstName' | 'lastName' | 'code'> | null {
  try {
    const data = JSON.parse(storage.getStorageByKey(StorageKeys.RESUME_DATA, '{}'));
    if (Number(data?.set) !== 1) return null;
    return { firstName: data.firstname, lastName: data.lastname, code: data.code };
  } catch {
    return null;
  }
}
