uniform sampler2D shadowMap;
uniform float shadowSize;

in vec4 shaded;
in vec3 sunlit;
in vec3 shadowPosition;
out vec4 pixel;

void main()
{
    pixel = vec4(shaded.rgb + sunlit * sunshine(shadowMap, shadowSize, shadowPosition), shaded.a);
}
