import { Route, Routes } from '@angular/router';

/** The pages of one kind of content below their common address, which has no page itself and leads to the first screen. */
export function family(path: string, pages: Routes): Route {
  return { path, children: [...pages, { path: '', pathMatch: 'full', redirectTo: '/' }] };
}
