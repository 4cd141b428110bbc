uniform sampler2D picture;

// Between two samples, as a share of the picture.
uniform vec2 gap;

in vec2 place;
out vec4 pixel;

// Along one direction; the second round does the other.
void main()
{
    pixel = texture(picture, place) * 0.2
        + (texture(picture, place + gap) + texture(picture, place - gap)) * 0.17
        + (texture(picture, place + gap * 2) + texture(picture, place - gap * 2)) * 0.12
        + (texture(picture, place + gap * 3) + texture(picture, place - gap * 3)) * 0.07
        + (texture(picture, place + gap * 4) + texture(picture, place - gap * 4)) * 0.04;
}
