/*
 * Shows `Box` in the gallery, one row for each kind of prop: variants, colours, sizes, weights,
 * padding and alignment. The lists at the top are mapped to one box per value, and the value
 * serves as key, prop and visible text at once. A value added to the props of `Box` has to be
 * added here by hand, as nothing derives the lists from the types.
 */
import { Row } from '../../gallery/row.tsx';
import { Box } from './box.tsx';

/**
 * `as const` keeps the literal types. As plain strings the values would not fit the `color` prop.
 * `inverted` and `inherit` are left out of the row.
 */
const colors = [
  'text-label',
  'text-body-secondary',
  'text-status-success',
  'text-status-info',
  'text-status-warning',
  'text-status-error',
  'text-status-inactive',
] as const;
const sizes = ['body-s', 'body-m', 'heading-xs', 'heading-s', 'heading-m', 'heading-l', 'heading-xl', 'display-l'] as const;
const weights = ['light', 'normal', 'bold', 'heavy'] as const;
/**
 * From no space to the largest. The boxes of this row have an outline, which makes the padding
 * visible and, unlike a border, takes up no room itself.
 */
const spaces = ['n', 'xxxs', 'xxs', 'xs', 's', 'm', 'l', 'xl', 'xxl', 'xxxl'] as const;

/**
 * The first two headings look like `h1` and `h2` but are `h3` elements, because `as` changes the
 * element and leaves the look to the variant. Boxes that hold other boxes are `div`, since a `p`
 * must not contain another `p`.
 */
export default function Boxes() {
  return (
    <>
      <Row name="Headings and a paragraph">
        <div>
          <Box variant="h1" as="h3">
            Warehouse 4
          </Box>
          <Box variant="h2" as="h3">
            File shares
          </Box>
          <Box variant="h3">Physical interfaces</Box>
          <Box variant="h4">Port 1</Box>
          <Box variant="h5">Addresses</Box>
          <Box>The device takes new addresses at once. Who is connected now has to connect again.</Box>
        </div>
      </Row>
      <Row name="Runs of text">
        <Box variant="b">Bold</Box>
        <Box variant="strong">Important</Box>
        <Box variant="small">3 s ago</Box>
        <Box variant="a" href="#services">
          Services
        </Box>
        <Box variant="code">10.0.4.17</Box>
        <Box variant="inline-code">10.0.4.17</Box>
        <Box variant="samp">Link is up</Box>
        <Box variant="pre">{'port 1  up\nport 2  down'}</Box>
        <Box variant="gen-ai-label">Written by a machine</Box>
      </Row>
      <Row name="A key and its value">
        <div>
          <Box variant="key-label">Devices</Box>
          <Box variant="value-large">12</Box>
        </div>
      </Row>
      <Row name="Colours">
        {colors.map((color) => (
          <Box key={color} color={color}>
            {color}
          </Box>
        ))}
      </Row>
      <Row name="Sizes">
        {sizes.map((size) => (
          <Box key={size} fontSize={size}>
            {size}
          </Box>
        ))}
      </Row>
      <Row name="Weights">
        {weights.map((weight) => (
          <Box key={weight} fontWeight={weight}>
            {weight}
          </Box>
        ))}
      </Row>
      <Row name="Padding">
        {spaces.map((size) => (
          <Box key={size} as="div" padding={size} style={{ outline: '1px solid' }}>
            {size}
          </Box>
        ))}
      </Row>
      <Row name="Left, centre, right">
        <Box as="div" style={{ inlineSize: 400 }}>
          <Box>Port 1</Box>
          <Box textAlign="center">Port 2</Box>
          <Box textAlign="right">Port 3</Box>
          <Box float="left">Port 4</Box>
          <Box float="right">Port 5</Box>
        </Box>
      </Row>
    </>
  );
}
