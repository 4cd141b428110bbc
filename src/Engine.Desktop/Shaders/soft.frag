in vec2 place;
in vec3 traits;
in vec4 tint;
out vec4 pixel;

void main()
{
    vec2 roots = sqrt(abs(place));
    float middle = 1 - mix(length(place), (roots.x + roots.y) * (roots.x + roots.y), traits.z);
    float cover = tint.a * smoothstep(0, max(traits.x, fwidth(middle) * 1.5), middle);
    pixel = vec4(tint.rgb * cover, cover * (1 - traits.y));
}
