import { createContext, type ReactNode, useState } from 'react';

export interface TutorialStep {
  title: string;
  hint: ReactNode;
  /** The `name` of the hotspot that shows the hint. */
  hotspot: string;
}

export interface TutorialTask {
  title: string;
  steps: readonly TutorialStep[];
  completed?: boolean;
}

/** It is completed when all its tasks are. */
export interface Tutorial {
  /** No two tutorials have the same. */
  title: string;
  description: ReactNode;
  tasks: readonly TutorialTask[];
  /** The address of what the operator needs for it. */
  download?: string;
  /** What follows the news that it is completed. */
  congratulation?: ReactNode;
}

interface Guide {
  tutorials: readonly Tutorial[];
  /** The one that the operator follows. */
  tutorial?: Tutorial;
  /** Those of all its tasks. */
  steps: readonly TutorialStep[];
  /** Where among them the operator is. */
  current: number;
  isHintOpen: boolean;
  follow: (tutorial?: Tutorial) => void;
  showHint: (step: number) => void;
  closeHint: () => void;
  completeStep: () => void;
}

const nothing = () => {};

export const GuideContext = createContext<Guide>({
  tutorials: [],
  steps: [],
  current: 0,
  isHintOpen: false,
  follow: nothing,
  showHint: nothing,
  closeHint: nothing,
  completeStep: nothing,
});

interface TutorialGuideProps {
  tutorials: readonly Tutorial[];
  /** Called when the operator has followed a task to its end. The page keeps which tasks are completed. */
  onTaskComplete: (task: TutorialTask, tutorial: Tutorial) => void;
  children: ReactNode;
}

/** Stands around a `TutorialPanel` and the `Hotspot`s that its tutorials lead to. */
export function TutorialGuide({ tutorials, onTaskComplete, children }: TutorialGuideProps) {
  const [{ title, current, isHintOpen }, setPlace] = useState({ title: '', current: 0, isHintOpen: false });
  const tutorial = tutorials.find((other) => other.title === title);
  const steps = tutorial ? stepsOf(tutorial) : [];

  const showHint = (step: number) => setPlace({ title, current: step, isHintOpen: true });
  const closeHint = () => setPlace({ title, current, isHintOpen: false });
  const guide: Guide = {
    tutorials,
    tutorial,
    steps,
    current,
    isHintOpen,
    follow: (next) => setPlace({ title: next?.title ?? '', current: next ? firstOpenStep(next) : 0, isHintOpen: false }),
    showHint,
    closeHint,
    completeStep() {
      const task = tutorial?.tasks.find((other) => other.steps.at(-1) === steps[current]);
      if (tutorial && task) onTaskComplete(task, tutorial);
      if (current < steps.length - 1) showHint(current + 1);
      else closeHint();
    },
  };
  return <GuideContext value={guide}>{children}</GuideContext>;
}

export const isCompleted = ({ tasks }: Tutorial) => tasks.every(({ completed }) => completed);

const stepsOf = ({ tasks }: Tutorial) => tasks.flatMap(({ steps }) => steps);

/** Who comes back to a tutorial goes on where tasks are left. */
function firstOpenStep(tutorial: Tutorial) {
  const task = tutorial.tasks.find(({ completed }) => !completed);
  return Math.max(
    0,
    stepsOf(tutorial).findIndex((step) => task?.steps.includes(step)),
  );
}
