// How light falls on things, and how it becomes the colours of a screen.
uniform sampler2D heights;          // r: the height of what stands there, smeared a little; g: smeared far
uniform sampler2D pattern;
uniform sampler2DShadow standing;
uniform sampler2DShadow moving;

// How often shadows are looked up around a place, so that their edges are soft.
#if defined(QUICK)
const int TAPS = 1, MOVING_TAPS = 1;
#elif defined(KEPT)
const int TAPS = 3;
#else
const int TAPS = 8, MOVING_TAPS = 3;
#endif
const vec2 SPREAD[8] = vec2[8](
    vec2(0.25, 0.10), vec2(-0.42, 0.33), vec2(0.12, -0.62), vec2(0.55, 0.62),
    vec2(-0.80, -0.25), vec2(-0.15, 0.95), vec2(0.93, -0.20), vec2(-0.50, -0.85));

// The colour of a picture as an amount of light.
vec3 linear(vec4 colour)
{
    return pow(colour.rgb, vec3(2.2));
}

vec2 heightsAt(vec2 spot)
{
    return texture(heights, (spot - heightArea.xy) * heightArea.zw).rg;
}

// The share of the sky that is not hidden by taller things around.
float openness(vec3 place, vec2 around)
{
    return 1.0 / (1.0 + 0.42 * max(around.r - place.y - 0.05, 0.0) + 0.16 * max(around.g - place.y - 0.15, 0.0));
}

// Whether a map of shadows ends before a place: there is only the open sea, on which nothing throws any.
bool isBeyond(vec3 spot)
{
    return spot != clamp(spot, 0.0, 1.0);
}

// Where whoever looks at a place would see the ground if nothing stood on it. A kept picture knows clouds only there.
vec2 groundBehind(vec3 place)
{
    return place.xz - toCamera.xz * (place.y / toCamera.y);
}

float clouds(vec2 spot)
{
    float thickness = texture(pattern, spot * 0.0065 + vec2(0.004, 0.001) * toSun.w).r;
    return mix(0.8, 1.0, smoothstep(0.36, 0.50, thickness));
}

// The share of the sun that reaches a place past what stands, what moves and clouds. Beside a kept picture those come later.
float sunshine(vec3 place)
{
    vec3 spot = (standingSun * vec4(place, 1.0)).xyz - vec3(0.0, 0.0, 0.0003);
    float share = 0.0;

    for (int i = 0; i < TAPS; i++)
    {
        share += texture(standing, spot + vec3(SPREAD[i] * softness.xy, 0.0)) / float(TAPS);
    }

    share = isBeyond(spot) ? 1.0 : share;

#ifndef KEPT
    spot = (movingSun * vec4(place, 1.0)).xyz - vec3(0.0, 0.0, 0.0008);
    float second = 0.0;

    for (int i = 0; i < MOVING_TAPS; i++)
    {
        second += texture(moving, spot + vec3(SPREAD[i + 2] * softness.zw, 0.0)) / float(MOVING_TAPS);
    }

    share *= second;
#ifndef QUICK
    share *= clouds(place.xz);
#endif
#endif
    return share;
}

vec3 ambience(vec3 normal)
{
    return mix(groundLight.rgb, skyLight.rgb, normal.y * 0.5 + 0.5);
}

// Beside a kept picture each pixel looks at so many lamps, and corners at the others, which shine at Christmas.
const int LAMPS_OF_PIXEL = 4;

vec3 lampLight(int number, vec3 place)
{
    vec3 way = place - lamps[number].xyz;
    return lampLights[number].rgb * exp(-dot(way, way) * lamps[number].w);
}

// The light of all lamps from a number on.
vec3 lampLightFrom(int first, vec3 place)
{
    vec3 light = vec3(0.0);

    for (int i = first; i < 16 && lampLights[i].a > 0.0; i++)
    {
        light += lampLight(i, place);
    }

    return light;
}

#ifdef KEPT
const float BRIGHTEST = 1.39;   // what WHITE leaves room for
#else
const float BRIGHTEST = 1.0;
#endif

// A soft shoulder, half by channel and half by brightness, so that strong colours stay pure.
vec3 develop(vec3 light)
{
    light *= 0.84;
    float brightness = dot(light, vec3(0.30, 0.59, 0.11));
    vec3 byChannel = light * (1.0 + light * 0.12) / (1.0 + light * 0.42);
    vec3 byBrightness = light * (1.0 + brightness * 0.12) / (1.0 + brightness * 0.42);
    vec3 colour = clamp(mix(byChannel, byBrightness, 0.55), 0.0, BRIGHTEST);
    colour = max(mix(vec3(dot(colour, vec3(0.30, 0.59, 0.11))), colour, 1.06), 0.0);
    return pow(colour, vec3(1.0 / 2.2));
}

// The colour of a pixel, from the light that is not the sun's and the sun's own.
vec4 exposed(vec3 dim, vec3 bright)
{
    vec3 colour = develop(dim + bright);
#ifdef KEPT
    // How much darker it is without the sun, for shadows that come later.
    return vec4(colour * WHITE, 1.0 - dot(develop(dim), vec3(1.0)) / max(dot(colour, vec3(1.0)), 0.01));
#else
    return vec4(colour, 1.0);
#endif
}
