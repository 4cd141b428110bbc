uniform vec2 outlineWidth;

out vec4 lineColor;

// In world units: the distance from which outlines get thinner, and how far they lie behind the character's surface.
const float NEAR = 12, DEPTH = 0.5;

void main()
{
    vec3 world = positionInWorld();
    gl_Position = vec4(world, 1) * viewProjection;
    vec2 outward = (vec4(directionInWorld(normal), 0) * viewProjection).xy;
    // In the distance, outlines get thinner like the characters.
    gl_Position.xy += normalize(outward + 1e-5) * outlineWidth * min(gl_Position.w, NEAR);
    // Behind the whole character, so that no line appears between an arm and the chest.
    vec4 behind = vec4(world + viewProjection[3].xyz * DEPTH, 1) * viewProjection;
    gl_Position.z = behind.z / behind.w * gl_Position.w;
    lineColor = tint;
}
