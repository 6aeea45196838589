/*
 * Turns the address into a view of one component: its parameters choose the component and the
 * modes, which go to `Kit` as props. The address is read once, at the first render; from then on
 * `shown` holds the state and each change is written back to the address. A page replaces the
 * whole gallery, its navigation included, while an example stands beside the list.
 */
import { useLayoutEffect, useState } from 'react';
import { Kit } from '../kit.tsx';
import { examples, pages } from './examples.ts';
import styles from './gallery.module.css';

/**
 * The keys are the parameter names in the address. Only their presence counts, so `dark` and
 * `dark=` both turn the mode on.
 */
const switches = { classic: 'Classic look', dark: 'Dark', compact: 'Compact', still: 'Motion off', rtl: 'Right to left' };

/** Shows a component in the modes that the address names, as in `?component=button&dark&rtl`. */
export function Gallery({ address }: { address: string }) {
  const [shown, setShown] = useState(() => new URLSearchParams(address));
  // Without a value the parameter is removed; an empty string still sets it, which is how a ticked
  // switch is stored.
  const change = (name: string, value?: string) => {
    const next = new URLSearchParams(shown);
    if (value === undefined) next.delete(name);
    else next.set(name, value);
    // Replaces the current history entry, so trying out switches neither reloads the page nor
    // fills the back button's history.
    history.replaceState(null, '', `?${next}`);
    setShown(next);
  };

  const isRightToLeft = shown.has('rtl');
  // The direction is set on the root element, outside what React renders here, and before the
  // browser paints.
  useLayoutEffect(() => {
    document.documentElement.dir = isRightToLeft ? 'rtl' : 'ltr';
  }, [isRightToLeft]);

  const component = shown.get('component') ?? 'button';
  const Example = examples.get(component);
  const Page = pages.get(component);
  return (
    <Kit
      visualRefresh={!shown.has('classic')}
      dark={shown.has('dark')}
      compact={shown.has('compact')}
      motionOff={shown.has('still')}
      locale={isRightToLeft ? 'ar' : 'en'}
    >
      {Page ? (
        <Page />
      ) : (
        <div className={styles.page}>
          <nav className={styles.side} aria-label="Components">
            {Object.entries(switches).map(([name, title]) => (
              <label key={name} className={styles.switch}>
                <input type="checkbox" checked={shown.has(name)} onChange={({ target }) => change(name, target.checked ? '' : undefined)} />{' '}
                {title}
              </label>
            ))}
            <ul className={styles.links}>
              {[...examples.keys()].map((name) => (
                <li key={name}>
                  <button
                    type="button"
                    className={styles.link}
                    aria-current={name === component || undefined}
                    onClick={() => change('component', name)}
                  >
                    {name}
                  </button>
                </li>
              ))}
              {[...pages.keys()].map((name) => {
                // A copy, because `set` would otherwise change the state in place. It keeps the
                // chosen modes, so the link opens the page in the same ones.
                const address = new URLSearchParams(shown);
                address.set('component', name);
                return (
                  <li key={name}>
                    <a className={styles.link} href={`?${address}`}>
                      {name}
                    </a>
                  </li>
                );
              })}
            </ul>
          </nav>
          <main className={styles.content}>
            <h1 className={styles.title}>{component}</h1>
            {Example ? <Example /> : 'Nothing in the kit has this name.'}
          </main>
        </div>
      )}
    </Kit>
  );
}
