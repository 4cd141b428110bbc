in vec2 across;
in vec3 rim;
in vec4 tint;
out vec4 pixel;

void main()
{
    float softness = rim.x;
    float shine = rim.y;
    float star = rim.z;

    // 1 in the centre of the shape, 0 on its border.
    vec2 roots = sqrt(abs(across));
    float depth = 1 - mix(length(across), (roots.x + roots.y) * (roots.x + roots.y), star);
    float cover = tint.a * smoothstep(0, max(softness, fwidth(depth) * 1.5), depth);
    pixel = vec4(tint.rgb * cover, cover * (1 - shine));
}
