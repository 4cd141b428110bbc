layout(location = 0) in vec3 corner;

void main()
{
    gl_Position = vec4(corner.xy, 0, 1);
}
