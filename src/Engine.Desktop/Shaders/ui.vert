// Attributes of a vertex, in the layout of UiVertex.
layout(location = 0) in vec4 position;
layout(location = 1) in vec2 vertexCoordinates;
layout(location = 2) in vec4 vertexShape;
layout(location = 3) in vec4 vertexColor;
layout(location = 4) in vec4 vertexTraits;

out vec2 coordinates;
flat out vec4 shape;
out vec4 tint;
flat out vec4 traits;

void main()
{
    gl_Position = position;
    coordinates = vertexCoordinates;
    shape = vertexShape;
    tint = vertexColor;
    traits = vertexTraits;
}
