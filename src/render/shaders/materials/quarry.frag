// A layer of ground that is dug away. The mesh is a flat plane; where its map is clear, the ground is gone, and the
// view goes on through the thickness of the layer until it meets the cut or leaves below.
#include "frame.glsl"
#include "light.glsl"

uniform vec4 mapArea;       // xy: the middle of the maps in the world, zw: half their size
uniform sampler2D mask;     // a: 1 where ground stands
uniform sampler2D above;    // the same of the next layer up
uniform sampler2D highest;  // the same of the one above that
uniform vec4 depth;         // x: how thick the layer is
uniform vec4 top;           // the colour of its surface
uniform vec4 cut;           // the colour inside
uniform vec4 ore;           // a: how much of it there is

in vec3 place;

out vec4 seen;

#ifdef KEPT
const int STEPS = 7;
#else
const int STEPS = 14;
#endif

// Maps lie in the world turned by half a circle.
vec2 onMap(vec2 spot)
{
    return 0.5 - (spot - mapArea.xy) / (2.0 * mapArea.zw);
}

float solid(sampler2D map, vec2 spot)
{
    return textureLod(map, onMap(spot), 0.0).a;
}

// The same, smeared; each level doubles the reach.
float nearby(sampler2D map, vec2 spot, float level)
{
    return textureLod(map, onMap(spot), level).a;
}

// How deep the view goes into the layer before it meets the cut: 0 on the surface, -1 where there is nothing.
float depthOfCut(vec2 spot, vec2 perDepth)
{
    float before = solid(mask, spot);

    if (before >= 0.5)
    {
        return 0.0;
    }

    for (int i = 1; i <= STEPS; i++)
    {
        float now = solid(mask, spot + perDepth * depth.x * float(i) / float(STEPS));

        if (now >= 0.5)
        {
            return depth.x * (float(i - 1) + (0.5 - before) / (now - before)) / float(STEPS);
        }

        before = now;
    }

    return -1.0;
}

vec2 slope(vec2 spot)
{
    const float reach = 0.3;
    return vec2(
        nearby(mask, spot + vec2(reach, 0.0), 2.0) - nearby(mask, spot - vec2(reach, 0.0), 2.0),
        nearby(mask, spot + vec2(0.0, reach), 2.0) - nearby(mask, spot - vec2(0.0, reach), 2.0));
}

void main()
{
    vec2 perDepth = -toCamera.xz / toCamera.y;
    vec2 toShade = toSun.xz / toSun.y;
    float sunk = depthOfCut(place.xz, perDepth);

    if (sunk < 0.0)
    {
        discard;
    }

    gl_FragDepth = gl_FragCoord.z + sunk / toCamera.y / viewDepths.y;
    vec2 spot = place.xz + perDepth * sunk;
    vec2 falling = slope(spot);
    vec4 broad = textureLod(pattern, spot * 0.03, 0.0);
    vec4 fine = textureLod(pattern, spot * 0.075, 0.0);
    float sun = sunshine(vec3(place.x, place.y + 0.1, place.z));
    vec3 facing, paint;
    float open;

    if (sunk > 0.0)
    {
        // The cut: a bright lip, strata, and a darker foot.
        float share = sunk / depth.x;
        vec2 outwards = -normalize(falling + 1e-5);
        facing = normalize(vec3(outwards.x, 0.30, outwards.y));
        paint = linear(cut) * mix(1.10, 0.80, share) * (0.94 + 0.12 * fine.g);
        paint *= mix(1.0, 0.86, smoothstep(0.48, 0.52, fract(share * 1.5 + 0.2 * broad.r)));
        paint = mix(linear(top) * 1.16, paint, smoothstep(0.0, 0.16, share));
        open = mix(1.0, 0.62, share * share);
        sun *= 1.0 - 0.9 * smoothstep(0.45, 0.60, solid(mask, spot + outwards * 0.08 + toShade * sunk));
    }
    else
    {
        // The surface: thin veins of ore, and the shade of the walls around.
        float lip = 1.0 - smoothstep(0.5, 0.95, solid(mask, spot));
        float toVein = abs(broad.r + 0.10 * fine.b - 0.55);
        float vein = (1.0 - smoothstep(0.006, 0.016, toVein)) * smoothstep(0.46, 0.54, fine.g);
        float rim = (1.0 - smoothstep(0.014, 0.028, toVein)) * smoothstep(0.44, 0.50, fine.g);
        paint = linear(top) * mix(0.92, 1.06, smoothstep(0.38, 0.62, broad.b));
        paint *= mix(0.96, 1.0, smoothstep(0.32, 0.38, fine.g));
        paint *= 1.0 - 0.32 * rim * ore.a;
        paint = mix(paint, linear(ore) * vec3(1.05, 0.86, 0.80) * (0.95 + 0.5 * fine.r), vein * ore.a);
        paint *= 1.0 + 0.16 * lip;
        facing = normalize(vec3(-falling.x * lip * 0.7, 1.0, -falling.y * lip * 0.7));
        open = 1.0 - 0.60 * smoothstep(0.10, 0.72, nearby(above, spot, 5.0))
            - 0.22 * smoothstep(0.10, 0.60, nearby(highest, spot, 4.0));
        sun *= 1.0 - max(
            smoothstep(0.3, 0.7, solid(above, spot + toShade * depth.x)),
            smoothstep(0.3, 0.7, solid(highest, spot + toShade * depth.x * 2.0)));
    }

    float turned = clamp((dot(facing, toSun.xyz) + 0.08) / 1.08, 0.0, 1.0);
    seen = exposed(paint * ambience(facing) * open, paint * sunLight.rgb * turned * sun * mix(0.55, 1.0, open));
}
