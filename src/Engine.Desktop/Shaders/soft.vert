layout(location = 0) in vec3 position;
layout(location = 1) in vec2 across;
layout(location = 2) in vec3 rim;
layout(location = 3) in vec4 color;

out vec2 place;
out vec3 traits;
out vec4 tint;

void main()
{
    gl_Position = vec4(position, 1) * viewProjection;
    place = across;
    traits = rim;
    tint = vec4(mix(color.rgb, fogColor, fogAt(gl_Position.w) * (1 - rim.y)), color.a);
}
