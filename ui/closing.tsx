import { useText } from './messages/text.tsx';
import { Question } from './parts/question.tsx';
import { createStore } from './store.ts';

/** The names of the files that are on their way. */
const underWay = createStore<readonly string[]>([]);
const isAsking = createStore(false);

export const useHasFilesUnderWay = () => underWay.use().length > 0;

addEventListener('beforeunload', (event) => {
  if (underWay.get().length === 0) return;
  // The window stays open then, without a question of the browser's.
  event.preventDefault();
  isAsking.set(true);
});

/** Has the operator asked before the window closes, as long as the file is on its way. */
export async function keepOpenDuring<Result>(file: string, moving: Promise<Result>): Promise<Result> {
  underWay.set([...underWay.get(), file]);
  try {
    return await moving;
  } finally {
    underWay.set(underWay.get().toSpliced(underWay.get().indexOf(file), 1));
  }
}

export function ClosingQuestion() {
  const text = useText();
  const files = underWay.use();
  if (!isAsking.use()) return null;
  return (
    <Question
      title={text('Closing.title')}
      act={text('Closing.act')}
      onConfirm={() => bridge.closeWindow()}
      onClose={() => isAsking.set(false)}
    >
      {files.length > 0 ? text('Closing.text', { files: files.join(', ') }) : text('Closing.done')}
    </Question>
  );
}
