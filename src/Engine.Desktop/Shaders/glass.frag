uniform sampler2D shadowMap;
uniform float shadowSize;

// Areas of the frame in which objects are cut open: the centre, and half the width and height, in pixels.
uniform vec4 firstOpening;
uniform vec4 secondOpening;

in vec4 shaded;
in vec3 sunlit;
in vec3 shadowPosition;
flat in float isCutOpen;
out vec4 pixel;

// 1 in the middle of an opening, 0 outside.
float open(vec4 opening)
{
    return 1 - smoothstep(0.55, 1, length((gl_FragCoord.xy - opening.xy) / opening.zw));
}

void main()
{
    float solid = isCutOpen * (1 - max(open(firstOpening), open(secondOpening)));
    pixel = vec4(shaded.rgb + sunlit * sunshine(shadowMap, shadowSize, shadowPosition), mix(shaded.a, 1, solid));
}
