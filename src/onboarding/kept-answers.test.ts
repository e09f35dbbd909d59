import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { ChatStepIds } from '../core/constants/chat-steps';
import { ChatField } from '../core/models/chat/chat-field';
import { DeviceOwnerService } from '../core/services/device-owner.service';
import { KeptAnswers } from './kept-answers';

describe('the answers of an unfinished assessment', () => {
  beforeEach(() => {
    localStorage.clear();
    vi.useFakeTimers({ toFake: ['Date'] });
    TestBed.configureTestingModule({ providers: [provideHttpClient()] });
  });
  afterEach(() => vi.useRealTimers());

  const nobody = { uid: 0, firstName: '', lastName: '' };
  const anna = { uid: 0, firstName: 'Anna', lastName: 'Silva' };
  const account = { ...anna, uid: 7 };
  const bo = { uid: 0, firstName: 'Bo', lastName: 'Berg' };
  const other = { ...bo, uid: 8 };
  const married = { ...anna, uid: 7, lastName: 'Berg', isVisitorSigningIn: true };

  it.each([
    // who gave them, who came since, how many days have passed, who asks for them, and whether they are there
    ['a visitor who comes back', anna, [], 6, anna, true],
    ['a visitor who has made an account', anna, [account], 0, account, true],
    ['a visitor who signs in to their account, which has another name', anna, [married], 0, married, true],
    ['somebody who has signed out and in again', account, [account], 0, account, true],
    ['somebody who comes back after a week', account, [account], 7, account, false],
    ['a visitor after somebody has signed out', account, [], 0, nobody, false],
    ['somebody else who signs in', account, [other], 0, other, false],
    ['somebody who signs in again after another person has begun', account, [bo, account], 0, account, false],
  ])('wait for %s', (_, giver, since, days, asker, found) => {
    const owner = TestBed.inject(DeviceOwnerService);
    const own = ({ uid, firstName, lastName, isVisitorSigningIn = false }: typeof anna & Partial<typeof married>) => {
      owner.isVisitorSigningIn = isVisitorSigningIn;
      owner.setOwner(uid, `${firstName} ${lastName}`);
    };
    const at = { code: 'kestrel', reassessment: false };
    const field = Object.assign(new ChatField(), { PQFID: ChatStepIds.SNORING, FieldValue: 0 });
    own(giver);
    TestBed.inject(KeptAnswers).keep({ ...giver, ...at }, ['SNORING', 'FATIGUE'], [field], 90_000);
    since.forEach(own);
    vi.setSystemTime(Date.now() + days * 24 * 60 * 60_000);

    const kept = TestBed.inject(KeptAnswers);
    expect(kept.getAnswers({ ...asker, ...at })).toEqual(found ? { SNORING: 0 } : {});
    expect(kept.getTimeSpent({ ...asker, ...at })).toBe(found ? 90_000 : 0);
    expect(kept.getVisitor()?.firstName).toBe(found && asker === anna ? 'Anna' : undefined);
  });
});
