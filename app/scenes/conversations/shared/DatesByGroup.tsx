import { Fragment, type ReactNode } from 'react';
import type { TestID } from '../../../design/base/useTestID';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useLoad } from '../../../hooks/useLoad';
import type { Application } from '../../../model/records/assignments';
import { texts } from '../../../texts/texts';
import { EARLY_BORDER, NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { NoData } from '../../../widgets/NoData';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';

const SPACE_BELOW = { small: 2 * Size.Padding.Base, large: 2 * Size.Padding.Big };

type Group = readonly [
  title: string,
  applications: readonly Application[],
  spaceBelow: keyof typeof SPACE_BELOW,
];

/** The props that both sides' cards have in common. */
type Card = { id: string; assignmentId: string; listingId: string; startDate?: string; endDate?: string };

type Props = {
  /** A group without applications is left out, with its title. */
  groups: readonly Group[];
  renderCard: (card: Card, isLast: boolean) => ReactNode;
  /** The loads that fill the groups. */
  loads: Parameters<typeof useLoad>[0];
  /** Centres content that is shorter than the page. */
  middle?: boolean;
  testID: TestID;
};

/** A page of all the dates between one owner and one sitter, grouped by the state of their applications. */
export function DatesByGroup({ groups, renderCard, loads, middle, testID }: Props) {
  const filled = groups.filter(([, applications]) => applications.length);
  const loadState = useLoad(loads, filled);
  return (
    <ScrollViewWithHeaderView
      flex
      middle={middle}
      loadState={loadState}
      footerSize={Size.SafeArea.Bottom}
      noData={<NoData withHeader text={texts.text.noApplications} />}
      testID={testID()}
    >
      <NavigationHeaderView grey borderThreshold={EARLY_BORDER} />
      <Spacer vertical={Size.Padding.Big} horizontal={Size.Padding.Base}>
        {filled.map(([title, applications, spaceBelow]) => (
          <Spacer key={title} bottom={SPACE_BELOW[spaceBelow]} testID={testID(`ApplicationGroup${title}`)}>
            <Title darkGrey>{title}</Title>
            {applications.map(({ id, assignmentId = '', listingId = '', startDate, endDate }, position) => (
              <Fragment key={id}>
                {renderCard(
                  { id, assignmentId, listingId, startDate, endDate },
                  position === applications.length - 1,
                )}
              </Fragment>
            ))}
          </Spacer>
        ))}
      </Spacer>
    </ScrollViewWithHeaderView>
  );
}
