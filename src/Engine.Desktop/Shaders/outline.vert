uniform vec2 outlineWidth;

out vec4 lineColor;

// Units.
const float NEAR = 12, DEPTH = 0.5;

void main()
{
    vec3 world = placeInWorld();
    gl_Position = vec4(world, 1) * viewProjection;
    vec2 outward = (vec4(turnIntoWorld(normal), 0) * viewProjection).xy;
    // Far off it is thinner, like what it surrounds.
    gl_Position.xy += normalize(outward + 1e-5) * outlineWidth * min(gl_Position.w, NEAR);
    // It lies behind the whole figure, and not between an arm and the chest.
    vec4 behind = vec4(world + viewProjection[3].xyz * DEPTH, 1) * viewProjection;
    gl_Position.z = behind.z / behind.w * gl_Position.w;
    lineColor = tint;
}
