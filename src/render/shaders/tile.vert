#include "frame.glsl"

uniform vec4 area;      // where the tile lies in the view; xy: its lower left corner, zw: its size
uniform vec4 source;    // the same within its texture

out vec2 spot;
out vec2 flatPlace;

const vec2 SQUARE[6] = vec2[6](
    vec2(0.0, 0.0), vec2(1.0, 0.0), vec2(0.0, 1.0), vec2(0.0, 1.0), vec2(1.0, 0.0), vec2(1.0, 1.0));

void main()
{
    vec2 corner = SQUARE[gl_VertexID];
    spot = source.xy + source.zw * corner;
    flatPlace = area.xy + area.zw * corner;
    gl_Position = vec4((flatPlace - viewArea.xy) / viewArea.zw * 2.0 - 1.0, 0.0, 1.0);
}
