#include "frame.glsl"
#include "light.glsl"

uniform sampler2D picture;      // a: how much darker it is without the sun
uniform sampler2D depths;

in vec2 spot;
in vec2 flatPlace;

out vec4 seen;

void main()
{
    vec4 sunny = texture(picture, spot);
    float depth = texture(depths, spot).r;
    float nearness = viewDepths.x - depth * viewDepths.y;
    vec3 place = viewAcross.xyz * flatPlace.x + viewUp.xyz * flatPlace.y + toCamera.xyz * nearness;
    float sun = texture(moving, (movingSun * vec4(place, 1.0)).xyz - vec3(0.0, 0.0, 0.003)) * clouds(place.xz);
    seen = vec4(sunny.rgb * (1.0 - sunny.a * (1.0 - sun) * vec3(1.02, 1.0, 0.88)), 1.0);
    gl_FragDepth = depth;
}
