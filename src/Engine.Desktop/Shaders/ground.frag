uniform sampler2D lightMap;

in vec4 shadedAndX;
in vec4 sunlitAndY;
out vec4 pixel;

void main()
{
    float sun = texture(lightMap, vec2(shadedAndX.w, sunlitAndY.w)).r;
    vec3 bySun = sunlitAndY.rgb * sun;
    // Alpha is 1 minus the average sunlight in red and green. cached.frag needs it to add shadows later.
    pixel = vec4(shadedAndX.rgb + bySun, 1 - (bySun.r + bySun.g) * 0.5);
}
