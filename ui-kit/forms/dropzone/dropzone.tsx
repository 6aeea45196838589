import { clsx } from 'clsx';
import { type ComponentProps, type DragEvent, useEffect, useState } from 'react';
import { mergeProps } from 'react-aria';
import styles from './dropzone.module.css';
import { isAccepted } from './is-accepted.ts';

export interface DropzoneProps extends ComponentProps<'div'> {
  /** What can be dropped, as in the `accept` of a file input. */
  accept?: string;
  multiple?: boolean;
  onFiles: (files: File[]) => void;
  /** Gets what was dropped but is not accepted, or is one too many. Tell the operator why. */
  onRefuse: (files: File[]) => void;
}

/** Takes files that are dropped on it. Put a `FileInput` into it for those who use the keyboard. */
export function Dropzone({ accept = '', multiple = false, onFiles, onRefuse, className, children, ...rest }: DropzoneProps) {
  const [isHovered, setHovered] = useState(false);
  useEffect(keepPage, []);

  const dropProps = {
    onDragOver(event: DragEvent) {
      if (!hasFiles(event)) return;
      event.preventDefault();
      event.dataTransfer.dropEffect = 'copy';
      setHovered(true);
    },
    onDragLeave({ currentTarget, relatedTarget }: DragEvent) {
      if (!currentTarget.contains(relatedTarget as Node | null)) setHovered(false);
    },
    onDrop(event: DragEvent) {
      if (!hasFiles(event)) return;
      event.preventDefault();
      setHovered(false);
      const dropped = [...event.dataTransfer.items].filter(({ kind }) => kind === 'file');
      const isFolder = dropped.map((item) => item.webkitGetAsEntry()?.isDirectory);
      const files = dropped.map((item) => item.getAsFile() as File);
      const fitting = files.filter((file, index) => !isFolder[index] && isAccepted(file, accept));
      const taken = multiple ? fitting : fitting.slice(0, 1);
      const refused = files.filter((file) => !taken.includes(file));
      if (taken.length) onFiles(taken);
      if (refused.length) onRefuse(refused);
    },
  };
  return (
    <div {...mergeProps(rest, dropProps)} className={clsx(styles.root, isHovered && styles.hovered, className)}>
      <div className={styles.content}>{children}</div>
    </div>
  );
}

const hasFiles = ({ dataTransfer }: Pick<DragEvent, 'dataTransfer'>) => dataTransfer.types.includes('Files');

/** A file that is dropped beside the dropzone would open in place of the page. */
function keepPage() {
  const refuse = (event: globalThis.DragEvent) => {
    const { target, dataTransfer } = event;
    const takesFiles = target instanceof HTMLInputElement && target.type === 'file';
    if (event.defaultPrevented || takesFiles || !dataTransfer || !hasFiles({ dataTransfer })) return;
    event.preventDefault();
    dataTransfer.dropEffect = 'none';
  };
  window.addEventListener('dragover', refuse);
  window.addEventListener('drop', refuse);
  return () => {
    window.removeEventListener('dragover', refuse);
    window.removeEventListener('drop', refuse);
  };
}
