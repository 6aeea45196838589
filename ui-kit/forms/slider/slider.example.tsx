/*
 * Shows each state of Slider twice in the gallery, plain and with a scale, and then one slider
 * inside a form field.
 */
import { Row } from '../../gallery/row.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { Slider, type SliderProps } from './slider.tsx';

const inGigabytes = (value: number) => `${value} GB`;
/**
 * Eight steps of 100 give nine marks. The ends get their labels anyway, so the references name
 * only values between them.
 */
const scale = { min: 0, max: 800, step: 100, references: [200, 400, 600], ticks: true, format: inGigabytes };

/**
 * Each key is the name of the row, the accessible name and the React key at once, so it has to be
 * unique.
 */
const states: Record<string, SliderProps> = {
  Size: {},
  Invalid: { status: 'invalid' },
  Warning: { status: 'warning' },
  'Read-only': { readOnly: true },
  Disabled: { disabled: true },
  'Another look': {
    look: { 'range-background-default': '#5b2a86', 'handle-background-default': '#5b2a86', 'handle-border-radius': '4px' },
  },
};

/**
 * The props of a state are spread last, so they win over the shared ones.
 */
export default function Sliders() {
  return (
    <>
      {Object.entries(states).map(([name, props]) => (
        <Row key={name} name={name}>
          <Wide>
            <Slider aria-label={name} defaultValue={40} format={(value) => `${value}%`} {...props} />
          </Wide>
          <Wide>
            <Slider aria-label={`${name}, with a scale`} defaultValue={300} {...scale} {...props} />
          </Wide>
        </Row>
      ))}
      <Row name="In a form">
        <Wide>
          <FieldWrapper label="Size of the file share" description="It can grow later." constraint="From 10 GB to 800 GB.">
            <Slider min={10} max={800} step={10} defaultValue={100} format={inGigabytes} />
          </FieldWrapper>
        </Wide>
      </Row>
    </>
  );
}

const Wide = (props: { children: React.ReactNode }) => <div style={{ inlineSize: 340 }} {...props} />;
