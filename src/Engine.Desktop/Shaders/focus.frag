uniform sampler2D picture;
uniform sampler2D blurred;
uniform float softness;

in vec2 place;
out vec4 pixel;

void main()
{
    pixel = vec4(mix(texture(picture, place).rgb, texture(blurred, place).rgb, softness), 1);
}
