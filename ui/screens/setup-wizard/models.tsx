import { useEffect, useRef } from 'react';
import { Tiles } from '../../../ui-kit/forms/tiles/tiles.tsx';
import { formatters, useText } from '../../messages/text.tsx';
import korrin from './korrin.svg';
import pelliq from './pelliq.svg';

/** The models that the wizard tells apart. What it does not know it shows as a Korrin. */
export enum EdgeDeviceModel {
  Korrin = 'Korrin',
  Pelliq = 'Pelliq',
}

/** The id of what a model is called. */
export const nameOf = (model: EdgeDeviceModel) =>
  model === EdgeDeviceModel.Pelliq ? 'SetupWizard.SelectDevice.pelliqTitle' : 'Detail.korrinEdge';

/** The picture of a model. */
export function getImage(model: EdgeDeviceModel) {
  const { formatMessage } = formatters.getIntlFormatter();
  const text = `${formatMessage({ id: nameOf(model) })} ${formatMessage({ id: 'RUXEL.Hulm.Overview.Header.title' })}`;
  return <img src={model === EdgeDeviceModel.Pelliq ? pelliq : korrin} alt={text} aria-label={text} width={240} />;
}

interface ModelsProps {
  value: EdgeDeviceModel;
  onChange: (model: EdgeDeviceModel) => void;
}

/** Lets the operator choose a model. The focus is on the chosen one at once, so that Enter goes on. */
export function Models({ value, onChange }: ModelsProps) {
  const text = useText();
  const tiles = useRef<HTMLDivElement>(null);
  useEffect(() => tiles.current?.focus(), []);
  return (
    <Tiles
      ref={tiles}
      aria-label={text('SetupWizard.model')}
      columns={2}
      value={value}
      onChange={(model) => onChange(model as EdgeDeviceModel)}
      options={Object.values(EdgeDeviceModel).map((model) => ({
        value: model,
        label: text(nameOf(model)),
        description: text(`SetupWizard.about.${model}`),
        image: getImage(model),
      }))}
    />
  );
}
