uniform sampler2D picture;
uniform vec4 pixel;     // xy: one step along the line that is smeared

in vec2 spot;

out vec4 seen;

void main()
{
    seen = vec4(0.0);
    float total = 0.0;

    for (int i = -6; i <= 6; i++)
    {
        float share = exp(-float(i * i) / 10.0);
        seen += texture(picture, spot + pixel.xy * float(i)) * share;
        total += share;
    }

    seen = vec4(seen.rgb / total, 1.0);
}
