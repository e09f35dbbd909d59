import { settings } from '../settings';

/** One region: who serves it, and the language that it speaks. */
export class RegionServer {
  constructor(
    public Id = '',
    public Title = '',
    public API_1 = '',
    public API_2 = '',
    public Language = '',
  ) {}
}

/** The regions in the order in which they are offered. The first one also serves ids that nobody knows. */
export function regionTable(): RegionServer[] {
  const { serversAU: au, serversUS: us } = settings;
  return [
    new RegionServer('AU', 'Australia', au.API_1, au.API_2, 'en'),
    new RegionServer('US', 'US', us.API_1, us.API_2, 'en-US'),
    new RegionServer('EU', 'EU', au.API_1, au.API_2, 'en'),
    new RegionServer('ASIA', 'Asia', au.API_1, au.API_2, 'en'),
  ];
}
