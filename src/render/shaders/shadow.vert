#include "frame.glsl"

layout(location = 0) in vec3 position;
layout(location = 4) in vec4 placeX;
layout(location = 5) in vec4 placeY;
layout(location = 6) in vec4 placeZ;

void main()
{
    vec4 corner = vec4(position, 1.0);
    vec3 place = vec3(dot(placeX, corner), dot(placeY, corner), dot(placeZ, corner));
#ifdef MOVING
    vec4 seen = movingSun * vec4(place, 1.0);
#else
    vec4 seen = standingSun * vec4(place, 1.0);
#endif
    gl_Position = vec4(seen.xyz * 2.0 - 1.0, 1.0);
}
