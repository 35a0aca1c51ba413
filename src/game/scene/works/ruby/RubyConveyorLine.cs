namespace Shaftwell.Scene;

/// <summary>A belt from one place to another, and the way of what lies on it.</summary>
internal sealed record RubyConveyorLine(Vector3 Start, Vector3 End)
{
    private static readonly Vector3 OnBelt = new(0, 0.3f, 0);

    public Track Way { get; } = new([Start + OnBelt, End + OnBelt]);

    public Belt CreateBelt() => new(Palette.Ruby, Start, End);
}
