// Attributes of a vertex and of its instance, in the layout of MeshBuffers and MeshInstance.
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 worldX;
layout(location = 4) in vec4 worldY;
layout(location = 5) in vec4 worldZ;
layout(location = 6) in vec4 tint;
layout(location = 7) in vec4 glow;
layout(location = 8) in vec4 traits;

vec3 positionWithoutWind()
{
    vec4 local = vec4(position, 1);
    return vec3(dot(local, worldX), dot(local, worldY), dot(local, worldZ));
}

// Approximates four sines by parabolas. Real sines would noticeably slow down software renderers.
vec4 wave(vec4 angle)
{
    vec4 part = fract(angle / 6.2832) * 2 - 1;
    return -4 * part * (1 - abs(part));
}

vec3 positionInWorld()
{
    vec3 world = positionWithoutWind();
    // Wind: the displacement grows with the height above the origin, and the phase depends on the position, so that
    // neighbours sway one after the other.
    float bend = traits.x * position.y * position.y * 0.02;
    float phase = time * 1.7 + worldX.w * 0.45 + worldZ.w * 0.3;
    vec4 gusts = wave(vec4(phase, phase * 2.3, phase * 0.8 + 1.5708, 0));
    world.xz += bend * vec2(gusts.x + 0.4 * gusts.y, 0.6 * gusts.z);
    return world;
}

vec3 directionInWorld(vec3 direction)
{
    return normalize(vec3(dot(direction, worldX.xyz), dot(direction, worldY.xyz), dot(direction, worldZ.xyz)));
}
