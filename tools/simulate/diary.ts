import type { LoggedRequest } from './connection';
import type { Time } from './time';

interface Note {
  at: number;
  /** Called at the end of the run, when the status of a request is known. */
  text(): string;
}

const SITE = 'http://marketplace';

/** Records the requests and events of a run. They explain its findings. */
export class Diary {
  readonly log: LoggedRequest[] = [];
  private notes: Note[] = [];
  private readonly began: number;
  private isPaused = true;

  constructor(private readonly time: Time) {
    this.began = time.now;
  }

  /** Starts to record notes. Earlier ones, such as the first sign-ins, are the same in every run. */
  open() {
    this.isPaused = false;
  }
  close() {
    this.isPaused = true;
  }

  /** The position of the next note. */
  get end() {
    return this.notes.length;
  }

  note(text: string | (() => string), place = this.end) {
    if (this.isPaused) return;
    this.notes.splice(place, 0, { at: this.time.now, text: typeof text === 'string' ? () => text : text });
  }

  noteRequest(entry: LoggedRequest) {
    this.log.push(entry);
    const { phoneName, request, effect } = entry;
    if (request.method === 'GET' && !effect) return;
    this.note(() => {
      const reply = entry.status ? `the marketplace replied ${entry.status}` : 'it never arrived';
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
