namespace Shaftwell.Ui;

/// <summary>
/// Says something of a thing, above the plates that are there, such as what it can do more. It nods when that is said
/// again, and fades in the end.
/// </summary>
public sealed class HUDGainView : HUDElementViewBase
{
    private const double FadeSeconds = 0.8;

    private static readonly Vector2 Place = new(0, 10);

    private readonly NewsRoom room = new() { Margin = new Edges(10, 10) };
    private readonly NewsPlate words = new();

    public float LetterSize
    {
        init => words.LetterSize = value;
    }

    public double SecondsToRead { get; init; } = 0.8;

    public override void SetText(string text)
    {
        var isNew = words.Text.Length == 0;
        words.Text = text;
        words.StopAnimations();
        words.Alpha = 1;
        words.SpringOrNod(isNew);
        words.AnimateAlpha(0).After(SecondsToRead).Over(FadeSeconds).Then(SceneObject.Destroy);

        if (isNew)
        {
            StartRoutine(room.Keep(Place));
        }
    }

    protected override void Wake()
    {
        words.Add(room);
        SceneObject.Add(words);
    }
}
