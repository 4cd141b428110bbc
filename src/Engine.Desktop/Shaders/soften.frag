uniform sampler2D source;

out vec4 pixel;

// Softens the shadows of static objects, but only outwards: moving shadows are drawn over them, and a brighter edge would
// show between the two.
void main()
{
    ivec2 spot = clamp(ivec2(gl_FragCoord.xy), ivec2(1), textureSize(source, 0) - 2);
    float sum = 0.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
            sum += texelFetch(source, spot + ivec2(x, y), 0).r;
    // At least 1, as 0 marks the shadows of moving objects.
    pixel = vec4(max(texelFetch(source, spot, 0).r * (sum / 6 - 0.5), 1 / 255.0));
}
