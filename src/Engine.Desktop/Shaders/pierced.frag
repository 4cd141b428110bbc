uniform sampler2D shadowMap;
uniform float shadowSize;
uniform vec3 eye;
uniform vec4 holes[32];
uniform float holeCount;

in vec4 shaded;
in vec3 sunlit;
in vec3 shadowPlace;
in vec3 inWorld;
out vec4 pixel;

void main()
{
    // Holes that lie side by side flow into one.
    vec3 toEye = normalize(eye - inWorld);
    float open = 0;
    float before = 0;
    for (int i = 0; i < int(holeCount); i++)
    {
        vec3 apart = inWorld - holes[i].xyz;
        vec3 aside = cross(apart - vec3(0, 0.9, 0), toEye);
        float near = max(0, 1 - dot(aside, aside) / (holes[i].w * holes[i].w));
        open += near * near;
        // What stands beside or behind him stays, and so does the foot of what stands before him.
        before += near * near * smoothstep(0, 0.15, dot(apart.xz, toEye.xz)) * smoothstep(0.1, 0.25, apart.y);
    }

    // At the edges of triangles it may be anything.
    float pixelStep = clamp(fwidth(open), 1e-6, 0.1);
    before = smoothstep(0.3, 0.7, before / max(open, 1e-6));
    float cover = 1 - before * clamp((open - 0.22) / pixelStep + 0.5, 0, 1);
    if (cover < 0.02)
        discard;
    // A light rim tells that this is a look inside and no damage.
    float rim = before * 0.8 * clamp((open - 0.15) / pixelStep + 0.5, 0, 1);
    rim *= clamp((0.22 - open) / pixelStep + 1.5, 0, 1);
    vec3 surface = shaded.rgb + sunlit * sunshine(shadowMap, shadowSize, shadowPlace);
    pixel = vec4(mix(surface, vec3(1, 0.97, 0.88), rim), cover);
}
