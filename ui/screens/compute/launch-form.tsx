/*
 * Lets the operator choose a name, an image, a size, a network interface and a script, and
 * launches an instance from them. The choices live in a draft that outlasts the form, and changes
 * reach it through `keep` or `choose`. On submit `useAct` calls `run`, which first provides the
 * interface, then sends the launch, hands the new instance on to be followed and drops the draft.
 * A token in the draft marks tries that belong to the same launch, so it changes with the choices
 * and stays when only a try is repeated.
 */
import { useEffect, useRef, useState } from 'react';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { CodeEditor } from '../../../ui-kit/forms/code-editor/code-editor.tsx';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Form } from '../../../ui-kit/forms/form/form.tsx';
import { Input } from '../../../ui-kit/forms/input/input.tsx';
import type { Option } from '../../../ui-kit/forms/options-list/options.ts';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { ColumnLayout } from '../../../ui-kit/layout/column-layout/column-layout.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useComputeAct } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { useDraft } from '../../device/draft.ts';
import { NetworkInterfaceForm, useNetworkInterfaceForm } from '../../device/network-interface-form.tsx';
import { useTellFailure } from '../../device/use-tell-failure.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { Fields } from '../../parts/fields.tsx';
import { ProblemAlert } from '../../parts/problem.tsx';
import { showAtOnce } from '../../parts/steady.ts';
import { type Steps, useAct } from '../../parts/use-act.ts';
import { useChoice } from '../../parts/use-choice.ts';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { findAgain, keepForBack } from '../../way-back.ts';
import { useFollowLaunch } from './use-follow-launch.ts';
import { sizeOf, useImages } from './use-images.ts';
import { useSizes } from './use-sizes.ts';

interface Choice {
  /** Without one the instance is called by its id. */
  name: string;
  /**
   * Image and size are held as whole options, as `useChoice` shows them and hands them back.
   */
  image?: Option | undefined;
  size?: Option | undefined;
  /** What the instance runs when it starts for the first time. */
  script?: string;
  /** Sent with the launch. When an answer was lost and the operator tries again, the device gives the same instance, and launches no second one. */
  token: string;
}

/**
 * Gives another token at each call, so it must not be called anew at each render.
 */
const newChoice = (): Choice => ({ name: '', token: crypto.randomUUID() });

/** The id of the launch of an instance, until the device has been told of it. */
export const launchOn = (device: string) => `launch on ${device}`;

/** What was chosen for an instance that is not launched yet. */
export function useLaunchDraft() {
  // React calls `newChoice` only for the first render, so the token of an untouched form stays the
  // same from render to render. Passing `newChoice()` to `useDraft` directly would change it each
  // time.
  const [empty] = useState(newChoice);
  return useDraft('launch of an instance', empty);
}

/** Launches an instance. It opens in the page, above the list in which the instance will stand. */
export function LaunchForm({ onClose }: { onClose: () => void }) {
  const text = useText();
  const { bytes } = useFormats();
  const { id, name } = useDevice();
  const isWide = useIsWide();
  const { images, imageName } = useImages();
  const sizes = useSizes();
  const networkInterface = useNetworkInterfaceForm('launch of an instance');
  const launch = useComputeAct('LaunchInstances');
  const follow = useFollowLaunch();
  const draft = useLaunchDraft();
  const choice = draft.value;
  const firstField = useRef<HTMLInputElement>(null);
  // Only when the form opens: with dependencies that change, the focus would jump back to the name
  // while she fills in another field.
  useEffect(() => firstField.current?.focus(), []);
  useEffect(showAtOnce, []);

  /** Keeps all that the operator sees together with what she changes: she finds the same when she comes back to the page. */
  const keep = (changed: Partial<Choice>) => draft.change({ image: image.shown, size: size.shown, ...changed });
  // For a change to what the launch request says. That makes it another launch, so it needs
  // another token: with the old one the device could answer with the instance of an earlier try.
  // `keep` alone leaves the token as it is.
  const choose = (changed: Partial<Omit<Choice, 'token'>>) => {
    keep({ ...changed, token: crypto.randomUUID() });
    // An empty change, the counterpart of `keep({})`: the other half of the form is kept as well
    // when something changes in this one.
    networkInterface.change({});
  };
  // Undefined until the images are there, so that waiting differs from having no usable image, for
  // which the field has its own message. A label is the name and the size with a comma between
  // them, or the name alone when the size is missing or zero.
  const usable = images
    // A device may leave it out.
    ?.filter(({ State = 'available' }) => State === 'available')
    .map((each) => ({
      value: each.ImageId ?? '',
      label: [imageName(each.ImageId), sizeOf(each) && bytes(sizeOf(each))].filter(Boolean).join(', '),
    }));
  // Nothing was changed yet, but she has seen it.
  const [seen] = useState(() => findAgain<Pick<Choice, 'image' | 'size'>>('launch'));
  // What is in the draft goes before what was only seen. The callbacks must not run while
  // rendering: `keep` reads both `image` and `size`, and `size` does not exist yet when this line
  // runs.
  const image = useChoice(usable, choice.image ?? seen?.image, (chosen) => choose({ image: chosen }));
  const size = useChoice(sizes.options, choice.size ?? seen?.size, (chosen) => choose({ size: chosen }));
  // Has no dependencies on purpose of being current: it runs after each render and stores what is
  // shown at that moment. `seen` was read once at the start, so these writes do not change it.
  useEffect(() => keepForBack('launch', { image: image.shown, size: size.shown }));
  // Shown at the size field. It does not disable the launch button but makes `run` end before
  // anything is sent.
  const objection = sizes.objectionTo(size.value);

  // The choices and the interface are kept in two places, and both have to be emptied for the next
  // launch to start afresh.
  const drop = () => {
    draft.drop();
    networkInterface.resetForm();
  };
  // Ends with false when nothing was launched, so that the form stays with what was entered.
  // Errors are not caught here but go to `useAct`.
  const run = async (steps: Steps) => {
    if (objection) return false;
    // She may submit what was preselected without having changed anything. This puts the image and
    // the size that are shown into the draft, under the same token.
    keep({});
    // Comes before the launch, so that no instance is started when the interface cannot be
    // provided.
    const chosen = await networkInterface.provideInterface(steps);
    if (!chosen) return false;
    // An answer without `Instances` leaves `instance` undefined instead of throwing. An empty
    // script is sent as none. The name is trimmed: " web " becomes the tag "web", and a name of
    // spaces alone gives no tag.
    const { Instances: [instance] = [] } = await launch.mutateAsync({
      ImageId: image.value,
      InstanceType: size.value,
      UserData: choice.script || undefined,
      ClientToken: choice.token,
      Tags: choice.name.trim() ? [{ Key: 'Name', Value: choice.name.trim() }] : undefined,
    });
    // Not awaited: the launch counts as done now, and the form need not stay busy while the
    // instance is followed.
    if (instance) void follow(instance, chosen);
    // The form may be gone, but not what stood in it.
    if (draft.current().token === choice.token) drop();
    // Reached with or without dropping the draft. `choice` is from the render in which the launch
    // began, while `draft.current()` is what stands there now. Different tokens mean that
    // something else was chosen since, which must not be lost.
    return true;
  };
  // The id is the one that the launch button watches. `onClose` has to drop the draft before it
  // leaves, since a draft that was begun would keep the form open at the next address too.
  const { begin, close, isBusy, closeLabel, failure } = useAct({
    id: launchOn(id),
    what: text('Compute.launch'),
    run,
    problem: (error) => <ProblemAlert isAct error={error} device={name} title={text('Compute.notLaunched')} />,
    tell: useTellFailure()(text('Compute.notLaunched')),
    onClose: () => {
      drop();
      onClose();
    },
  });
  // The button that closes stands outside `Fields`, so it is not disabled with them while the
  // launch runs. For the script, undefined and empty differ: undefined shows the button that adds
  // one, and an empty text shows the open editor.
  return (
    <Container header={<Header>{text('Compute.launch')}</Header>}>
      <Form
        onSubmit={begin}
        actions={
          <>
            <Button variant="link" onClick={close}>
              {closeLabel}
            </Button>
            <DeviceButton
              variant="primary"
              type="submit"
              disabled={!image.value || !size.value || !networkInterface.isReady}
              busy={isBusy && text('Compute.launch')}
            >
              {text('Compute.launch')}
            </DeviceButton>
          </>
        }
      >
        <SpacingStack size="l">
          <Fields disabled={isBusy}>
            <SpacingStack size="l">
              <ColumnLayout columns={isWide ? 2 : 1}>
                <SpacingStack size="l">
                  <FieldWrapper label={text('Compute.name')} constraint={text('Compute.nameHint')}>
                    <Input ref={firstField} value={choice.name} onChange={({ target }) => choose({ name: target.value })} />
                  </FieldWrapper>
                  <FieldWrapper label={text('Compute.image')} error={usable?.length === 0 ? text('Compute.noImagesText') : image.error}>
                    <Select {...image.select} />
                  </FieldWrapper>
                  <FieldWrapper label={text('Compute.size')} constraint={sizes.free} error={size.error ?? objection}>
                    <Select {...size.select} />
                  </FieldWrapper>
                </SpacingStack>
                <NetworkInterfaceForm
                  form={{
                    ...networkInterface,
                    // Takes the place of the form's own `change`, so that image and size are kept
                    // when only the interface was changed. It uses `keep` and not `choose`,
                    // because the launch request does not contain the interface and the token can
                    // stay.
                    change: (changed) => {
                      networkInterface.change(changed);
                      keep({});
                    },
                  }}
                  canBeNone
                />
              </ColumnLayout>
              {choice.script === undefined ? (
                <Button variant="inline-link" icon="add-plus" onClick={() => choose({ script: '' })}>
                  {text('Compute.addScript')}
                </Button>
              ) : (
                <FieldWrapper label={text('Compute.script')} constraint={text('Compute.scriptHint')}>
                  <CodeEditor language="sh" value={choice.script} onChange={(script) => choose({ script })} height={200} autoFocus />
                </FieldWrapper>
              )}
            </SpacingStack>
          </Fields>
          {failure}
        </SpacingStack>
      </Form>
    </Container>
  );
}
