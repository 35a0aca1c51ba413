#include "frame.glsl"
#ifdef QUICK
#include "light.glsl"
#endif

layout(location = 0) in vec3 position;
layout(location = 1) in vec3 direction;
layout(location = 2) in vec4 paint;
layout(location = 3) in vec2 matter;
#ifdef COPIES
layout(location = 4) in vec4 positionBuffer;    // w: 1; of a copy that is not shown it is something else
layout(location = 5) in vec4 rotateBuffer;      // degrees about each axis; only y is used
layout(location = 6) in vec4 colorBuffer;
#else
layout(location = 4) in vec4 placeX;
layout(location = 5) in vec4 placeY;
layout(location = 6) in vec4 placeZ;
layout(location = 7) in vec4 tint;
#endif

out vec3 place;
out vec3 normal;
out vec4 colour;
flat out vec2 surface;
#ifdef QUICK
out vec2 hidden;        // the heights around
out float cloudy;
out vec3 manyLamps;     // the light of those that pixels don't look at
#endif

void main()
{
#ifdef COPIES
    float angle = radians(rotateBuffer.y);
    float size = positionBuffer.w == 1.0 ? 1.0 : 0.0;
    vec4 placeX = vec4(vec3(cos(angle), 0.0, sin(angle)) * size, positionBuffer.x);
    vec4 placeY = vec4(0.0, size, 0.0, positionBuffer.y);
    vec4 placeZ = vec4(vec3(-sin(angle), 0.0, cos(angle)) * size, positionBuffer.z);
    vec4 tint = colorBuffer;
#endif
    vec4 corner = vec4(position, 1.0);
    place = vec3(dot(placeX, corner), dot(placeY, corner), dot(placeZ, corner));

    // What is pressed flat looks up all the more.
    vec3 sizes = placeX.xyz * placeX.xyz + placeY.xyz * placeY.xyz + placeZ.xyz * placeZ.xyz;
    vec3 facing = direction / max(sizes, vec3(1e-6));
    normal = normalize(vec3(dot(placeX.xyz, facing), dot(placeY.xyz, facing), dot(placeZ.xyz, facing)));
    vec3 painted = paint.rgb * tint.rgb * (int(matter.x) == LIVERY ? livery.rgb : vec3(1.0));
    colour = vec4(pow(painted, vec3(2.2)), paint.a);
    surface = vec2(matter.x, matter.y * (2.0 / 255.0));
#ifdef QUICK
    hidden = heightsAt(place.xz + normal.xz * 0.5);
    cloudy = clouds(groundBehind(place));
    manyLamps = lampLightFrom(LAMPS_OF_PIXEL, place);
#endif
    gl_Position = view * vec4(place, 1.0);
}
