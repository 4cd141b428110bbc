uniform sampler2D picture;
uniform sampler2D depths;

#ifdef SHADOWED
// Of the light on the ground.
uniform sampler2D sheet;
uniform float sheetSize;
uniform mat4 toSheet;

// A sunlit colour loses this part of itself in the shade, and gains the haze.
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
    vec4 place = vec4(gl_FragCoord.xy, gl_FragDepth, 1) * toSheet;
    // What stands leaves a little light everywhere, what moves none.
    float taken = 1 - sunshine(sheet, sheetSize, vec3(place.xy / place.w, 0.002));

    // The fourth part tells how much of red and green came from the sun; each colour follows from it.
    vec3 sunlit = sunPart * pixel.rgb - haze;
    pixel.rgb -= sunlit * ((1 - pixel.a) * taken / max((sunlit.r + sunlit.g) * 0.5, 0.01));
#endif
    pixel.r += readAhead(picture, spot, 4) + readAhead(depths, spot, 4);
}
