uniform sampler2D shore;
uniform vec4 shoreArea;
uniform sampler2D ripples;
uniform vec3 shallow;
uniform vec3 deep;
uniform vec3 foam;

in vec2 worldXZ;
in float distance;
out vec4 pixel;

void main()
{
    float toShore = min(-texture(shore, (worldXZ - shoreArea.xy) * shoreArea.zw).r, 20);
    float sharp = fwidth(toShore);
    vec4 slow = texture(ripples, worldXZ * 0.045 + time * vec2(0.006, 0.004));
    vec4 quick = texture(ripples, worldXZ * 0.083 - time * vec2(0.009, 0.011));
    float swell = slow.r + quick.r - 1;

    float depth = smoothstep(0.3, 7.0, toShore + swell * 2.2);
    vec3 color = mix(shallow, deep, depth);
    color *= 1 + swell * 0.10;

    // Glints where the bright lines of both ripple textures cross.
    float crossing = slow.g * 0.6 + quick.g * 0.7;
    float glints = smoothstep(0.55, 1.0, crossing) * (1 - 0.85 * smoothstep(26, 60, distance));
    // A few of them reflect the sun directly.
    color = mix(color, foam, glints * mix(0.30, 0.16, depth) + 0.7 * smoothstep(1.02, 1.2, crossing));

    // The edge of the water washes up and down the beach. Thinner lines of foam follow it and dissolve on their way out.
    float wash = 0.24 + 0.09 * sin(time * 1.1 + worldXZ.x * 0.35 + worldXZ.y * 0.22) + swell * 0.35;
    float rim = 1 - smoothstep(wash - sharp, wash + sharp, toShore);
    float phase = toShore * 0.62 + time * 0.16 + swell * 0.55;
    float line = smoothstep(0.80, 0.90, fract(phase)) * (1 - smoothstep(0.96, 1.0, fract(phase)));
    float lines = line * (1 - smoothstep(1.2, 3.4, toShore)) * smoothstep(0.35, 0.6, quick.r + 0.1);
    float white = max(rim, lines * 0.75);
    color = mix(color, foam, white);

    float opacity = max(mix(0.66, 1.0, smoothstep(0.2, 3.0, toShore)), white * 0.95);
    pixel = vec4(mix(color, fogColor, fogAt(distance)), opacity);
}
