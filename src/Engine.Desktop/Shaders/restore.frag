uniform sampler2D sheet;

out vec4 pixel;

void main()
{
    pixel = texelFetch(sheet, ivec2(gl_FragCoord.xy), 0);
}
