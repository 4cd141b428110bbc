uniform vec3 skyTop;

in float height;
out vec4 pixel;

void main()
{
    pixel = vec4(mix(fogColor, skyTop, smoothstep(0, 0.45, height)), 1);
}
