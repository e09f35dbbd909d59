import { Router } from '@angular/router';

/** The address of a search: what was typed is its last segment, whatever signs are in it. */
export function searchAddress(router: Router, route: string, text: string): string {
  return router.createUrlTree([route, text]).toString();
}
