layout(location = 0) in vec3 corner;

out vec2 textureCoordinates;

void main()
{
    gl_Position = vec4(corner.xy, 0, 1);
    textureCoordinates = corner.xy * 0.5 + 0.5;
}
