uniform sampler2D picture;
uniform sampler2D depths;

#ifdef SHADOWED
// The light on the ground: of what stands alone, and of what moves as well.
uniform sampler2D standing;
uniform sampler2D sheet;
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
    vec3 share = vec3(gl_FragCoord.xy / textureSize(picture, 0), gl_FragDepth);
    vec4 place = vec4(share * 2 - 1, 1) * toSheet;
    place.xy /= place.w;
    float taken = 1 - texture(sheet, place.xy).r / texture(standing, place.xy).r;

    // The fourth part tells how much of red and green came from the sun; each colour follows from it.
    vec3 sunlit = sunPart * pixel.rgb - haze;
    pixel.rgb -= sunlit * ((1 - pixel.a) * taken / max((sunlit.r + sunlit.g) * 0.5, 0.01));
#endif
}
