using Bench;
using Gallery;
using Render;

if (!Display.IsThere)
{
    return VirtualDisplay.Run(args);
}

CanvasBench.Run();
WorldBench.Run();
return 0;
