uniform sampler2D picture;
uniform float opacity;

in vec2 textureCoordinates;
out vec4 pixel;

void main()
{
    pixel = vec4(texture(picture, textureCoordinates).rgb, opacity);
}
