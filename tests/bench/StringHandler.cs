using Wicker.Toolbox;

namespace Bench;

/// <summary>What a million amounts cost that are kept within bounds, beside the runtime's own way.</summary>
internal static class StringHandler
{
    private const int Length = 1_000_000;

    private static double res = 500;

    public static void Run()
    {
        Measure.Often("clamp, a million", static () => Repeat(static value => MathMy.Clamp(value, 0, 200)), times: 50);
        Measure.Often("the same by the runtime", static () => Repeat(static value => Math.Clamp(value, 0, 200)), times: 50);
    }

    private static void Repeat(Func<double, double> clamp)
    {
        for (var i = 0; i < Length; i++)
        {
            res = clamp(500);
        }
    }
}
