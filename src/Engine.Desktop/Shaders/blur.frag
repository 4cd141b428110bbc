uniform sampler2D picture;
// Size of the area that is averaged for a pixel, as a fraction of the picture, and the number of samples in each direction.
uniform vec2 areaSize;
uniform float sampleCount;

in vec2 textureCoordinates;
out vec4 pixel;

void main()
{
    vec3 sum = vec3(0);
    for (float y = 0.5; y < sampleCount; y++)
        for (float x = 0.5; x < sampleCount; x++)
            sum += texture(picture, textureCoordinates + areaSize * (vec2(x, y) / sampleCount - 0.5)).rgb;
    pixel = vec4(sum / (sampleCount * sampleCount), 1);
}
