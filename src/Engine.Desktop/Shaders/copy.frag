uniform sampler2D picture;

in vec2 textureCoordinates;
out vec4 pixel;

void main()
{
    pixel = texture(picture, textureCoordinates);
}
