import type { ReactNode } from 'react';
import { getFormattedDateRange } from '../../model/dates';
import type { DateRange } from '../../model/records/common';
import { texts } from '../../texts/texts';

/** A sit, a listing's published dates and the dates of an invitation all fit. */
export type DatesEntry = DateRange & { id?: string; isPrivate?: boolean; applicationsCount?: number };

export type RowOptions<Entry> = {
  /** The ids of the rows that can't be ticked. */
  disabledAssignments?: readonly string[];
  /** Why not; it opens the row's count line. */
  disabledAssignmentText?: string | ((entry: Entry) => string | undefined);
  /** Stands under a disabled row, in place of all else. */
  getAssignmentListItemFooter?: (entry: Entry) => ReactNode;
  /** On unless switched off; without the count, private dates are marked. */
  showNumberOfApplicants?: boolean;
  /** Marks every count line. */
  isApproximateDates?: boolean;
  /** The link of every row; without it, `linkTextForApplication` is asked for each. */
  linkText?: string;
  linkTextForApplication?: (entry: Entry) => string | undefined;
};

/** A piece of the line under the dates. */
export type Note = { kind: 'reason' | 'approximate' | 'count' | 'private'; text: string };

export type DatesRowContent = { dates: string; link?: string; notes: Note[]; footer?: ReactNode };

/** What a row says. */
export function rowOf<Entry extends DatesEntry>(entry: Entry, options: RowOptions<Entry>): DatesRowContent {
  const { disabledAssignmentText: reason, getAssignmentListItemFooter: footerOf } = options;
  const isDisabled = options.disabledAssignments?.some((id) => id === entry.id);
  const topLine = {
    dates: getFormattedDateRange(entry.startDate, entry.endDate) ?? '',
    link: options.linkText || options.linkTextForApplication?.(entry),
  };

  if (isDisabled && footerOf) return { ...topLine, notes: [], footer: footerOf(entry) };
  if (options.showNumberOfApplicants === false) {
    return { ...topLine, notes: note('private', entry.isPrivate && texts.text.privateDates) };
  }
  return {
    ...topLine,
    notes: [
      ...note('reason', isDisabled && (typeof reason === 'function' ? reason(entry) : reason)),
      ...note('approximate', options.isApproximateDates && texts.label.approximateDates),
      ...note('count', texts.format(texts.title.applicantsCount, entry.applicationsCount ?? 0)),
    ],
  };
}

const note = (kind: Note['kind'], text: string | false | undefined): Note[] => (text ? [{ kind, text }] : []);
