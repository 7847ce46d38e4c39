import { useState } from 'react';
import { View } from 'react-native';
import { Body } from '../../../app/design/Body';
import { Spacer } from '../../../app/design/Spacer';
import { Size } from '../../../app/design/tokens';
import { InStore } from '../../../app/testing/InStore';
import { texts } from '../../../app/texts/texts';
import { ApplicationAssignmentsList } from '../../../app/widgets/ApplicationAssignmentsList';
import type { ApplicationAssignmentsListProps } from '../../../app/widgets/ApplicationAssignmentsList/ApplicationAssignmentsList';
import type { DatesEntry } from '../../../app/widgets/ApplicationAssignmentsList/rowOf';
import { HelpAndInformationView } from '../../../app/widgets/HelpAndInformationView';
import { ScrollViewWithHeaderView } from '../../../app/widgets/ScrollViewWithHeaderView';
import { TitleDescriptionHeader } from '../../../app/widgets/TitleDescriptionHeader';
import { long } from './texts';
import type { Examples } from './types';

const assignments = [
  { id: '1', startDate: '2027-03-05', endDate: '2027-03-12', applicationsCount: 1 },
  { id: '2', startDate: '2027-05-20', endDate: '2027-05-28', applicationsCount: 4 },
  { id: '3', startDate: '2027-12-28', endDate: '2028-01-04', isPrivate: true },
];

function Dates(props: Partial<ApplicationAssignmentsListProps<DatesEntry>>) {
  const [ticked, setTicked] = useState(['1']);
  return (
    <Spacer horizontal={24} vertical={8}>
      <ApplicationAssignmentsList
        assignments={assignments}
        selectedAssignments={ticked}
        onStateChange={setTicked}
        linkOnPress={({ id }) => console.log('link of', id)}
        {...props}
      />
    </Spacer>
  );
}

function Chooser() {
  const [height, setHeight] = useState(Size.TopNavigation.TotalHeight);
  return (
    <View style={{ height: 440 }}>
      <ScrollViewWithHeaderView headerMaxSize={height} footerSize={96}>
        <TitleDescriptionHeader
          primaryColor
          title={texts.title.inviteSitter}
          description={texts.text.pleaseSelectDates}
          onHeaderLayout={({ newHeaderHeight }) => setHeight(newHeaderHeight)}
        />
        <Dates
          disabledAssignments={['2']}
          getAssignmentListItemFooter={() => (
            <Body xSmall grey>
              {texts.label.applicationTypes.invited}
            </Body>
          )}
        />
      </ScrollViewWithHeaderView>
    </View>
  );
}

export const sits: Examples = {
  'ApplicationAssignmentsList: approximate dates, one disabled': (
    <Dates
      isApproximateDates
      disabledAssignments={['2']}
      disabledAssignmentText={texts.text.alreadyApplied}
    />
  ),
  'ApplicationAssignmentsList: in a card, with links': (
    <Spacer horizontal={16}>
      <Dates selectingEnabled={false} showNumberOfApplicants={false} linkText={texts.button.cancel} />
    </Spacer>
  ),
  'TitleDescriptionHeader over dates with a footer': (
    <InStore openedBy="fadeSlide">
      <Chooser />
    </InStore>
  ),
  'TitleDescriptionHeader: a long title alone': (
    <InStore openedBy="fade">
      <TitleDescriptionHeader accentColor title={long} />
    </InStore>
  ),
  HelpAndInformationView: <HelpAndInformationView />,
};
