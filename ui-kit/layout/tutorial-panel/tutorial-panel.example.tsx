/*
 * Shows the panel beside three buttons with the hotspots that its tutorials lead to. The tutorials
 * are constants; the component keeps only the titles of completed tasks and lays them over the
 * constants at each render. `TutorialGuide` reports a completed task, the title is added, and the
 * panel shows the new count.
 */
import { useState } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { Hotspot } from '../hotspot/hotspot.tsx';
import { MarkerPlacement } from '../marker-placement/marker-placement.tsx';
import { type Tutorial, TutorialGuide } from './tutorial-guide.tsx';
import { TutorialPanel } from './tutorial-panel.tsx';

const tutorials: Tutorial[] = [
  {
    title: 'Unlock a device',
    description: 'A device that was restarted is locked.\nYou need its manifest and its code.',
    download: 'data:text/plain,Unlock%20a%20device',
    congratulation: 'The device stays unlocked until it is restarted.\nNext, share its files.',
    tasks: [
      {
        title: 'Find the device',
        steps: [{ title: 'Add it to the list', hint: 'Enter the address that the display of the device shows.', hotspot: 'add' }],
      },
      {
        title: 'Unlock it',
        steps: [
          { title: 'Hand over the manifest', hint: 'Choose the file that came with the device.', hotspot: 'manifest' },
          { title: 'Open it', hint: 'This takes up to two minutes.', hotspot: 'unlock' },
        ],
      },
    ],
  },
  {
    title: 'Share files',
    description: (
      <>
        Two ways lead to the storage of a device:
        <ul>
          <li>a file share</li>
          <li>an object store</li>
        </ul>
      </>
    ),
    tasks: [{ title: 'Start the file share', completed: true, steps: [{ title: 'Start it', hint: 'Press here.', hotspot: 'unlock' }] }],
  },
];

/**
 * The keys are the hotspot names: each `hotspot` of a step above needs its key here, or its hint
 * has no place to appear. Two steps may share one, as with `unlock`.
 */
const controls = { add: 'Add device', manifest: 'Choose manifest', unlock: 'Unlock' };

export default function TutorialPanels() {
  // Titles are kept because the task objects are made anew at each render. A title used in two
  // tutorials would therefore be completed in both.
  const [completed, setCompleted] = useState<string[]>([]);
  // Only tutorials and tasks are copied. A task marked as completed in the constants stays so, and
  // one that is reported twice changes nothing.
  const withProgress = tutorials.map((tutorial) => ({
    ...tutorial,
    tasks: tutorial.tasks.map((task) => ({ ...task, completed: task.completed || completed.includes(task.title) })),
  }));
  return (
    <TutorialGuide tutorials={withProgress} onTaskComplete={({ title }) => setCompleted([...completed, title])}>
      <Row name="A panel, and what its tutorials lead to">
        <TutorialPanel style={{ inlineSize: 320 }} />
        {Object.entries(controls).map(([name, text]) => (
          <MarkerPlacement key={name} marker={<Hotspot name={name} />} style={{ marginInlineEnd: 24 }}>
            <Button>{text}</Button>
          </MarkerPlacement>
        ))}
      </Row>
    </TutorialGuide>
  );
}
