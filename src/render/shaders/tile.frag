uniform sampler2D picture;      // a: how much darker it is without the sun
uniform sampler2D depths;
uniform sampler2DShadow moving;

in vec2 spot;
in float cloudy;
in vec3 shadowSpot;
flat in vec3 shadowStep;

out vec4 seen;

void main()
{
    vec4 sunny = texture(picture, spot);
    float depth = texture(depths, spot).r;
    float sun = texture(moving, shadowSpot + shadowStep * depth) * cloudy;
    seen = vec4(sunny.rgb * (1.0 - sunny.a * (1.0 - sun) * vec3(1.02, 1.0, 0.88)), 1.0);
    gl_FragDepth = depth;
}
