uniform vec3 toSun;
uniform vec3 sunLight;
uniform vec3 skyLight;
uniform vec3 groundLight;
uniform vec3 haze;
uniform mat4 sunView;
uniform float shadowPixel;

out vec4 shaded;
out vec3 sunlit;
out vec3 shadowPlace;

// The soft shadows of clouds that drift over the land.
float clouds(vec2 place)
{
    vec2 drift = place * vec2(0.075, 0.10) + time * vec2(0.11, 0.05);
    float shape = sin(drift.x + 1.3 * sin(drift.y * 0.8)) + sin(drift.y + 1.1 * sin(drift.x * 0.6 + 2));
    return smoothstep(0.5, 1.7, shape);
}

void main()
{
    vec3 world = placeInWorld();
    vec3 facing = turnIntoWorld(normal);
    gl_Position = vec4(world, 1) * viewProjection;

    vec3 surface = color.rgb * tint.rgb;
    surface = mix(surface, vec3(dot(surface, vec3(0.3, 0.59, 0.11))), traits.x);
    float toLight = dot(facing, toSun);
    // Some light creeps round the edge. Level ground gets all of it and shows the very colours of its vertices.
    float sun = clamp(toLight * 0.9 + 0.34, 0, 1) * (1 - 0.16 * clouds(world.xz));
    vec3 bright = surface * sunLight * (0.95 + 0.07 * toLight);
    vec3 dark = surface * mix(groundLight, skyLight, facing.y * 0.5 + 0.5) + haze;
    dark = mix(dark, surface, traits.z);
    bright = mix(bright, surface, traits.z);

    // Fog and glow change both parts, so that the picture's every pixel needs just the sum of them.
    float fog = fogAt(gl_Position.w);
    float kept = (1 - fog) * (1 - glow.a);
    shaded = vec4(dark * kept + glow.rgb * glow.a * (1 - fog) + fogColor * fog, color.a * tint.a);
    sunlit = (bright - dark) * sun * kept;

    // Looking up the shadow a little outside the surface keeps it from shadowing itself.
    vec3 outside = world + facing * shadowPixel * (1.2 + 2.2 * (1 - max(toLight, 0)));
    shadowPlace = (vec4(outside, 1) * sunView).xyz * 0.5 + 0.5;
    // Beyond the map, far from the camera, everything lies in the sun.
    if (any(greaterThan(abs(shadowPlace.xy - 0.5), vec2(0.5))))
        shadowPlace.z = 0;
}
