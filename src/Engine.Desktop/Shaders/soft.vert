// Attributes of a vertex, in the layout of SoftVertex.
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 vertexAcross;
layout(location = 2) in vec3 vertexRim;
layout(location = 3) in vec4 color;

out vec2 across;
out vec3 rim;
out vec4 tint;

void main()
{
    gl_Position = vec4(position, 1) * viewProjection;
    across = vertexAcross;
    rim = vertexRim;
    float shine = rim.y;
    tint = vec4(mix(color.rgb, fogColor, fogAt(gl_Position.w) * (1 - shine)), color.a);
}
