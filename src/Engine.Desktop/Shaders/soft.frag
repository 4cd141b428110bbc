in vec2 place;
in vec2 traits;
in vec4 tint;
out vec4 pixel;

void main()
{
    float middle = 1 - length(place);
    float cover = tint.a * smoothstep(0, max(traits.x, fwidth(middle) * 1.5), middle);
    pixel = vec4(tint.rgb * cover, cover * (1 - traits.y));
}
