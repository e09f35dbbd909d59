import { User } from '../../core/models/user';

/** A person's name and place at work. */
export class ProfileSettings {
  /** The department. */
  Company = '';
  Office = '';
  Role = '';
  FirstName = '';
  LastName = '';
  Division = '';
  /** The person has changed something. */
  Update = false;

  populate({ FirstName, LastName, UserData }: User): void {
    const { Company = '', Office = '', Role = '', Division = '' } = UserData;
    Object.assign(this, { Company, Office, Role, FirstName, LastName, Division });
  }
}
