/*
 * Lays out one token for each chosen file and passes the display options on to it. The caller owns
 * the list: a removal is only reported through `onRemove`.
 */
import { clsx } from 'clsx';
import { TokenList, type TokenListProps } from '../token-list/token-list.tsx';
import { type ChosenFile, FileToken, type FileTokenProps } from './file-token.tsx';
import styles from './file-token-list.module.css';

export interface FileTokenListProps extends Omit<TokenListProps, 'children' | 'layout' | 'after'>, Omit<FileTokenProps, 'chosen'> {
  files: readonly ChosenFile[];
}

/** The files that the operator has chosen. */
export function FileTokenList({
  files,
  onRemove,
  readOnly,
  showSize,
  showLastModified,
  showThumbnail,
  layout = 'vertical',
  className,
  ...rest
}: FileTokenListProps) {
  return (
    <TokenList {...rest} layout={layout} className={clsx(styles.root, className)}>
      {files.map((chosen) => (
        <FileToken key={keyOf(chosen.file)} {...{ chosen, onRemove, readOnly, showSize, showLastModified, showThumbnail, layout }} />
      ))}
    </TokenList>
  );
}

/**
 * Keyed by the `File` object itself and held weakly, so an entry does not keep its file in memory.
 */
const keys = new WeakMap<File, number>();
let keyCount = 0;

/** Two files can have the same name. */
function keyOf(file: File) {
  // A file keeps its number through later renders. The same `File` object must not be listed
  // twice, as both tokens would share a key.
  const key = keys.get(file) ?? ++keyCount;
  keys.set(file, key);
  return key;
}
