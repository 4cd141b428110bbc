// See UiVertex for the meaning of these values.
in vec2 coordinates;
flat in vec4 shape;
in vec4 tint;
flat in vec4 traits;

uniform sampler2D picture;
uniform sampler2D atlas;
// Width of the atlas in pixels, and the number of pixels between the smallest and the largest distance that it stores.
uniform vec2 atlasSize;

out vec4 pixel;

float lengthOfPixel(vec2 at)
{
    return 0.7071 * sqrt(dot(dFdx(at), dFdx(at)) + dot(dFdy(at), dFdy(at)));
}

float distanceToBox(vec2 at, vec2 halfSize)
{
    vec2 corner = abs(at) - halfSize + shape.z;
    return length(max(corner, 0)) + min(max(corner.x, corner.y), 0) - shape.z;
}

float boxCover()
{
    float distance = distanceToBox(coordinates, shape.xy);
    float halfStripHeight = traits.w * 127.5;
    if (halfStripHeight > 0)
    {
        // Only the lower part is drawn, up to the box that stands on it and one pixel under its smooth edge.
        vec2 up = vec2(0, halfStripHeight);
        distance = max(distance, -distanceToBox(coordinates - up, shape.xy - up) - lengthOfPixel(coordinates));
    }
    if (shape.w > 0)
        distance = abs(distance + shape.w * 0.5) - shape.w * 0.5;
    float softness = traits.z * 255;
    float edge = clamp(0.5 - distance / max(lengthOfPixel(coordinates), softness), 0, 1);
    // Shadows fade in and out slowly.
    return softness > 1.5 ? edge * edge * (3 - 2 * edge) : edge;
}

float glyphCover()
{
    float perPixel = lengthOfPixel(coordinates * atlasSize.x) / atlasSize.y;
    float edge = max(perPixel, traits.z);
    // The atlas stores only short distances, so an outline must have faded out before their limit.
    float middle = max(shape.x, edge * 0.5 + 0.01);
    return clamp((texture(atlas, coordinates).r - middle) / edge + 0.5, 0, 1);
}

#ifdef HAS_MASK
// A mask in pixels: its left, bottom, right and top border, the width of the fade at each of them, and the radius of its
// corners.
uniform vec4 mask;
uniform vec4 maskFade;
uniform float maskRadius;

float maskCover()
{
    vec4 inside = vec4(gl_FragCoord.xy - mask.xy, mask.zw - gl_FragCoord.xy);
    vec4 sides = smoothstep(0, 1, inside / max(maskFade, 0.001));
    vec2 corner = max(maskRadius - min(inside.xy, inside.zw), 0);
    float round = maskRadius > 0 ? clamp(maskRadius + 0.5 - length(corner), 0, 1) : 1;
    return sides.x * sides.y * sides.z * sides.w * round;
}
#endif

void main()
{
    // Colours are premultiplied by alpha, in pictures and in the output.
    int kind = int(traits.x * 255 + 0.5);
    vec4 color = vec4(tint.rgb, 1) * tint.a;
    if (kind == 0)
    {
        vec4 own = texture(picture, coordinates);
        color *= vec4(mix(own.rgb, shape.rgb * own.a, shape.a), own.a);
    }
    else if (kind == 1)
        color *= boxCover();
    else if (kind == 2)
        color *= glyphCover();
#ifdef HAS_MASK
    color *= maskCover();
#endif
    float greyness = traits.y;
    float grey = dot(color.rgb, vec3(0.3, 0.55, 0.15));
    pixel = vec4(mix(color.rgb, vec3(grey), greyness), color.a);
}
