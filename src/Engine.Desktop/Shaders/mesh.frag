in vec4 litColor;
out vec4 pixel;

void main()
{
    pixel = litColor;
}
