namespace Shaftwell.Scene;

/// <summary>
/// What rises with each purchase. A new ring comes in at the foot and lifts all others, so the player sees the whole pile change, and not
/// only its top. When it may get no higher, the highest ring gives way. Gold comes when all of them have been replaced.
/// </summary>
/// <param name="Most">So many stand at most.</param>
/// <param name="Height">Of each.</param>
internal readonly record struct Rings(int Most, float Height)
{
    /// <summary>Of the whole pile.</summary>
    /// <param name="count">All rings that ever came.</param>
    public float HeightOf(int count) => Math.Min(count, Most) * Height;

    /// <param name="foot">Where the pile begins.</param>
    /// <param name="count">All that ever came.</param>
    /// <param name="ink">Takes turns with white.</param>
    /// <param name="draw">Draws a ring of this colour.</param>
    /// <returns>The top of the pile.</returns>
    public MeshBuilder Pile(MeshBuilder foot, int count, Ink ink, Action<MeshBuilder, Ink> draw)
    {
        for (var i = 0; i < Math.Min(count, Most); i++)
        {
            var ring = count - i;
            draw(foot.At(0, i * Height, 0), ring % 2 == 0 ? Paint.White : ring > 2 * Most ? Paint.Gold : ink);
        }

        return foot.At(0, HeightOf(count), 0);
    }
}
