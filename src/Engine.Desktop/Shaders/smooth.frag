uniform sampler2D picture;

out vec4 pixel;

// Grass and paths have the same green and differ only in red. On a transparent background, edges are differences in alpha.
float brightness(vec4 color)
{
#ifdef CLEAR_GROUND
    return color.g + color.a;
#else
    return color.g * 0.6 + color.r * 0.6;
#endif
}

// Anti-aliasing: finds edges by differences in brightness and blends the pixels along them. Surfaces stay unchanged.
void main()
{
    ivec2 spot = ivec2(gl_FragCoord.xy);
    ivec2 last = textureSize(picture, 0) - 1;
    vec4 here = texelFetch(picture, spot, 0);
    vec4 north = texelFetch(picture, ivec2(spot.x, min(spot.y + 1, last.y)), 0);
    vec4 south = texelFetch(picture, ivec2(spot.x, max(spot.y - 1, 0)), 0);
    vec4 east = texelFetch(picture, ivec2(min(spot.x + 1, last.x), spot.y), 0);
    vec4 west = texelFetch(picture, ivec2(max(spot.x - 1, 0), spot.y), 0);
    vec4 around = vec4(brightness(north), brightness(south), brightness(east), brightness(west));
    vec2 steps = abs(vec2(around.z - around.w, around.x - around.y));
    // Triangles that are seen nearly edge-on leave single dark pixels, whose neighbours don't differ from each other.
    float speck = min(min(around.z, around.w), min(around.x, around.y)) - brightness(here);
    float strength = clamp(max(max(steps.x, steps.y), speck) * 3.6 - 0.15, 0, 0.6);
    // Blends mostly with the neighbours along the edge, and a little with all four.
    float upright = steps.x / (steps.x + steps.y + 0.001) * 0.325 + 0.0875;
    pixel = here * (1 - strength) + (north + south) * (strength * upright)
        + (east + west) * (strength * (0.5 - upright));
    // The window is filled from top to bottom.
    pixel.r += readAhead(picture, spot, -4);
#ifndef CLEAR_GROUND
    pixel.a = 1;
#endif
}
