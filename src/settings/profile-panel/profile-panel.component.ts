/*
 * Lets the person edit a copy of their name and place at work, and sends it once both names pass
 * the check. The choices come from the lists of the organisation, and each is tied to the profile
 * field that it fills. After the server has accepted the change, the signed-in user is brought
 * into line and the page hears of it through `saved`.
 */
import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { WorkOption } from '../../core/models/installation';
import { SelectOption } from '../../core/models/select-option';
import { ContextService } from '../../core/services/context.service';
import { UtilService } from '../../core/services/util.service';
import { FormControls } from '../../shared/form-controls/form-controls';
import { PageBase } from '../../shared/page-base';
import { SharedModule } from '../../shared/shared.module';
import { ProfileSettings } from '../models/profile-settings';
import { UserSettings } from '../models/user-settings';
import { SettingsService } from '../settings.service';

/** A choice about the person's place at work, with the field that holds it. */
interface WorkList {
  caption: string;
  field: 'Division' | 'Company' | 'Office' | 'Role';
  options: SelectOption[];
}

/** The person's name and place at work, as far as their organisation has lists for it. */
@Component({
  selector: 'profile-panel',
  templateUrl: './profile-panel.component.html',
  styleUrl: '../panel.css',
  imports: [SharedModule, FormControls],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProfilePanelComponent {
  private readonly ContextService = inject(ContextService);
  private readonly page = inject(PageBase);
  private readonly SettingsService = inject(SettingsService);
  private readonly UtilService = inject(UtilService);

  @Input({ required: true }) Settings!: UserSettings;
  /** Good news for the page to show. */
  @Output() readonly saved = new EventEmitter<string>();

  /**
   * Built once with the panel, so lists that reach the installation later don't appear. It has to
   * stand below `ContextService`, which `createLists` reads.
   */
  readonly lists = this.createLists();

  get profile(): ProfileSettings {
    // Null until `populateUser` has run with a user, so the panel must not be shown before that.
    return this.Settings.Profile!;
  }

  /**
   * "Sales" with the annotation "North" reads "Sales - North". `createLists` passes this method on
   * without its object, so it must not use `this`.
   */
  getDepartmentLabel({ Title, TitleAnnotation }: WorkOption): string {
    return TitleAnnotation ? `${Title} - ${TitleAnnotation}` : Title;
  }

  onProfileUpdate(): void {
    this.profile.Update = true;
  }

  /** Checks the names, and says what is wrong with the first that isn't right. */
  validateProfile(): boolean {
    // Stops at the first name that fails, so a second message doesn't replace the first.
    return this.validateName('FirstName', 'first name') && this.validateName('LastName', 'last name');
  }

  async onClickUpdateProfile(): Promise<void> {
    // Checked before the names, so a click during a running request raises no message either.
    if (this.ContextService.Processing || !this.validateProfile()) return;
    const { FirstName, LastName, Company, Office, Role, Division } = this.profile;
    const reply = await this.page.process(() =>
      this.SettingsService.UpdateProfileSettings(FirstName, LastName, Company, Office, Role, Division),
    );
    if (!reply) return;
    if (!reply.Succeeded) return this.ContextService.setError('Failed to update profile.');
    const { user } = this.ContextService;
    if (user) {
      // `FullName` is a value of its own on the user, so it has to be rebuilt along with its
      // parts.
      Object.assign(user, { FirstName, LastName, FullName: `${FirstName} ${LastName}` });
      Object.assign(user.UserData, { Company, Division, Office, Role });
    }
    this.saved.emit('Your profile have been updated.');
  }

  /** What stays as it was is only missed when it is empty: the conversation took names that would not pass here. */
  private validateName(field: 'FirstName' | 'LastName', what: string): boolean {
    const isKept = this.profile[field] === this.ContextService.user?.[field];
    const entered = this.profile[field].trim();
    // An unchanged name skips the text check, but an empty one fails either way. Spaces alone
    // count as empty.
    if (entered && (isKept || this.UtilService.validateTextEntry(entered))) return true;
    this.ContextService.setError(entered ? `You must enter a valid ${what}` : `You need to enter your ${what}`);
    return false;
  }

  private createLists(): WorkList[] {
    // An organisation without one of these lists, or no installation at all, gives empty lists
    // instead of an error.
    const { Divisions = [], Departments = [], Offices = [], Roles = [] } = this.ContextService.installation ?? {};
    // The label is only for show. What the profile stores is the plain title, so "Sales - North"
    // is saved as "Sales".
    const options = (entries: WorkOption[], label = ({ Title }: WorkOption) => Title) =>
      entries.map((entry) => new SelectOption(label(entry), entry.Title));
    const lists: WorkList[] = [
      { caption: 'Division', field: 'Division', options: options(Divisions) },
      { caption: 'Department', field: 'Company', options: options(Departments, this.getDepartmentLabel) },
      { caption: 'Office', field: 'Office', options: options(Offices) },
      { caption: 'Role', field: 'Role', options: options(Roles) },
    ];
    // A choice without options is left out, so an organisation that has only offices gets a single
    // list.
    return lists.filter((list) => list.options.length);
  }
}
