layout(location = 0) in vec3 corner;

// Sine of the camera's angle above the horizon, and how much the height grows up to the upper border of the frame.
uniform vec2 heights;

out float height;

void main()
{
    gl_Position = vec4(corner.xy, 0.99999, 1);
    height = heights.x + heights.y * corner.y;
}
