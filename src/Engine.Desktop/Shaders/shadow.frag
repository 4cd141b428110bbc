out vec4 pixel;

// Black for the light map, if there is one. Other shadow maps only have depths.
void main()
{
    pixel = vec4(0);
}
