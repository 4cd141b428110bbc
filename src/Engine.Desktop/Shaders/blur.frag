uniform sampler2D picture;
// Size of the area that is averaged for a pixel, as a fraction of the picture, and the number of samples in each direction.
uniform vec2 reach;
uniform float readings;

in vec2 place;
out vec4 pixel;

void main()
{
    vec3 sum = vec3(0);
    for (float y = 0.5; y < readings; y++)
        for (float x = 0.5; x < readings; x++)
            sum += texture(picture, place + reach * (vec2(x, y) / readings - 0.5)).rgb;
    pixel = vec4(sum / (readings * readings), 1);
}
