import { Route, Routes } from '@angular/router';
import { ContentRoutes } from './content.routes';

const player = (page: keyof typeof import('./player')): Route['loadComponent'] => {
  return () => import('./player').then((file) => file[page]);
};

const ItemRoutes: Routes = [
  { path: '', loadComponent: player('ProgramSectionItemLandingComponent') },
  { path: 'start', loadComponent: player('ProgramSectionItemLandingComponent') },
  {
    path: ':contentId',
    loadComponent: player('ProgramSectionItemContentComponent'),
    children: [
      { path: '', loadComponent: player('ProgramSectionItemContentLandingComponent') },
      { path: 'start', loadComponent: player('ProgramSectionItemContentLandingComponent') },
      ...ContentRoutes,
    ],
  },
];

const SectionRoutes: Routes = [
  { path: '', loadComponent: player('ProgramSectionLandingComponent') },
  { path: 'start', loadComponent: player('ProgramSectionLandingComponent') },
  { path: ':itemId', loadComponent: player('ProgramSectionItemComponent'), children: ItemRoutes },
];

/**
 * Program, section, item and content, each named by its alias in the address. The order decides: fixed words stand
 * before the aliases of their level.
 */
export const ProgramRoutes: Routes = [
  {
    path: 'program/chatbot/sleep-apnoea-screening-new',
    loadComponent: () => import('./chatbot/sleep-apnoea.component').then((file) => file.ProgramChatbotSleepApnoeaComponent),
  },
  {
    path: 'program/chatbot/talvio',
    loadComponent: () => import('./chatbot/talvio.component').then((file) => file.ProgramChatbotTalvioComponent),
  },
  {
    path: 'program/:programId',
    loadComponent: player('ProgramComponent'),
    children: [
      { path: '', loadComponent: player('ProgramLandingComponent') },
      { path: 'start', loadComponent: player('ProgramLandingComponent') },
      {
        path: 'notification/:notificationSource/:notificationContentId',
        loadComponent: player('ProgramNotificationComponent'),
      },
      {
        path: 'user-notification/:notificationContentId/:notificationSource',
        loadComponent: player('ProgramUserNotificationComponent'),
      },
      { path: ':sectionId', loadComponent: player('ProgramSectionComponent'), children: SectionRoutes },
    ],
  },
];
