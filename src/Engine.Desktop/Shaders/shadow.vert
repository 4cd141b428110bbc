void main()
{
    gl_Position = vec4(placeInWorld(), 1) * viewProjection;
}
