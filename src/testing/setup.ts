import 'zone.js';
import 'zone.js/testing';

// A busy machine takes its time.
vi.setConfig({ testTimeout: 30_000, hookTimeout: 30_000 });
