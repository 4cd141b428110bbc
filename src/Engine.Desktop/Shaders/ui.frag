in vec2 where;
flat in vec4 form;
in vec4 tint;
flat in vec4 looks;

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
    vec2 corner = abs(at) - halfSize + form.z;
    return length(max(corner, 0)) + min(max(corner.x, corner.y), 0) - form.z;
}

float boxCover()
{
    float distance = distanceToBox(where, form.xy);
    float foot = looks.w * 127.5;
    if (foot > 0)
    {
        // Only the lower part is drawn, up to the box that stands on it and one pixel under its smooth edge.
        vec2 up = vec2(0, foot);
        distance = max(distance, -distanceToBox(where - up, form.xy - up) - lengthOfPixel(where));
    }
    if (form.w > 0)
        distance = abs(distance + form.w * 0.5) - form.w * 0.5;
    float softness = looks.z * 255;
    float edge = clamp(0.5 - distance / max(lengthOfPixel(where), softness), 0, 1);
    // Shadows fade in and out slowly.
    return softness > 1.5 ? edge * edge * (3 - 2 * edge) : edge;
}

float glyphCover()
{
    float perPixel = lengthOfPixel(where * atlasSize.x) / atlasSize.y;
    float edge = max(perPixel, looks.z);
    // The atlas stores only short distances, so an outline must have faded out before their limit.
    float middle = max(form.x, edge * 0.5 + 0.01);
    return clamp((texture(atlas, where).r - middle) / edge + 0.5, 0, 1);
}

#ifdef HAS_RIM
// A mask in pixels: its left, bottom, right and top border, the width of the fade at each of them, and the radius of its
// corners.
uniform vec4 rim;
uniform vec4 rimFade;
uniform float rimRadius;

float rimCover()
{
    vec4 inside = vec4(gl_FragCoord.xy - rim.xy, rim.zw - gl_FragCoord.xy);
    vec4 sides = smoothstep(0, 1, inside / max(rimFade, 0.001));
    vec2 corner = max(rimRadius - min(inside.xy, inside.zw), 0);
    float round = rimRadius > 0 ? clamp(rimRadius + 0.5 - length(corner), 0, 1) : 1;
    return sides.x * sides.y * sides.z * sides.w * round;
}
#endif

void main()
{
    // Colours are premultiplied by alpha, in pictures and in the output.
    int kind = int(looks.x * 255 + 0.5);
    vec4 color = vec4(tint.rgb, 1) * tint.a;
    if (kind == 0)
    {
        vec4 own = texture(picture, where);
        color *= vec4(mix(own.rgb, form.rgb * own.a, form.a), own.a);
    }
    else if (kind == 1)
        color *= boxCover();
    else if (kind == 2)
        color *= glyphCover();
#ifdef HAS_RIM
    color *= rimCover();
#endif
    float grey = dot(color.rgb, vec3(0.3, 0.55, 0.15));
    pixel = vec4(mix(color.rgb, vec3(grey), looks.y), color.a);
}
