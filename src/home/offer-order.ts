import { HomeAction } from '../director/actions/home-action';

/**
 * The order in which open actions are offered: light ones first, at random within one weight, and after every three
 * one of the next weight, so that the list doesn't look the same every day. An action with a weight that is no whole
 * number from 0 on isn't offered.
 */
export function toOfferOrder(actions: HomeAction[]): HomeAction[] {
  const weights = [...new Set(actions.map((action) => action.Weight))]
    .filter((weight) => Number.isInteger(weight) && weight >= 0)
    .sort((a, b) => a - b);
  const groups = weights.map((weight) => actions.filter((action) => action.Weight === weight));

  const offered: HomeAction[] = [];
  let sinceChange = 0;
  while (groups.length) {
    const takesNext = sinceChange === 3 && groups.length > 1;
    const index = takesNext ? 1 : 0;
    const group = groups[index];
    offered.push(...group.splice(Math.floor(Math.random() * group.length), 1));
    sinceChange = takesNext ? 0 : sinceChange + 1;
    if (!group.length) {
      groups.splice(index, 1);
      sinceChange = 0;
    }
  }
  return offered;
}
