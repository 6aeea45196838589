import { readFileSync } from 'node:fs';
import { films } from './films.ts';

interface PictureProps {
  /** In the folder "files/pictures". */
  name: string;
  /** What it shows, for those who do not see it. */
  text: string;
}

/** What the page looks like at a step. */
export function Picture({ name, text }: PictureProps) {
  const file = readFileSync(new URL(`files/pictures/${name}.png`, import.meta.url));
  // As the file says it. It has two pixels for each of the page.
  const [width, height] = [file.readUInt32BE(16) / 2, file.readUInt32BE(20) / 2];
  return <img src={`./pictures/${name}.png`} alt={text} width={width} height={height} />;
}

/** A film that starts when it is asked to, and what is done in it. */
export function Film({ name }: { name: keyof typeof films }) {
  const { title, steps } = films[name];
  return (
    <figure>
      <video src={`./films/${name}.webm`} aria-label={title} controls muted preload="metadata" width={680} height={648} />
      <figcaption>
        <b>{title}</b>
        <ol>
          {Object.values(steps).map((step) => (
            <li key={step}>{step}</li>
          ))}
        </ol>
      </figcaption>
    </figure>
  );
}
