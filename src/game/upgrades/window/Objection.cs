using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Says loudly for a moment why a price has sold nothing, in the place of what stands there otherwise. Or the player would think that the game has
/// lost his finger.
/// </summary>
internal sealed class Objection : Chip
{
    private const double SecondsToRead = 1.6;

    private readonly Element usual;

    /// <param name="usual">What stands there otherwise.</param>
    public Objection(Element usual)
    {
        this.usual = usual;
        (Height, Active) = (58, false);
        Style = Letters.Caption with { Size = 38 };
    }

    public void Say(Reason why)
    {
        (Text, Icon) = (why.Text, why.Picture);
        Speak(true);
        this.StopAnimations();
        this.SpringOrNod(isNew: true);
        this.Sequence().Wait(SecondsToRead).Then(Stop);
    }

    public void Stop() => Speak(false);

    private void Speak(bool isHeard) => (Active, usual.Alpha) = (isHeard, isHeard ? 0 : 1);
}
