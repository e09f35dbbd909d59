import { A11yModule } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NO_REPLY } from '../core/api/api-response';
import { SignedIn } from '../core/api/signed-in';
import { AppConstants } from '../core/constants/app-constants';
import { TrackActions, TrackCategories, TrackEvents } from '../core/constants/track-names';
import { AccordionSection } from '../core/models/accordion-section';
import { ServerRecord } from '../core/models/record';
import { TimeService } from '../core/services/time.service';
import { WearableService } from '../core/services/wearable.service';
import { PageBase } from '../shared/page-base';
import { SharedModule } from '../shared/shared.module';
import { AccountPanelComponent } from './account-panel/account-panel.component';
import { LegalPanelComponent } from './legal-panel/legal-panel.component';
import { UserSettings } from './models/user-settings';
import { ProfilePanelComponent } from './profile-panel/profile-panel.component';
import { ResetPanelComponent } from './reset-panel/reset-panel.component';
import { SettingsService } from './settings.service';
import { SupportPanelComponent } from './support-panel/support-panel.component';
import { TrackerPanelComponent } from './tracker-panel/tracker-panel.component';

const { ACCOUNT, PROFILE, WEARABLES, RESET, LEGAL, SUPPORT } = AppConstants.SettingsMenu;

/** The entries of the menu, by the word in their address. */
const ENTRIES: [alias: string, title: string][] = [
  [ACCOUNT, 'Your Account'],
  [PROFILE, 'Your Profile'],
  [WEARABLES, 'Sleep Tracker'],
  [RESET, '28 Day Reset'],
  [LEGAL, 'Legal'],
  [SUPPORT, 'Support'],
];

/** Everything that people decide about their account, as folding panels, or the one panel that the address names. */
@Component({
  selector: 'settings',
  templateUrl: './settings.component.html',
  styleUrl: './settings.component.css',
  imports: [
    A11yModule,
    SharedModule,
    AccountPanelComponent,
    ProfilePanelComponent,
    TrackerPanelComponent,
    ResetPanelComponent,
    LegalPanelComponent,
    SupportPanelComponent,
  ],
  // The panels change one thing at a time, together with the page.
  providers: [{ provide: PageBase, useExisting: SettingsComponent }],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class SettingsComponent extends PageBase {
  private readonly SettingsService = inject(SettingsService);
  private readonly TimeService = inject(TimeService);
  private readonly WearableService = inject(WearableService);
  private readonly signedIn = inject(SignedIn);

  readonly SettingsMenu = AppConstants.SettingsMenu;

  bReady = false;
  /** All entries are listed. */
  bAllPanels = false;
  /** The entry that the address names; "" when all are listed. */
  CurrentAlias = '';
  Settings: UserSettings | null = null;
  SettingsMenuCollection: AccordionSection[] = [];
  /** The question whether to delete the account is open. */
  isDeleteAccount = false;
  /** The account is gone. */
  deletionConfirmed = false;

  // Opening and leaving

  override ngOnInit(): void {
    super.ngOnInit();
    if (!this.ContextService.isUserAuthenticated()) return this.RedirectUnauthenticatedUser();
    this.ContextService.setNavigationScreen(true);
    // The page stays when a link names another entry.
    this.untilLeft(this.route.paramMap.subscribe(() => void this.load()));
  }

  getBackPath(): string {
    return this.ContextService.getBackRoute('you');
  }

  override onBackButton(): void {
    if (this.isNavigationDisabled()) return;
    if (this.deletionConfirmed) this.onClickLeave();
    else if (this.isDeleteAccount) this.isDeleteAccount = false;
    else this.onTransition(false, this.getBackPath());
  }

  onSwipeRight(): void {
    this.onBackButton();
  }

  onClickLogout(): void {
    void this.signOut();
  }

  async load(): Promise<void> {
    this.Settings = this.readSettings(await this.fetch(this.SettingsService.GetUserSettings()));
    this.CurrentAlias = this.route.snapshot.paramMap.get('id') ?? '';
    this.bAllPanels = !this.CurrentAlias;
    this.createSettingsMenu();
    this.ContextService.track(TrackEvents.SETTINGS, TrackCategories.SETTINGS, TrackActions.VIEW, 1);
    this.bReady = true;
    this.onAnimationIntro();
  }

  private readSettings(record: ServerRecord): UserSettings {
    const settings = new UserSettings();
    settings.populate(record);
    settings.populateUser(this.ContextService.user);
    if (settings.SleepReset) this.TimeService.calculateTimePickerFormat(settings.SleepReset.NotificationTime);
    return settings;
  }

  // The menu

  isReady(): boolean {
    return this.bReady;
  }

  isProcessing(): boolean {
    return this.ContextService.Processing;
  }

  getTitle(): string {
    return this.ContextService.installation?.Title ?? '';
  }

  isPanel(alias: string): boolean {
    return this.bAllPanels || alias === this.CurrentAlias;
  }

  /** All entries are closed, and a single one is open. The one for the reset is there where a reset is offered. */
  createSettingsMenu(): void {
    const entries = ENTRIES.filter(([alias]) => this.isPanel(alias) && (alias !== RESET || this.Settings?.SleepReset));
    this.SettingsMenuCollection = entries.map(([alias, title]) => new AccordionSection(title, alias, !this.bAllPanels));
    if (this.isPanel(WEARABLES)) void this.WearableService.fetchWearableProviders();
  }

  onClickToogleAccordion(entry: AccordionSection): void {
    if (this.bAllPanels) entry.DetailOpen = !entry.DetailOpen;
  }

  // Taking the data along

  async onRequestDataExport(): Promise<void> {
    const reply = await this.process(() => this.whileOpen(this.SettingsService.RequestDataExport()));
    if (reply?.Succeeded) {
      const { DOWNLOAD_DATA_EXPORT } = TrackEvents;
      this.ContextService.track(DOWNLOAD_DATA_EXPORT, TrackCategories.ACCOUNT, TrackActions.DOWNLOAD, 1);
      window.open(reply.Data.url, '_system', 'location=yes');
    } else if (reply) {
      this.ContextService.ErrorReport = reply.ErrorMessage;
    }
  }

  // Deleting the account

  onClickDeleteAccount(): void {
    this.isDeleteAccount = true;
  }

  async onConfirmDeleteAccount(): Promise<void> {
    const isDeleted = await this.process(() => this.deleteAccount());
    if (isDeleted === undefined) return;
    if (isDeleted) {
      // At once: somebody may close the app now, and must not find themselves signed in afterwards.
      this.ContextService.forgetUser();
      this.Settings = null;
      this.deletionConfirmed = true;
      this.later(5000, () => this.onClickLeave());
    } else {
      this.isDeleteAccount = false;
      this.ContextService.setError('Failed to delete account. Please Try again later!');
    }
  }

  /** Begins anew, as somebody whom nobody knows here. */
  onClickLeave(): void {
    this.navigate('onboard');
  }

  /** Says whether the account is gone. It is, too, when only the reply got lost and the server no longer knows the person. */
  private async deleteAccount(): Promise<boolean | undefined> {
    const { ErrorCode, Succeeded } = await this.SettingsService.DeleteAccount();
    if (Succeeded || ErrorCode !== NO_REPLY) return Succeeded;
    const context = await this.ContextService.GetContext(null);
    if (!context.Succeeded || context.Data.User) return false;
    if (await this.SettingsService.isAddressUnknown()) return true;
    // The session had ended elsewhere, and the account may still be there: the person signs in again.
    this.signedIn.ended.next();
    return undefined;
  }
}
