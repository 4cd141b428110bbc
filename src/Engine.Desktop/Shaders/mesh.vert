layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 worldX;
layout(location = 4) in vec4 worldY;
layout(location = 5) in vec4 worldZ;
layout(location = 6) in vec4 tint;
layout(location = 7) in vec4 glow;
layout(location = 8) in vec4 traits;

uniform mat4 viewProjection;
uniform vec3 toSun;
uniform vec3 sunLight;
uniform vec3 skyLight;
uniform vec3 groundLight;

out vec4 litColor;

void main()
{
    vec4 local = vec4(position, 1);
    vec3 world = vec3(dot(local, worldX), dot(local, worldY), dot(local, worldZ));
    vec3 up = normalize(vec3(dot(normal, worldX.xyz), dot(normal, worldY.xyz), dot(normal, worldZ.xyz)));
    gl_Position = vec4(world, 1) * viewProjection;

    vec3 ambient = mix(groundLight, skyLight, up.y * 0.5 + 0.5);
    float sun = max(dot(up, toSun) + 0.35, 0) / 1.35;
    vec3 surface = color.rgb * tint.rgb;
    surface = mix(surface, vec3(dot(surface, vec3(0.3, 0.59, 0.11))), traits.x);
    vec3 light = mix(ambient + sunLight * sun, vec3(1), traits.z);
    litColor = vec4(mix(surface * light, glow.rgb, glow.a), color.a * tint.a);
}
