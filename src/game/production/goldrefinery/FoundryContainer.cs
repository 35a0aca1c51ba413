namespace Shaftwell.Production;

/// <summary>One of the moulds that pass below the foundry's spout in a ring.</summary>
public sealed class FoundryContainer : Component
{
    /// <summary>How far it goes with each move.</summary>
    public float Step { get; set; } = 3;

    /// <summary>Beyond this place it begins again at <see cref="StartPos"/>, empty.</summary>
    public float MaxPos { get; set; } = 6;

    public float StartPos { get; set; } = -9;

    /// <summary>What is seen in it once it is filled.</summary>
    public SceneObject? Gold { get; init; }

    public void Fill() => ShowGold(true);

    public void MoveOn()
    {
        SceneObject.Position += SceneObject.Forward * Step;

        if (SceneObject.Position.Z > MaxPos)
        {
            SceneObject.Position = SceneObject.Position with { Z = StartPos };
            ShowGold(false);
        }
    }

    private void ShowGold(bool isSeen)
    {
        if (Gold != null)
        {
            Gold.Active = isSeen;
        }
    }
}
