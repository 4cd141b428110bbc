out vec4 pixel;

// Where there is a sheet besides the depths, it loses the light here.
void main()
{
    pixel = vec4(0);
}
