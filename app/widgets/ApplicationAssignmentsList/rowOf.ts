import type { ReactNode } from 'react';
import { getFormattedDateRange } from '../../model/dates';
import type { DateRange } from '../../model/records/common';
import { texts } from '../../texts/texts';

/** Dates of any kind: a sit, the published dates of a listing, or the dates of an invitation. */
export type DatesEntry = DateRange & { id?: string; isPrivate?: boolean; applicationsCount?: number };

export type RowOptions<Entry> = {
  /** The ids of the rows that can't be checked. */
  disabledAssignments?: readonly string[];
  /** Why a row can't be checked. Shown before the number of applicants. */
  disabledAssignmentText?: string | ((entry: Entry) => string | undefined);
  /** Rendered under a disabled row in place of the notes. */
  getAssignmentListItemFooter?: (entry: Entry) => ReactNode;
  /** True by default. If false, private dates are marked instead. */
  showNumberOfApplicants?: boolean;
  /** Adds to each row that its dates are approximate. */
  isApproximateDates?: boolean;
  /** The link text of every row. Without it, `linkTextForApplication` returns the text for each row. */
  linkText?: string;
  linkTextForApplication?: (entry: Entry) => string | undefined;
};

/** A part of the text under the dates. */
export type Note = { kind: 'reason' | 'approximate' | 'count' | 'private'; text: string };

export type DatesRowContent = { dates: string; link?: string; notes: Note[]; footer?: ReactNode };

/** The texts of a row. */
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
