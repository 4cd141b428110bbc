#ifdef ON_GROUND
uniform sampler2D heights;
uniform float heightRange;
#endif

void main()
{
    vec3 world = positionInWorld();
#ifdef ON_GROUND
    // The ground is flattened in the light map, so objects on a hill are lowered by its height.
    vec2 foot = (vec4(worldX.w, 0, worldZ.w, 1) * viewProjection).xy * 0.5 + 0.5;
    world.y -= max(0.5 - texture(heights, foot).r, 0) * heightRange;
#endif
    gl_Position = vec4(world, 1) * viewProjection;
}
