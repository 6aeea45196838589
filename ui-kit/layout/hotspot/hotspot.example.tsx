/*
 * Plays a tutorial of one task with three steps, without the panel in which a tutorial is
 * otherwise chosen. `Follow` starts it once the page is mounted, and the guide then hands its
 * steps to the hotspots through `GuideContext`. Each hotspot looks for the step that bears its
 * name, and renders nothing as long as there is none.
 */
import { useContext, useEffect } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { MarkerPlacement } from '../marker-placement/marker-placement.tsx';
import { GuideContext, type Tutorial, TutorialGuide } from '../tutorial-panel/tutorial-guide.tsx';
import { Hotspot } from './hotspot.tsx';

/**
 * Each `hotspot` here must equal the `name` of a `Hotspot` below. A step whose name has no match
 * would have no mark in the page, and so no place for its hint.
 */
const tutorial: Tutorial = {
  title: 'Share files',
  description: 'Open the storage of a device to the computers around it.',
  tasks: [
    {
      title: 'Start the file share',
      steps: [
        { title: 'Choose an address', hint: 'The computers around the device find the file share there.', hotspot: 'address' },
        { title: 'Read the conditions', hint: 'They say who may open the files.', hotspot: 'conditions' },
        { title: 'Start it', hint: 'This takes up to a minute. You can leave the page meanwhile.', hotspot: 'start' },
      ],
    },
  ],
};

export default function Hotspots() {
  return (
    <TutorialGuide tutorials={[tutorial]} onTaskComplete={() => {}}>
      <Follow />
      <Row name="Beside the controls that a tutorial leads to">
        <MarkerPlacement marker={<Hotspot name="address" />} style={{ marginInlineEnd: 24 }}>
          <Button>Choose address</Button>
        </MarkerPlacement>
        <div>
          Files are open to everybody who knows the{' '}
          <MarkerPlacement marker={<Hotspot name="conditions" />} placement="inline">
            conditions
          </MarkerPlacement>{' '}
          of the share.
        </div>
        <MarkerPlacement marker={<Hotspot name="start" />}>
          <Button variant="primary">Start file share</Button>
        </MarkerPlacement>
      </Row>
    </TutorialGuide>
  );
}

/** In a page, the operator chooses the tutorial in a `TutorialPanel`. */
function Follow() {
  // The context comes from the `TutorialGuide` above, so this has to be a component inside it:
  // `Hotspots` itself renders the guide and could not read its value.
  const { follow } = useContext(GuideContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it begins once.
  useEffect(() => follow(tutorial), []);
  // It is there for its effect only.
  return null;
}
