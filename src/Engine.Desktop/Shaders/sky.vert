layout(location = 0) in vec3 corner;

// How high the middle of the picture looks, and how much its upper half adds.
uniform vec2 heights;

out float height;

void main()
{
    gl_Position = vec4(corner.xy, 0.99999, 1);
    height = heights.x + heights.y * corner.y;
}
