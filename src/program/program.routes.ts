import { Routes } from '@angular/router';
import { PlaceholderPage, PlaceholderShell } from '../shared/placeholder-page';
import { ContentRoutes } from './content.routes';

const ItemRoutes: Routes = [
  { path: '', component: PlaceholderPage }, // ProgramSectionItemLandingComponent
  { path: 'start', component: PlaceholderPage }, // ProgramSectionItemLandingComponent
  { path: ':contentId', component: PlaceholderShell, children: ContentRoutes }, // ProgramSectionItemContentComponent
];

const SectionRoutes: Routes = [
  { path: '', component: PlaceholderPage }, // ProgramSectionLandingComponent
  { path: 'start', component: PlaceholderPage }, // ProgramSectionLandingComponent
  { path: ':itemId', component: PlaceholderShell, children: ItemRoutes }, // ProgramSectionItemComponent
];

/**
 * Program, section, item and content, each named by its alias in the address. The order decides: fixed words stand
 * before the aliases of their level.
 */
export const ProgramRoutes: Routes = [
  { path: 'program/chatbot/sleep-apnoea-screening-new', component: PlaceholderPage },
  { path: 'program/chatbot/talvio', component: PlaceholderPage },
  {
    path: 'program/:programId',
    component: PlaceholderShell, // ProgramComponent
    children: [
      { path: '', component: PlaceholderPage }, // ProgramLandingComponent
      { path: 'start', component: PlaceholderPage }, // ProgramLandingComponent
      { path: 'notification/:notificationSource/:notificationContentId', component: PlaceholderPage },
      { path: 'user-notification/:notificationContentId/:notificationSource', component: PlaceholderPage },
      { path: ':sectionId', component: PlaceholderShell, children: SectionRoutes }, // ProgramSectionComponent
    ],
  },
];
