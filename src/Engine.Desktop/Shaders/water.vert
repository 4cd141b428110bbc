layout(location = 0) in vec3 corner;

// Centre (X and Z), height and half the width, in world units.
uniform vec4 surface;

out vec2 worldXZ;
out float distance;

void main()
{
    vec3 world = vec3(surface.xy + corner.xy * surface.w, surface.z).xzy;
    gl_Position = vec4(world, 1) * viewProjection;
    worldXZ = world.xz;
    distance = gl_Position.w;
}
