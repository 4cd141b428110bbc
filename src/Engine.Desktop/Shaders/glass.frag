uniform sampler2D shadowMap;
uniform float shadowSize;
uniform vec4 first;
uniform vec4 second;

in vec4 shaded;
in vec3 sunlit;
in vec3 shadowPlace;
flat in float isCutOpen;
out vec4 pixel;

// 1 in the middle of an opening, 0 outside.
float open(vec4 place)
{
    return 1 - smoothstep(0.55, 1, length((gl_FragCoord.xy - place.xy) / place.zw));
}

void main()
{
    float solid = isCutOpen * (1 - max(open(first), open(second)));
    pixel = vec4(shaded.rgb + sunlit * sunshine(shadowMap, shadowSize, shadowPlace), mix(shaded.a, 1, solid));
}
