#version 330 core
#extension GL_ARB_texture_gather : enable
// Matrices are for row vectors, as in the rest of the engine: write vector * matrix.

uniform float time;
uniform mat4 viewProjection;
uniform vec3 fogColor;
uniform vec2 fogRange;

#ifndef GL_ARB_texture_gather
// Graphics cards from before 2010 lack this function.
vec4 textureGather(sampler2D map, vec2 coordinates)
{
    vec2 size = textureSize(map, 0);
    vec2 first = (floor(coordinates * size - 0.5) + 0.5) / size;
    return vec4(textureLodOffset(map, first, 0, ivec2(0, 1)).r, textureLodOffset(map, first, 0, ivec2(1, 1)).r,
        textureLodOffset(map, first, 0, ivec2(1, 0)).r, textureLod(map, first, 0).r);
}
#endif

// Fraction of the sunlight that arrives, from the four nearest pixels of a shadow map. This is the cheapest way to get
// smooth shadow edges.
float sunshine(sampler2D map, float size, vec3 mapPosition)
{
    vec2 part = fract(mapPosition.xy * size - 0.5);
    vec4 lit = vec4(greaterThanEqual(textureGather(map, mapPosition.xy), vec4(mapPosition.z)));
    vec2 column = mix(lit.wx, lit.zy, part.x);
    return mix(column.x, column.y, part.y);
}

float fogAt(float distance)
{
    return clamp((distance - fogRange.x) / (fogRange.y - fogRange.x), 0, 1);
}

// PERF: a prefetch for software renderers, in which a core waits for each cache line that it hasn't read yet. They draw
// squares of 64 pixels, a few rows at a time: this requests all cache lines of the rows that come next. Always returns 0.
float readAhead(sampler2D picture, ivec2 spot, int rows)
{
    ivec2 next = ivec2((spot.x & ~63) + (spot.x & 3) * 16, spot.y + rows);
    return min(texelFetch(picture, clamp(next, ivec2(0), textureSize(picture, 0) - 1), 0).r, 0);
}
