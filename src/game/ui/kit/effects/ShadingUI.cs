namespace Shaftwell.Ui;

/// <summary>Darkens what lies behind a window like an evening: plain black would make the mine look dirty.</summary>
public sealed class ShadingUI : Element
{
    private const double Duration = 0.18;

    private static readonly Colour Evening = 0x5468C4;
    private static readonly Colour Night = 0x10163A;

    private readonly InvertMask evening = new() { Tint = Evening, Blend = Blend.Multiply, Anchor = Anchor.Fill };
    private readonly InvertMask night = new() { Anchor = Anchor.Fill };

    /// <param name="darkness">0.34 behind a window, 0.4 for the guide.</param>
    /// <param name="blurs">Whether it also puts everything behind it out of focus.</param>
    public ShadingUI(float darkness = 0.34f, bool blurs = false)
    {
        Anchor = Anchor.Fill;
        night.Tint = Night.WithAlpha(darkness);

        if (blurs)
        {
            Add(new Fill { Blend = Blend.Blur, Anchor = Anchor.Fill });
        }

        Add(evening);
        Add(night);
    }

    /// <summary>Darkens what lies behind, from wherever it stands now.</summary>
    public void Show()
    {
        LetsTapsThrough = false;
        Active = true;
        this.AnimateAlpha(1).Over(Duration);
    }

    /// <summary>Lets what lies behind be seen again. From now on it can be tapped.</summary>
    public void Hide()
    {
        LetsTapsThrough = true;
        AppearsWith = null;

        if (Active)
        {
            this.AnimateAlpha(0).Over(Duration).Then(SwitchOff);
        }
    }

    /// <summary>Leaves a round hole, through which the player can also tap. Without a radius it closes.</summary>
    public void Open(Vector2 centre, float radius)
    {
        evening.HoleCentre = night.HoleCentre = centre;
        evening.HoleRadius = night.HoleRadius = radius;
    }

    // A window that opened meanwhile wants it, even if it has only begun to return.
    private void SwitchOff() => Active = !LetsTapsThrough;
}
