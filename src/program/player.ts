/** What plays every program: its frame and the four levels of its addresses. They come in one file. */
export { ProgramSectionItemContentLandingComponent } from './levels/program-section-item-content-landing.component';
export { ProgramSectionItemContentComponent } from './levels/program-section-item-content.component';
export { ProgramSectionItemLandingComponent } from './levels/program-section-item-landing.component';
export { ProgramSectionItemComponent } from './levels/program-section-item.component';
export { ProgramSectionLandingComponent } from './levels/program-section-landing.component';
export { ProgramSectionComponent } from './levels/program-section.component';
export { ProgramNotificationComponent } from './notifications/program-notification.component';
export { ProgramUserNotificationComponent } from './notifications/program-user-notification.component';
export { ProgramLandingComponent } from './program-landing.component';
export { ProgramComponent } from './program.component';
