uniform sampler2D picture;

out vec4 pixel;

// Pixels on each side in which the next tooth of an edge is looked for.
const int reach = 6;

vec4 colorAt(ivec2 spot)
{
    return texelFetch(picture, clamp(spot, ivec2(0), textureSize(picture, 0) - 1), 0);
}

// For pictures that are kept: it takes several times as long as smooth.frag, and comes close to multisampling. An edge that isn't quite level has a tooth every few pixels;
// between two of them it really passes from one row of pixels into the next, so they are mixed as far as it has come.
void main()
{
    ivec2 spot = ivec2(gl_FragCoord.xy);
    vec4 here = colorAt(spot);
    vec4 north = colorAt(spot + ivec2(0, 1)) - here, south = colorAt(spot - ivec2(0, 1)) - here;
    vec4 east = colorAt(spot + ivec2(1, 0)) - here, west = colorAt(spot - ivec2(1, 0)) - here;
    vec4 sizes = vec4(dot(north, north), dot(south, south), dot(east, east), dot(west, west));
    pixel = here;
    float largest = max(max(sizes.x, sizes.y), max(sizes.z, sizes.w));
    if (largest > 0.004)
    {
        // Grass and paths may be equally bright: what counts is how far a colour has gone from this one to the other.
        vec4 scale = (sizes.x == largest ? north : sizes.y == largest ? south : sizes.z == largest ? east : west) / largest;
        vec4 sides = vec4(dot(north, scale), dot(south, scale), dot(east, scale), dot(west, scale));
        vec4 corners = vec4(dot(colorAt(spot + ivec2(1, 1)) - here, scale), dot(colorAt(spot + ivec2(1, -1)) - here, scale),
            dot(colorAt(spot + ivec2(-1, 1)) - here, scale), dot(colorAt(spot - ivec2(1, 1)) - here, scale));
        bool isLevel = 2 * abs(sides.x + sides.y) + abs(corners.x + corners.y - 2 * sides.z) + abs(corners.z + corners.w - 2 * sides.w)
            >= 2 * abs(sides.z + sides.w) + abs(corners.x + corners.z - 2 * sides.x) + abs(corners.y + corners.w - 2 * sides.y);
        vec2 pair = isLevel ? sides.xy : sides.zw;
        bool isFirst = abs(pair.x) > abs(pair.y);
        float step = isFirst ? pair.x : pair.y;
        vec4 other = isLevel ? (isFirst ? north : south) : (isFirst ? east : west);
        ivec2 along = isLevel ? ivec2(1, 0) : ivec2(0, 1);
        ivec2 across = along.yx * (isFirst ? 1 : -1);
        // Both rows together keep their colour until one of them changes.
        vec4 both = 2 * here + other;
        vec2 ends = vec2(reach + 1), changes = vec2(0);
        for (int i = reach; i > 0; i--)
        {
            ivec2 back = spot - along * i, on = spot + along * i;
            vec2 change = vec2(dot(colorAt(back) + colorAt(back + across) - both, scale),
                dot(colorAt(on) + colorAt(on + across) - both, scale));
            if (abs(change.x) > 0.5 * abs(step))
            {
                ends.x = i;
                changes.x = change.x;
            }

            if (abs(change.y) > 0.5 * abs(step))
            {
                ends.y = i;
                changes.y = change.y;
            }
        }

        bool isBack = ends.x < ends.y;
        // Only where the other row goes on in this one.
        if ((isBack ? changes.x : changes.y) * step > 0)
            pixel += other * max(0.5 - (min(ends.x, ends.y) - 0.5) / (ends.x + ends.y - 1), 0);
    }

    pixel.a = 1;
}
