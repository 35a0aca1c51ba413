#include "frame.glsl"

layout(location = 0) in vec3 position;
layout(location = 4) in vec4 placeX;
layout(location = 5) in vec4 placeY;
layout(location = 6) in vec4 placeZ;

void main()
{
    vec4 corner = vec4(position, 1.0);
    vec3 place = vec3(dot(placeX, corner), dot(placeY, corner), dot(placeZ, corner));
#if defined(CAMERA)
    gl_Position = view * vec4(place, 1.0);
#elif defined(MOVING)
    gl_Position = vec4((movingSun * vec4(place, 1.0)).xyz * 2.0 - 1.0, 1.0);
#else
    gl_Position = vec4((standingSun * vec4(place, 1.0)).xyz * 2.0 - 1.0, 1.0);
#endif
}
