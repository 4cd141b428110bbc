uniform sampler2D picture;
// What is averaged for a pixel, as a part of the picture, and with how many readings a side.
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
