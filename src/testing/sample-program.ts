import { ApiMethod } from '../core/api/api-session';
import { ApiResponse, genericFailure } from '../core/api/api-response';
import { ServerRecord } from '../core/models/record';

/** For tests: a small program whose two playable sections have items and contents of the same names. */
const contents = (...list: [alias: string, path: string, type: string][]) =>
  list.map(([Alias, ContentAlias, Type], index) => ({ PSICID: index + 1, Alias, ContentAlias, Type }));

const ITEMS: Record<string, ServerRecord> = {
  'a/first': {
    PSIID: 11,
    NextItem: 12,
    SectionItemsContentData: contents(['hello', 'intro', 'INTRO'], ['more', 'intro', 'INTRO'], ['tip', 'tip', 'LEARNING']),
  },
  'a/second': { PSIID: 12, SectionItemsContentData: contents(['hello', 'intro', 'INTRO'], ['end', 'complete', 'COMPLETE']) },
  'b/first': { PSIID: 21, SectionItemsContentData: contents(['hello', 'tip', 'LEARNING']) },
  'last/first': { PSIID: 31, SectionItemsContentData: contents(['hello', 'intro', 'INTRO']) },
};

const SECTIONS = [
  { PSID: 1, Alias: 'a', NextSection: 2 },
  { PSID: 2, Alias: 'b', NextSection: 3 },
  { PSID: 3, Alias: 'last', NextSection: 0 },
];

const itemsOf = (section: string) =>
  Object.entries(ITEMS)
    .map(([path, item]) => ({ ...item, path: path.split('/') }))
    .filter(({ path }) => path[0] === section)
    .map(({ path, ...item }) => ({ ...item, Alias: path[1], Title: `${path[0]} ${path[1]}` }));

const SampleProgram = {
  PID: 7,
  Title: 'Better nights',
  Alias: 'nights',
  NavigationType: 'PROGRESS',
  SectionsData: SECTIONS.map((section) => ({ ...section, SectionItemsData: itemsOf(section.Alias) })),
};

export const succeeded = (Data: unknown): ApiResponse => ({ ...genericFailure(), Succeeded: true, Data });

/** Answers the calls for the sample program as a server does; stands in for `Call` of a service. */
export async function callSampleProgram(path: string, _method: ApiMethod, body: any): Promise<ApiResponse> {
  const section = SECTIONS.find(({ PSID }) => PSID === body?.PSID)?.Alias ?? '';
  const items = itemsOf(section);
  const replies: Record<string, unknown> = {
    GetProgram: body?.Program === SampleProgram.Alias && SampleProgram,
    GetProgramCurrentContent: 'program/nights/a/first/more/intro',
    GetProgramSectionItem: items.find(({ Alias }) => Alias === body?.Item),
    GetProgramSectionItemContent: { ConfigData: { Title: `${section} ${body?.Content}`, Type: 'TIP' } },
  };
  const data = replies[path.split('/')[1]];
  return data ? succeeded(data) : { ...genericFailure(), ErrorMessage: `No ${path} here.` };
}
