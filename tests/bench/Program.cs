using Bench;
using Gallery;
using Render;

if (!Display.IsThere)
{
    return VirtualDisplay.Run(args);
}

GameBench.Run();
CanvasBench.Run();
ScrollBench.Run();
WorldBench.Run();
SeasonBench.Run();
return 0;
