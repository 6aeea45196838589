import { useText } from './messages/text.tsx';
import { Question } from './parts/question.tsx';
import { unfinished } from './parts/use-act.ts';
import { createStore } from './store.ts';

const isAsking = createStore(false);

addEventListener('beforeunload', (event) => {
  if (unfinished.get().length === 0) return;
  // The window stays open then, without a question of the browser's.
  event.preventDefault();
  isAsking.set(true);
});

/** Asks before the window closes, as long as that would end something that the operator has begun. */
export function ClosingQuestion() {
  const text = useText();
  const acts = unfinished.use().map(({ what }) => what);
  if (!isAsking.use()) return null;
  return (
    <Question
      title={text('Closing.title')}
      act={text('Closing.act')}
      // It is none of those that it names.
      onConfirm={({ afterwards }) => afterwards(bridge.closeWindow())}
      onClose={() => isAsking.set(false)}
    >
      {acts.length > 0 ? text('Closing.text', { acts: acts.join(', ') }) : text('Closing.allDone')}
    </Question>
  );
}
