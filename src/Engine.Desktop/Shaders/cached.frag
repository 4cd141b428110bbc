uniform sampler2D picture;
uniform sampler2D depths;

#ifdef SHADOWED
// Light map of the ground.
uniform sampler2D lightMap;
uniform float lightMapSize;
uniform mat4 toLightMap;

// The fraction of a sunlit colour that disappears in the shadow, and the colour that a shadow adds.
uniform vec3 sunPart;
uniform vec3 haze;
#endif

out vec4 pixel;

void main()
{
    ivec2 spot = ivec2(gl_FragCoord.xy);
    pixel = texelFetch(picture, spot, 0);
    gl_FragDepth = texelFetch(depths, spot, 0).r;
#ifdef SHADOWED
    vec4 mapPosition = vec4(gl_FragCoord.xy, gl_FragDepth, 1) * toLightMap;
    // The threshold is just above 0: only shadows of moving objects are completely black in the light map. Those of static
    // objects are in the picture already.
    float shadow = 1 - sunshine(lightMap, lightMapSize, vec3(mapPosition.xy / mapPosition.w, 0.002));

    // Alpha is 1 minus the average sunlight in red and green (see ground.frag). The sunlight in each colour follows from it.
    vec3 sunlit = sunPart * pixel.rgb - haze;
    pixel.rgb -= sunlit * ((1 - pixel.a) * shadow / max((sunlit.r + sunlit.g) * 0.5, 0.01));
#endif
    pixel.r += readAhead(picture, spot, 4) + readAhead(depths, spot, 4);
}
