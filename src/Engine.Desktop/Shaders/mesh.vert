uniform vec3 toSun;
uniform vec3 sunLight;
uniform vec3 skyLight;
uniform vec3 groundLight;
uniform vec3 haze;
uniform vec3 lamps;
uniform vec3 toBacklight;
uniform vec3 toLamplight;
uniform mat4 sunView;
uniform float shadowPixel;

#if defined(FOR_SMALL) || defined(FOR_GLASS)
#define SHADOW_FROM_STANDING
#endif
#ifdef FOR_GLASS
flat out float isCutOpen;
#endif
#if defined(FOR_PEOPLE) || defined(FOR_SMALL)
#define SHADOW_AT_VERTICES
#endif

#if defined(SHADOW_AT_VERTICES) || defined(SHADOW_ON_COVERS)
uniform sampler2D shadowMap;
uniform float shadowSize;

out vec4 shaded;
#elif defined(SHADOW_ON_GROUND)
// Colours without and from sunlight. Their fourth components are the position in the light map: with fewer outputs,
// triangles are drawn faster.
out vec4 shadedAndX;
out vec4 sunlitAndY;
#else
out vec4 shaded;
out vec3 sunlit;
out vec3 shadowPosition;
#endif

#ifdef SHADOW_ON_COVERS
uniform sampler2D lightMap;
#endif

// Soft shadows of drifting clouds.
float clouds(vec2 worldXZ)
{
    vec2 drift = worldXZ * vec2(0.075, 0.10) + time * vec2(0.11, 0.05);
    vec2 bend = wave(vec4(drift.y * 0.8, drift.x * 0.6 + 2, 0, 0)).xy;
    vec2 shape = wave(vec4(drift + vec2(1.3, 1.1) * bend, 0, 0)).xy;
    return smoothstep(0.5, 1.7, shape.x + shape.y);
}

void main()
{
    vec3 world = positionInWorld();
    vec3 facing = directionInWorld(normal);
    gl_Position = vec4(world, 1) * viewProjection;

#ifdef FOR_GLASS
    isCutOpen = traits.w;
#endif

    vec3 surface = color.rgb * tint.rgb;
    float toLight = dot(facing, toSun);
    // Surfaces that face slightly away from the sun still get some light. In the light of a normal day, level ground gets
    // nearly all of it and roughly shows the colours of its vertices.
    float sun = clamp(toLight * 0.9 + 0.34, 0, 1) * (1 - 0.16 * clouds(world.xz));
    vec3 bright = surface * sunLight * (0.95 + 0.07 * toLight);
    vec3 dark = surface * mix(groundLight, skyLight, facing.y * 0.5 + 0.5) + haze;
    dark = mix(dark, surface, traits.y);
    bright = mix(bright, surface, traits.y);

    // Fog and glow are applied to both parts, so that the fragment shader only needs to add them.
    float fog = fogAt(gl_Position.w);
    // Fraction of the surface's own light that is visible through fog and glow.
    float surfaceFraction = (1 - fog) * (1 - glow.a);
    // Vertices with an alpha below 1 are lit by lamps, even in sunlight.
    vec3 withLamps = dark + surface * lamps * (1 - color.a);
    vec4 inShade = vec4(withLamps * surfaceFraction + glow.rgb * glow.a * (1 - fog) + fogColor * fog, tint.a);
    vec3 bySun = (bright - dark) * sun * surfaceFraction;

    // Position in the light map, in which the ground is flattened.
    vec2 ground = (vec4(world.x, 0, world.z, 1) * sunView).xy * 0.5 + 0.5;
#ifdef SHADOW_ON_GROUND
    shadedAndX = vec4(inShade.rgb, ground.x);
    sunlitAndY = vec4(bySun, ground.y);
#else
    // The shadow is looked up slightly outside the surface, so that it doesn't shadow itself, and slightly towards the sun:
    // shadow casters are simplified meshes, which protrude from the visible ones in some places. Both offsets are larger on
    // surfaces that the sun hits at a flat angle. There, narrow shadows of eaves and lawns would show single pixels of the
    // shadow map.
#ifdef SHADOW_FROM_STANDING
    // The shadow map of static objects shows trees without wind. Swaying ones would shadow themselves.
    vec3 surfacePosition = positionWithoutWind();
#else
    vec3 surfacePosition = world;
#endif
    float slant = 1 - toLight * max(toLight, 0);
    vec3 outside = surfacePosition + facing * shadowPixel * (1.2 + 6 * slant) + toSun * (0.12 + 0.2 * slant);
    vec3 mapPosition = (vec4(outside, 1) * sunView).xyz * 0.5 + 0.5;
    // Outside the shadow map, far from the camera, everything is in sunlight.
    if (any(greaterThan(abs(mapPosition.xy - 0.5), vec2(0.5))))
        mapPosition.z = 0;

#if defined(SHADOW_AT_VERTICES) || defined(SHADOW_ON_COVERS)
    float sunFraction = sunshine(shadowMap, shadowSize, mapPosition);
#ifdef SHADOW_ON_COVERS
    // The ground below may be inside a rock, so its light map only tells where moving objects cast shadows: static ones
    // never darken it completely.
    sunFraction *= sign(texelFetch(lightMap, ivec2(clamp(ground, 0, 0.9999) * shadowSize), 0).r);
#endif
    shaded = vec4(inShade.rgb + bySun * sunFraction, inShade.a);
#ifdef SHADOW_ON_COVERS
    shaded.a -= (bySun.r + bySun.g) * 0.5 * sunFraction;
#endif
#ifdef FOR_PEOPLE
    // Additional light from above on heads and shoulders, so that characters stand out in a crowd, even in the shade.
    shaded.rgb += skyLight * (0.2 * surfaceFraction * smoothstep(0.4, 1, facing.y));
    // Rim light from behind: a bright line along the head, the shoulders and one side.
    shaded.rgb += sunLight * (traits.z * surfaceFraction * smoothstep(0.35, 0.95, dot(facing, toBacklight)));
    // In the dark, characters are always lit by lamps from the front, so that their faces stand out from the night.
    shaded.rgb += surface * lamps * (0.5 * surfaceFraction * smoothstep(-0.3, 1, dot(facing, toLamplight)));
#endif
#else
    shaded = inShade;
    sunlit = bySun;
    shadowPosition = mapPosition;
#endif
#endif
}
