// Mist over low ground. It drifts in two layers, and thickens towards the edges of the view.
#include "frame.glsl"

uniform sampler2D picture;
uniform sampler2D depths;
uniform sampler2D pattern;
uniform vec4 _FrustumCorners[4];    // of the farthest plane, seen from the camera: below left, right, above left, right
uniform vec4 colour;                // a: how much it hides
uniform vec4 layer;                 // x: how high it reaches, y: how far below that it is thickest

in vec2 spot;

out vec4 seen;

void main()
{
    vec4 far = mix(
        mix(_FrustumCorners[0], _FrustumCorners[1], spot.x), mix(_FrustumCorners[2], _FrustumCorners[3], spot.x), spot.y);
    vec2 share = abs(far.xy / _FrustumCorners[2].xy);
    float towards = viewDepths.x - texture(depths, spot).r * viewDepths.y;
    vec2 across = viewArea.xy + viewArea.zw * spot;
    vec3 place = viewAcross.xyz * across.x + viewUp.xyz * across.y + toCamera.xyz * towards;

    float broad = texture(pattern, place.xz * 0.006 + vec2(0.005, 0.002) * toSun.w).r;
    float fine = texture(pattern, place.xz * 0.019 - vec2(0.004, 0.003) * toSun.w).r;
    float drift = smoothstep(0.43, 0.66, 0.55 * broad + 0.45 * fine + 0.02 * dot(share, share));
    float low = smoothstep(0.0, 1.0, (layer.x - place.y) / layer.y);
    seen = vec4(mix(texture(picture, spot).rgb, colour.rgb, colour.a * low * drift), 1.0);
}
