uniform sampler2D picture;

out vec4 pixel;

// Finds steps in brightness and mixes the pixels along them, which takes the teeth out of edges and leaves surfaces
// alone. Green stands in for brightness.
void main()
{
    ivec2 spot = ivec2(gl_FragCoord.xy);
    ivec2 last = textureSize(picture, 0) - 1;
    vec3 here = texelFetch(picture, spot, 0).rgb;
    vec3 north = texelFetch(picture, ivec2(spot.x, min(spot.y + 1, last.y)), 0).rgb;
    vec3 south = texelFetch(picture, ivec2(spot.x, max(spot.y - 1, 0)), 0).rgb;
    vec3 east = texelFetch(picture, ivec2(min(spot.x + 1, last.x), spot.y), 0).rgb;
    vec3 west = texelFetch(picture, ivec2(max(spot.x - 1, 0), spot.y), 0).rgb;
    vec2 steps = abs(vec2(east.g - west.g, north.g - south.g));
    // Faces seen nearly on edge leave single dark pixels, which are no step.
    float speck = min(min(east.g, west.g), min(north.g, south.g)) - here.g;
    float strength = clamp(max(max(steps.x, steps.y), speck) * 3.6 - 0.15, 0, 0.6);
    // Most comes from those along the edge, a little from all four.
    float upright = steps.x / (steps.x + steps.y + 0.001) * 0.325 + 0.0875;
    pixel = vec4(here * (1 - strength) + (north + south) * (strength * upright)
        + (east + west) * (strength * (0.5 - upright)), 1);
}
