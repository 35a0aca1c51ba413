layout(location = 0) in vec2 place;
layout(location = 1) in vec2 source;
layout(location = 2) in vec4 tint;

out vec2 spot;
out vec4 colour;

void main()
{
    spot = source;
    colour = tint;
    gl_Position = vec4(place, 0.0, 1.0);
}
