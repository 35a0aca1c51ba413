using Bench;
using Gallery;
using Render;

if (!Display.IsThere)
{
    return VirtualDisplay.Run(args);
}

var benches = new (string Name, Action Run)[]
{
    ("game", GameBench.Run),
    ("canvas", CanvasBench.Run),
    ("scroll", ScrollBench.Run),
    ("world", WorldBench.Run),
    ("lines", LinesBench.Run),
    ("seasons", SeasonBench.Run),
    ("looks", LooksBench.Run),
    ("clamp", StringHandler.Run),
};

foreach (var (_, run) in benches.Where(bench => args.Length == 0 || args.Contains(bench.Name)))
{
    run();
}

return 0;
