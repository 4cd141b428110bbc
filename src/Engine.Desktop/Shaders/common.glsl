#version 330 core
#extension GL_ARB_texture_gather : enable
// Matrices are in row-vector form, as in the rest of the engine: write vector * matrix.

uniform float time;
uniform mat4 viewProjection;
uniform vec3 fogColor;
uniform vec2 fogRange;

float fogAt(float distance)
{
    return clamp((distance - fogRange.x) / (fogRange.y - fogRange.x), 0, 1);
}
