import type { DeviceAlert } from '../../device/alerts.ts';
import { stateOfSubscription } from '../../device/words.ts';
import { capitalised } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';

/** The ways in which a device tells of an alert. */
export const channels = ['email', 'display'] as const;

export const isKnown = (channel: string): channel is (typeof channels)[number] => channels.some((known) => known === channel);

/** Those that the operator has turned on for an alert. */
export const channelsOf = ({ Subscription: { State, Channels = [] } = {} }: DeviceAlert) =>
  stateOfSubscription(State) === 'off' ? [] : Channels;

/** Gives the names of channels as one text: "By email, on the display". */
export function useChannelNames() {
  const text = useText();
  return (names: readonly string[]) => {
    const list = names.map((name) => (isKnown(name) ? text(`Alerts.channel.${name}`) : name)).join(', ');
    return capitalised(list);
  };
}
