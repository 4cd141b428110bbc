out vec4 shaded;

void main()
{
    gl_Position = vec4(placeInWorld(), 1) * viewProjection;
    shaded = tint;
}
