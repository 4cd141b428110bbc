uniform vec2 outlineWidth;

out vec4 lineColor;

void main()
{
    gl_Position = vec4(placeInWorld(), 1) * viewProjection;
    vec2 outward = (vec4(turnIntoWorld(normal), 0) * viewProjection).xy;
    gl_Position.xy += normalize(outward + 1e-5) * outlineWidth * gl_Position.w;
    lineColor = tint;
}
