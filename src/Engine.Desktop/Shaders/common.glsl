#version 330 core
#extension GL_ARB_texture_gather : enable
// Matrices are in row-vector form, as in the rest of the engine: write vector * matrix.

uniform float time;
uniform mat4 viewProjection;
uniform vec3 fogColor;
uniform vec2 fogRange;

// How much of the sun arrives, from the four nearest pixels of a map: the cheapest reading with a smooth rim.
float sunshine(sampler2D map, float size, vec3 place)
{
    vec2 part = fract(place.xy * size - 0.5);
    vec4 lit = vec4(greaterThanEqual(textureGather(map, place.xy), vec4(place.z)));
    vec2 column = mix(lit.wx, lit.zy, part.x);
    return mix(column.x, column.y, part.y);
}

float fogAt(float distance)
{
    return clamp((distance - fogRange.x) / (fogRange.y - fogRange.x), 0, 1);
}

// PERF: without a graphics card, each line of memory that a core hasn't read yet keeps it waiting. It works through squares
// of 64 pixels, some rows at a time: this asks for all lines of the rows to come at once. Always returns 0.
float readAhead(sampler2D picture, ivec2 spot, int rows)
{
    ivec2 next = ivec2((spot.x & ~63) + (spot.x & 3) * 16, spot.y + rows);
    return min(texelFetch(picture, clamp(next, ivec2(0), textureSize(picture, 0) - 1), 0).r, 0);
}
