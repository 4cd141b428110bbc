layout(location = 0) in vec3 corner;

out vec2 place;

void main()
{
    gl_Position = vec4(corner.xy, 0, 1);
    place = corner.xy * 0.5 + 0.5;
}
