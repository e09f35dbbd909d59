import { inject, Injectable } from '@angular/core';
import { Badge } from '../api/api-response';
import { NotifyingApiService } from '../api/notifying-api.service';
import { AccountStatuses, UserVersions } from '../constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../constants/track-names';
import { ServerRecord } from '../models/record';
import { UserData } from '../models/user-data';
import { ContextService } from './context.service';

/** People properties of analytics that are named after the same field of the profile, and those that are not. */
const SAME_NAME = [
  'Age',
  'Gender',
  'Weight',
  'Height',
  'Timezone',
  'Office',
  'Role',
  'SubLocation',
  'ShiftWorker',
  'ShiftChanges',
  'WorkPattern',
  'BedTime',
  'GetUpTime',
];
const OTHER_NAME = {
  Department: 'Company',
  AverageTimeAsleep: 'TimeAsleep',
  AverageTimeInBed: 'TimeInBed',
  AverageTimeAwake: 'TimeAwake',
  AverageMinutesAfterWakeUp: 'MinutesAfterWakeUp',
  AverageMinutesToFallAsleep: 'MinutesToFallAsleep',
  AverageMinutesAwake: 'MinutesAwake',
  AverageSleepEfficiency: 'SleepEfficiency',
  AverageSleepGetUpSameDay: 'SleepGetUpSameDay',
};

/** What follows the reply to an assessment, whichever way it was taken. */
@Injectable()
export abstract class AssessmentResults extends NotifyingApiService {
  readonly ContextService = inject(ContextService);

  /** The root component shows badges from one place only. */
  override badgesEarnedDetected(badges: Badge[]): void {
    this.ContextService.badgesEarnedDetected(badges);
  }

  /** Every result in the groups of a reply, by name. */
  protected resultsIn(result: ServerRecord, groups: string[]): [name: string, found: ServerRecord][] {
    const all = groups.flatMap((group) => Object.entries<ServerRecord>(result[group] ?? {}));
    // The bedroom's own result bears the name of a group.
    return all.filter(([, found]) => found?.['Score'] !== undefined);
  }

  /** Reports what was found, and about whom; `run` has the figures that the server doesn't send back. */
  protected trackResults(
    { Result: result, UserData: profile }: ServerRecord,
    properties: ServerRecord,
    run: { BMI?: number; FTProvider: number },
  ): void {
    const person: ServerRecord = {
      StatusSleepApnoea: result?.['StatusSleepApnoea'],
      StatusInsomnia: result?.['StatusInsomnia'],
      StatusShiftWorker: result?.['StatusShiftWorker'],
      BMI: run.BMI,
      Wearable: run.FTProvider,
    };
    for (const name of profile ? SAME_NAME : []) person[name] = profile[name];
    for (const [name, source] of profile ? Object.entries(OTHER_NAME) : []) person[name] = profile[source];

    this.ContextService.track(
      TrackEvents.QUESTIONNAIRE_COMPLETE,
      TrackCategories.QUESTIONNAIRE,
      TrackActions.SUBMIT,
      1,
      { OverallScore: result?.['Overall']?.['Score'], OverallResult: result?.['Overall']?.['Result'], ...properties },
      this.ContextService.user?.TrackId,
      person,
    );
  }

  /** Takes over what the reply says of the person. */
  protected updateUser(profile: ServerRecord | null | undefined): void {
    const { user } = this.ContextService;
    if (!user) return;
    if (profile) {
      user.UserData = new UserData();
      user.UserData.populate(profile);
    }
    if (user.FirstTime && user.Status === AccountStatuses.VERIFIED) {
      const { ACCOUNT_VERIFY } = TrackEvents;
      this.ContextService.track(ACCOUNT_VERIFY, TrackCategories.ACCOUNT, TrackActions.SUBMIT, 1, { Automatic: 1 });
    }
    user.FirstTime = false;
    user.Questionnaire = true;
    user.UserVersion = UserVersions.v5;
  }
}
