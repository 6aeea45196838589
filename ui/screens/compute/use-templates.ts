import { useQuery } from '@tanstack/react-query';
import { computeQuery, useComputeData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { useText } from '../../messages/text.tsx';
import { distinctNames } from '../../parts/names.ts';
import { sentenceCase } from '../../parts/state-label.tsx';
import { useImages } from './use-images.ts';

/** What instances can be launched from without a choice: an image, a size and more, kept on the device in versions. */
export function useTemplates() {
  const templates = useComputeData('DescribeLaunchTemplates', {}).data?.LaunchTemplates;
  const named = (id = '') => ({ id, name: templates?.find(({ LaunchTemplateId }) => LaunchTemplateId === id)?.LaunchTemplateName || id });
  const templateName = distinctNames(
    templates?.map(({ LaunchTemplateId }) => LaunchTemplateId),
    named,
  );
  return { templates, templateName };
}

/** The versions of a launch template, as choices. */
export function useVersions(template: string | undefined) {
  const text = useText();
  const { id, isReachable } = useDevice();
  const { imageName } = useImages();
  const { data } = useQuery({
    ...computeQuery(id, 'DescribeLaunchTemplateVersions', { LaunchTemplateId: template ?? '' }),
    enabled: isReachable && template !== undefined,
  });
  return data?.LaunchTemplateVersions?.map(({ LaunchTemplateVersion: version = '', ImageId, InstanceType = '' }) => ({
    value: version,
    label: text('Compute.versionOption', { version, image: imageName(ImageId), size: sentenceCase(InstanceType) }),
  }));
}
