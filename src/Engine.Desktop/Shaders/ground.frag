uniform sampler2D sheet;

in vec4 shadedAndX;
in vec4 sunlitAndY;
out vec4 pixel;

void main()
{
    float sun = texture(sheet, vec2(shadedAndX.w, sunlitAndY.w)).r;
    vec3 bySun = sunlitAndY.rgb * sun;
    // For kept.frag: what a shadow may still take away.
    pixel = vec4(shadedAndX.rgb + bySun, 1 - (bySun.r + bySun.g) * 0.5);
}
