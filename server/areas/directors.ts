/*
 * Serves the action plan by handing each request to the rules for directors: two reads give whole
 * records, one picks a single track out of them, and a submission records what the person does
 * about a track. The mobile calls look up what the body names before they go on, so an unknown
 * name or number ends in a refusal. The guides are HTML pages, added beside the routes.
 */
import { LegacyApiPaths, RestApiPaths } from '../../src/core/constants/api-paths.ts';
import { guides } from '../content/directors.ts';
import { page } from '../pages.ts';
import { refuse } from '../refusal.ts';
import type { Area, Call } from '../routing.ts';
import { mobile, rest } from '../routing.ts';
import { directorOf, directorRecord, directorRecords, directorsFor, recordTrack, trackRecords } from '../rules/directors.ts';

const unknown = 'There is no such part of your action plan.';

/** The concerns that the person's assessment found, and what the person does about them. */
export const directors: Area = {
  routes: [
    rest('GET', RestApiPaths.RESULT_DIRECTORS_ACTION, directorRecords),
    rest('GET', `${RestApiPaths.GET_DIRECTOR}:alias`, (call) => directorRecord(call, directorOf(call, call.params['alias']))),
    mobile(LegacyApiPaths.GET_DIRECTOR_TRACK, (call) => {
      const alias = call.body.text('Track');
      const tracks = trackRecords(call, directorOf(call, call.body.text('Director')));
      return tracks.find(({ Alias }) => Alias === alias) ?? refuse(unknown);
    }),
    mobile(LegacyApiPaths.SUBMIT_STATUS, submitStatus),
  ],

  pages(app) {
    for (const [name, { title, text }] of Object.entries(guides)) {
      app.get(`/guides/${name}`, (_request, reply) => reply.type('text/html').send(page(title, text)));
    }
  },
};

/**
 * The track is looked for only inside the director found just before, so a PDTID of another
 * director is refused and nothing is recorded.
 */
function submitStatus(call: Call): void {
  const { body } = call;
  const director = directorsFor(call).find(({ PDID }) => PDID === body.number('PDID')) ?? refuse(unknown);
  const track = director.tracks.find(({ PDTID }) => PDTID === body.number('PDTID')) ?? refuse(unknown);
  recordTrack(call, director, track, {
    status: body.number('Status'),
    confirmed: body.flag('ActionConfirmed'),
    active: body.flag('TrackActive'),
  });
}
