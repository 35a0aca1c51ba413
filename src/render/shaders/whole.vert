out vec2 spot;

void main()
{
    // One triangle that reaches beyond the picture on two sides.
    spot = vec2(gl_VertexID == 1 ? 2.0 : 0.0, gl_VertexID == 2 ? 2.0 : 0.0);
    gl_Position = vec4(spot * 2.0 - 1.0, 0.0, 1.0);
}
