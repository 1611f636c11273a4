import { type ComponentType } from 'react';
import { toClock } from '@/config/stationTime';
import { type ShapedTemplateMap, useShapedTemplate } from '@/theme/templates';
import { readCreationTime } from '../readCreationTime';
import { MessageAudioTemplate } from './MessageAudioTemplate';
import { MessageImageTemplate } from './MessageImageTemplate';
import { MessageVideoTemplate } from './MessageVideoTemplate';
import { MessengerBubbleTemplate } from './MessengerBubbleTemplate';
import { type BubbleProps, type BubbleShape, type BubbleTemplateProps } from './types';

const templates: ShapedTemplateMap<ComponentType<BubbleTemplateProps>> = {
  text: { base: MessengerBubbleTemplate },
  audio: { base: MessageAudioTemplate },
  image: { base: MessageImageTemplate },
  video: { base: MessageVideoTemplate },
};

/** A chat message: a text, a recording, a picture or a video. */
export const MessengerBubble = (props: { bubbleProps: BubbleProps; secondaryText?: string }) => {
  const { bubbleProps, secondaryText } = props;
  const { currentMessage: message, user } = bubbleProps;
  const isUserMessage = message.user._id === user?._id;
  const name = isUserMessage ? user.name : message.user.name;
  const shape = (message.fileType?.toLowerCase() ?? 'text') as BubbleShape;
  const Template = useShapedTemplate(templates, shape);
  if (!Template) return null;
  return (
    <Template
      // Lists reuse their rows, but a player or a picture belongs to only one message.
      key={shape === 'text' ? shape : message._id}
      bubbleProps={bubbleProps}
      secondaryText={message.secondaryText ?? secondaryText}
      isUserMessage={isUserMessage}
      // The editors' system sends a space for editors without a name.
      name={name === ' ' ? '' : name}
      time={toClock(readCreationTime(message))}
      shape={shape}
    />
  );
};
