out vec4 shaded;

void main()
{
    gl_Position = vec4(placeInWorld(), 1) * viewProjection;
    // Some of its own colours and light from above: a flat patch on a roof would be taken for a stain, and with all of
    // them it would seem to stand there.
    float light = 0.8 + 0.35 * turnIntoWorld(normal).y;
    shaded = vec4(mix(color.rgb, tint.rgb, 0.7) * light, tint.a);
}
