in vec4 tint;
flat in vec4 traits;

out vec4 pixel;

// The part of ui.frag that is needed inside of boxes. Software renderers would execute the rest, too.
void main()
{
    vec3 color = tint.rgb * tint.a;
    pixel = vec4(mix(color, vec3(dot(color, vec3(0.3, 0.55, 0.15))), traits.y), tint.a);
}
