#include "frame.glsl"

uniform sampler2D picture;      // a: how much darker it is without the sun
#ifndef QUIET
uniform sampler2D depths;
uniform vec4 reach;             // the depths of the tile in those of the view; x: the nearest, y: how far the farthest is from there
uniform sampler2DShadow moving;
#endif

in vec2 spot;
in float cloudy;
#ifndef QUIET
in vec3 shadowSpot;
flat in vec3 shadowStep;
#endif

out vec4 seen;

void main()
{
    vec4 sunny = texture(picture, spot);
    float sun = cloudy;
#ifndef QUIET
    float depth = reach.x + reach.y * texture(depths, spot).r;
    sun *= texture(moving, shadowSpot + shadowStep * depth);
    gl_FragDepth = depth;
#endif

    // The first bit of shade is seen least, as in the world itself: what lies under a cloud may begin to move.
    float shade = sunny.a * (1.0 - sun) * (1.0 - 0.75 * sunny.a * sun);
    seen = vec4(sunny.rgb / WHITE * (1.0 - shade * vec3(1.02, 1.0, 0.88)), 1.0);
}
