uniform sampler2D shadowMap;
uniform float shadowSize;

in vec3 shadowPosition;
out vec4 pixel;

void main()
{
    pixel = vec4(sunshine(shadowMap, shadowSize, shadowPosition));
}
