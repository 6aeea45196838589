import { type ReactNode, useEffect, useId, useRef } from 'react';

/** A question or a form in front of the page. Escape and "Cancel" close it. */
export function Dialog(props: {
  title: string;
  act: string;
  isBusy: boolean;
  onSubmit: () => void;
  onClose: () => void;
  children: ReactNode;
}) {
  const { title, act, isBusy, onSubmit, onClose, children } = props;
  const dialog = useRef<HTMLDialogElement>(null);
  const titleId = useId();
  useEffect(() => dialog.current?.showModal(), []);

  return (
    <dialog ref={dialog} aria-labelledby={titleId} onClose={onClose}>
      <form
        onSubmit={(event) => {
          event.preventDefault();
          if (!isBusy) onSubmit();
        }}
      >
        <h2 id={titleId}>{title}</h2>
        {children}
        <footer>
          <button type="button" className="button link" onClick={() => dialog.current?.close()}>
            Cancel
          </button>
          <button type="submit" className="button primary" aria-disabled={isBusy}>
            {act}
          </button>
        </footer>
      </form>
    </dialog>
  );
}
