uniform sampler2D picture;

in vec2 spot;
in vec4 colour;

out vec4 seen;

void main()
{
    seen = texture(picture, spot) * colour;
#ifdef DARKEN
    // It is multiplied into what lies behind: where it is clear, that must stay.
    seen = vec4(seen.rgb + 1.0 - seen.a, 1.0);
#endif
}
