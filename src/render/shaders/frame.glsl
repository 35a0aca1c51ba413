// What white is in a kept picture. There things may be brighter, for under a cloud they are still white.
const float WHITE = 0.86;

// What is the same for everything in a frame.
layout(std140) uniform Frame
{
    mat4 view;
    mat4 standingSun;    // from the world to the shadows of what stands, 0 to 1
    mat4 movingSun;      // the same for what moves
    vec4 toCamera;
    vec4 toSun;          // w: seconds of the game
    vec4 sunLight;
    vec4 skyLight;
    vec4 groundLight;    // what the ground throws back
    vec4 livery;
    vec4 heightArea;     // xy: its corner, zw: 1 / its size
    vec4 softness;       // how far shadows are smeared, in shares of both maps
    vec4 viewAcross;     // the direction to the right in the picture
    vec4 viewUp;         // the direction up in the picture
    vec4 viewArea;       // xy: its lower left corner along both, zw: its size
    vec4 viewDepths;     // x: towards the camera, where the nearest may be; y: how far the farthest is from there
    vec4 hiddenArea;     // a part of the view that the canvas hides; xy: its lower left corner, zw: the other
    vec4 lamps[16];      // xyz: the place, w: 1 / its reach squared
    vec4 lampLights[16]; // a: 1 for those that shine, which come first
};
