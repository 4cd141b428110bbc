uniform sampler2D shadowMap;
uniform float shadowSize;
uniform vec3 eye;
uniform vec4 holes[32];
uniform float holeCount;
uniform float drawsFaded;

in vec4 shaded;
in vec3 sunlit;
in vec3 shadowPlace;
in vec3 inWorld;
in float opening;
out vec4 pixel;

void main()
{
    // Holes that lie side by side flow into one.
    vec3 toEye = normalize(eye - inWorld);
    float open = 0;
    for (int i = 0; i < int(holeCount); i++)
    {
        vec3 apart = inWorld - holes[i].xyz;
        vec3 aside = cross(apart - vec3(0, 0.9, 0), toEye);
        float near = max(0, 1 - dot(aside, aside) / (holes[i].w * holes[i].w));
        // What stands beside or behind him stays, and so does the foot of what stands before him.
        open += near * near * smoothstep(0, 0.25, dot(apart.xz, toEye.xz)) * smoothstep(0.1, 0.4, apart.y);
    }

    float cover = shaded.a * (1 - opening * smoothstep(0.1, 0.6, open));
    if (cover < 0.01 || (cover < 0.995) != (drawsFaded > 0))
        discard;
    pixel = vec4(shaded.rgb + sunlit * sunshine(shadowMap, shadowSize, shadowPlace), cover);
}
