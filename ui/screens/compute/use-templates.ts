import { useComputeData } from '../../device/data.ts';

/** What instances can be launched from without a choice: an image, a size and more, kept on the device in versions. */
export function useTemplates() {
  const templates = useComputeData('DescribeLaunchTemplates', {}).data?.LaunchTemplates;
  const templateName = (id = '') => templates?.find(({ LaunchTemplateId }) => LaunchTemplateId === id)?.LaunchTemplateName || id;
  return { templates, templateName };
}
