uniform vec3 skyTop;
uniform float skyRise;

in float height;
out vec4 pixel;

void main()
{
    // Brightest at the horizon. Below it, which is only visible in scenes without ground, the colour gets deeper again.
    float depth = max(smoothstep(0, skyRise, height), 0.4 * smoothstep(0, 0.8, -height));
    pixel = vec4(mix(fogColor, skyTop, depth), 1);
}
