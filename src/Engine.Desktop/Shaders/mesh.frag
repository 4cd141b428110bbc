uniform sampler2D shadowMap;
uniform float shadowSize;

in vec4 shaded;
in vec3 sunlit;
in vec3 shadowPosition;
out vec4 pixel;

// Fraction of the sunlight that arrives: 4 x 4 samples, weighted so that shadow edges move smoothly from pixel to pixel.
float softSunshine()
{
    vec2 spot = shadowPosition.xy * shadowSize;
    vec2 corner = floor(spot - 0.5);
    vec2 part = spot - 0.5 - corner;
    vec2 at = (corner + vec2(0)) / shadowSize;
    float step = 2 / shadowSize;
    vec4 depth = vec4(shadowPosition.z);
    // Each gather returns (left top, right top, right bottom, left bottom) of a 2 x 2 block.
    vec4 a = vec4(greaterThanEqual(textureGather(shadowMap, at), depth));
    vec4 b = vec4(greaterThanEqual(textureGather(shadowMap, at + vec2(step, 0)), depth));
    vec4 c = vec4(greaterThanEqual(textureGather(shadowMap, at + vec2(0, step)), depth));
    vec4 d = vec4(greaterThanEqual(textureGather(shadowMap, at + vec2(step)), depth));
    vec4 across = vec4(1 - part.x, 1, 1, part.x);
    vec4 up = vec4(1 - part.y, 1, 1, part.y);
    vec4 rows = vec4(
        dot(across, vec4(a.w, a.z, b.w, b.z)), dot(across, vec4(a.x, a.y, b.x, b.y)),
        dot(across, vec4(c.w, c.z, d.w, d.z)), dot(across, vec4(c.x, c.y, d.x, d.y)));
    return dot(up, rows) / 9;
}

void main()
{
    pixel = vec4(shaded.rgb + sunlit * softSunshine(), shaded.a);
}
