#include "frame.glsl"
#include "light.glsl"

uniform vec4 area;      // where the tile lies in the view; xy: its lower left corner, zw: its size
uniform vec4 source;    // the same within its texture
uniform vec4 busy;      // a bit for each cell of the grid in which something moves or throws its shadow, 16 in each number

out vec2 spot;
out float cloudy;
#ifndef QUIET
out vec3 shadowSpot;            // where the map of moving shadows is read for what is nearest to the camera
flat out vec3 shadowStep;       // and how far from there it is read for what is farthest
#endif

// Clouds are so soft that they are only looked up at the corners of a grid.
const int GRID = 8;

const vec2 SQUARE[6] = vec2[6](
    vec2(0.0, 0.0), vec2(1.0, 0.0), vec2(0.0, 1.0), vec2(0.0, 1.0), vec2(1.0, 0.0), vec2(1.0, 1.0));

void main()
{
    int cell = gl_VertexID / 6;
    vec2 corner = (SQUARE[gl_VertexID % 6] + vec2(cell % GRID, cell / GRID)) / float(GRID);
    vec2 flatPlace = area.xy + area.zw * corner;
    vec3 place = viewAcross.xyz * flatPlace.x + viewUp.xyz * flatPlace.y;
    spot = source.xy + source.zw * corner;
    cloudy = clouds(groundBehind(place));
#ifndef QUIET
    shadowSpot = (movingSun * vec4(place + toCamera.xyz * viewDepths.x, 1.0)).xyz - vec3(0.0, 0.0, 0.003);
    shadowStep = mat3(movingSun) * toCamera.xyz * -viewDepths.y;
#endif
    gl_Position = vec4((flatPlace - viewArea.xy) / viewArea.zw * 2.0 - 1.0, 0.0, 1.0);

    vec2 low = area.xy + area.zw * vec2(cell % GRID, cell / GRID) / float(GRID);
    bool isHidden = all(greaterThanEqual(low, hiddenArea.xy))
        && all(lessThanEqual(low + area.zw / float(GRID), hiddenArea.zw));
    bool isBusy = (int(busy[cell / 16]) >> (cell % 16) & 1) == 1;

#ifdef QUIET
    if (isHidden || isBusy)
#else
    if (isHidden || !isBusy)
#endif
    {
        gl_Position = vec4(2.0);    // This cell is not drawn: all its corners meet outside of the picture.
    }
}
