/*
 * Renders one chosen file as a token with its name and, if asked for, its picture, size and time
 * of change. An error or warning stands below the token, and a spinner lies over it while
 * something is being done with the file. `Thumbnail` and `Name` each look after a browser resource
 * of their own, an object address and a resize observer, and give it up when they go.
 */
import { clsx } from 'clsx';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useDateFormatter, useLocale } from 'react-aria';
import { Spinner } from '../../display/spinner/spinner.tsx';
import { useTooltip } from '../../display/tooltip/tooltip.tsx';
import { Validation } from '../field-wrapper/validation.tsx';
import { TokenBox } from '../token/token-box.tsx';
import styles from './file-token-list.module.css';
import { formatSize } from './format-size.ts';

export interface ChosenFile {
  /**
   * The list takes its key from this object. To change `error` or `busy`, put the same `File` into
   * a new `ChosenFile`, or the token is mounted anew.
   */
  file: File;
  /** What is wrong with it, and what to do. */
  error?: string;
  /**
   * Shown only while there is no error.
   */
  warning?: string;
  /** What is being done with it, like "Uploading". */
  busy?: string | false;
}

export interface FileTokenProps {
  chosen: ChosenFile;
  /**
   * Gets the file and not its name, which may occur twice. The token goes only when the owner
   * takes the file out of the list.
   */
  onRemove: (file: File) => void;
  readOnly?: boolean;
  showSize?: boolean;
  showLastModified?: boolean;
  /** Shows a small picture of each file that is one. */
  showThumbnail?: boolean;
  layout?: 'horizontal' | 'vertical' | 'grid';
}

export function FileToken({ chosen, onRemove, readOnly, showSize, showLastModified, showThumbnail, layout }: FileTokenProps) {
  const { file, error, warning, busy } = chosen;
  const { locale } = useLocale();
  const dates = useDateFormatter({ dateStyle: 'medium', timeStyle: 'short' });
  // Goes by the declared type and not by the content, so a broken picture still gets its thumbnail
  // box.
  const hasImage = showThumbnail && file.type.startsWith('image/');
  // Only the name is shown then, and the spinner is styled for that one line.
  const isSingleRow = !hasImage && !showSize && !showLastModified;
  return (
    <div
      className={clsx(
        styles.token,
        layout === 'horizontal' && styles.horizontal,
        layout === 'grid' && styles['token-grid'],
        hasImage && styles['token-contains-image'],
      )}
    >
      <TokenBox
        name={file.name}
        onRemove={() => onRemove(file)}
        readOnly={readOnly}
        className={clsx(error ? styles.error : warning && styles.warning, busy && styles.loading)}
      >
        <span className={styles['file-option']}>
          {hasImage && <Thumbnail file={file} />}
          <span
            className={clsx(
              styles['file-option-metadata'],
              hasImage && styles['with-image'],
              isSingleRow && busy && styles['single-row-loading'],
            )}
          >
            <Name>{file.name}</Name>
            {showSize && <span className={styles['file-option-size']}>{formatSize(file.size, locale)}</span>}
            {showLastModified && <span className={styles['file-option-last-modified']}>{dates.format(new Date(file.lastModified))}</span>}
          </span>
        </span>
        {busy && (
          <span
            role="img"
            aria-label={busy}
            className={clsx(styles['file-loading-overlay'], isSingleRow && styles['file-loading-overlay-single-row'])}
          >
            <Spinner />
          </span>
        )}
      </TokenBox>
      {error ? <Validation kind="error">{error}</Validation> : warning && <Validation kind="warning">{warning}</Validation>}
    </div>
  );
}

function Thumbnail({ file }: { file: File }) {
  const image = useRef<HTMLImageElement>(null);
  useLayoutEffect(() => {
    // Made in an effect and not while rendering, because a render that React throws away has no
    // cleanup and would leave its address behind.
    const address = URL.createObjectURL(file);
    if (image.current) image.current.src = address;
    // An address keeps its file in memory until it is revoked. This runs when the token goes, and
    // also before another file gets its address.
    return () => URL.revokeObjectURL(address);
  }, [file]);
  return (
    <span className={styles['file-option-thumbnail']}>
      <img ref={image} alt={file.name} className={styles['file-option-thumbnail-image']} />
    </span>
  );
}

/** A name that is cut off can be read whole, by keyboard too. */
function Name({ children }: { children: string }) {
  const container = useRef<HTMLSpanElement>(null);
  const name = useRef<HTMLSpanElement>(null);
  const [isCut, setCut] = useState(false);
  useEffect(() => {
    // A text 240 pixels wide in a box of 180 is cut off. The observer also reports once when it
    // starts, so the first measurement needs no call of its own.
    const observer = new ResizeObserver(([entry]) => entry && setCut(entry.target.scrollWidth > entry.target.clientWidth));
    if (name.current) observer.observe(name.current);
    return () => observer.disconnect();
  }, []);
  // Only a name that is cut off becomes a stop of the Tab key, so that short names do not lengthen
  // the way through the list.
  const { controlProps, tooltip } = useTooltip(isCut && children, container);
  return (
    <>
      <span {...controlProps} {...(isCut && { tabIndex: 0 })} ref={container} className={styles['file-name-container']}>
        <span ref={name} className={styles['file-option-name']}>
          {children}
        </span>
      </span>
      {tooltip}
    </>
  );
}
