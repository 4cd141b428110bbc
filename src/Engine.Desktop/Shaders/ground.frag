uniform sampler2D sheet;

in vec4 shadedAndX;
in vec4 sunlitAndY;
out vec4 pixel;

void main()
{
    float sun = texture(sheet, vec2(shadedAndX.w, sunlitAndY.w)).r;
    pixel = vec4(shadedAndX.rgb + sunlitAndY.rgb * sun, 1);
}
