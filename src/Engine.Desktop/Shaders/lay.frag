uniform sampler2D picture;
uniform float strength;

in vec2 place;
out vec4 pixel;

void main()
{
    pixel = vec4(texture(picture, place).rgb, strength);
}
