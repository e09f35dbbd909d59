import { Routes } from '@angular/router';
import { family } from '../family';

const loadTrack = () =>
  import('./program-director-track/program-director-track.component').then((file) => file.ProgramDirectorTrackComponent);

export const DirectorRoutes: Routes = [
  family('program-director', [
    {
      path: 'summary',
      loadComponent: () => import('./program-director-summary.component').then((file) => file.ProgramDirectorSummaryComponent),
    },
    { path: 'track/:trackAlias', loadComponent: loadTrack },
    { path: 'track/:trackAlias/:back', loadComponent: loadTrack },
    {
      path: 'resolve/track/:trackAlias',
      loadComponent: () =>
        import('./program-director-resolve-track.component').then((file) => file.ProgramDirectorResolveTrackComponent),
    },
  ]),
];
