uniform sampler2D sheet;

out vec4 pixel;

// Softens the rims of shadows outwards only: what moves is drawn over them and must find them dark up to their edge.
void main()
{
    ivec2 spot = clamp(ivec2(gl_FragCoord.xy), ivec2(1), textureSize(sheet, 0) - 2);
    float sum = 0.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
            sum += texelFetch(sheet, spot + ivec2(x, y), 0).r;
    // Only moving things leave nothing, which tells them from standing ones.
    pixel = vec4(max(texelFetch(sheet, spot, 0).r * (sum / 6 - 0.5), 1 / 255.0));
}
