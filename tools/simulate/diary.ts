import type { LoggedRequest } from './connection';
import type { Time } from './time';

interface Note {
  at: number;
  /** Told at the end, when it is known what has become of it. */
  text(): string;
}

const SITE = 'http://marketplace';

/** Keeps what happens in a run, to be read by whoever mends what it has found. */
export class Diary {
  readonly log: LoggedRequest[] = [];
  private notes: Note[] = [];
  private readonly began: number;
  private isQuiet = true;

  constructor(private readonly time: Time) {
    this.began = time.now;
  }

  /** What comes before, such as the sign-ins of every run, is not worth a word. */
  open() {
    this.isQuiet = false;
  }
  close() {
    this.isQuiet = true;
  }

  /** Where the next note will stand. */
  get end() {
    return this.notes.length;
  }

  note(text: string | (() => string), place = this.end) {
    if (this.isQuiet) return;
    this.notes.splice(place, 0, { at: this.time.now, text: typeof text === 'string' ? () => text : text });
  }

  noteRequest(entry: LoggedRequest) {
    this.log.push(entry);
    const { phoneName, request, effect } = entry;
    if (request.method === 'GET' && !effect) return;
    this.note(() => {
      const reply = entry.status ? `the marketplace said ${entry.status}` : 'it never arrived';
      const address = request.url.replace(SITE, '').replace(/\?query=.*/, '?query=…');
      return `   · ${phoneName}'s phone: ${request.method} ${address} ${effect ? `${effect}; ` : ''}${reply}`;
    });
  }

  lines() {
    return this.notes.map(({ at, text }) => {
      const seconds = ((at - this.began) / 1000).toFixed(2);
      return `${seconds.padStart(8)} s  ${text()}`;
    });
  }
}
