layout(location = 0) in vec4 position;
layout(location = 1) in vec2 place;
layout(location = 2) in vec4 shape;
layout(location = 3) in vec4 color;
layout(location = 4) in vec4 traits;

out vec2 where;
flat out vec4 form;
out vec4 tint;
flat out vec4 looks;

void main()
{
    gl_Position = position;
    where = place;
    form = shape;
    tint = color;
    looks = traits;
}
