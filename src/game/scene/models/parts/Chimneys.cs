namespace Shaftwell.Scene;

/// <summary>
/// Chimneys that rise with what is bought. Each purchase brings one of them, and when all stand, each is replaced in turn by a higher and
/// richer one. So the player sees a whole new thing come down, and never only a ring more.
/// </summary>
internal static class Chimneys
{
    /// <summary>Later ones are no larger: they would hide what drives behind them.</summary>
    private const int Sizes = 3;

    /// <summary>How much higher and wider each is than the one before it in its place.</summary>
    private const float HeightStep = 1.6f;

    private const float RadiusStep = 0.12f;

    /// <summary>How much higher each stands than the one that came before it, as in an organ.</summary>
    private const float NextHigher = 0.4f;

    /// <param name="places">Of their feet, in the order in which they come.</param>
    /// <param name="ink">Finds the colour of what they belong to.</param>
    /// <param name="height">Of the very first.</param>
    /// <param name="radius">Of the first in each place.</param>
    public static IEnumerable<Extra> Of(IEnumerable<Vector3> places, Func<Ink> ink, float height, float radius) =>
        places.Select((place, index) => new Extra(
            index + 1,
            turn => SharedMesh.Of(Draw, new MachineCoat(ink(), turn), height + (index * NextHigher), radius),
            place,
            isStanding: true)
        {
            IsReplaced = true, Room = new Vector3(0, 0.1f, 0),
        });

    private static void Draw(MeshBuilder foot, MachineCoat coat, float firstHeight, float firstRadius)
    {
        var size = Math.Min(coat.Turn, Sizes) - 1;
        foot.Stack(firstHeight + (size * HeightStep), coat.Ink, coat.Trim, firstRadius + (size * RadiusStep));
    }
}
