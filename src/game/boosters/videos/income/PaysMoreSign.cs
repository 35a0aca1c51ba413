using Shaftwell.Ui;

namespace Shaftwell.Boosters;

/// <summary>Golden light around the building that pays more, and how much more. Both are seen from afar, too.</summary>
public sealed class PaysMoreSign : Element
{
    private const double AppearDuration = 0.5;

    /// <summary>The building has to be seen in its light.</summary>
    private const float Brightness = 0.42f;

    private readonly Rays light = new(0xFFC23A, 0xFF9A1E) { Size = new Vector2(760), Alpha = Brightness };

    private readonly Chip factor = new()
    {
        Icon = Icons.Coin, Style = Letters.Gain with { Size = 48 }, Height = 68,
    };

    /// <param name="place">The middle of the building.</param>
    public PaysMoreSign(Vector3 place)
    {
        LetsTapsThrough = true;
        Active = false;
        factor.Add(new Pulse { Scale = 1.1f, SwellTime = 0.7 });
        Add(new WorldPin { Spot = place, Content = { light } });
        Add(new WorldPin
        {
            Spot = place,
            Content = { new Row { Offset = new Vector2(0, -120), Content = { factor, new GivesWay(SignRank.Plate) { IsBeforeThing = true } } } },
        });
    }

    /// <param name="text">Such as "×2"; without one the sign vanishes.</param>
    public void Show(string? text)
    {
        if (text == null)
        {
            this.AnimateAlpha(0).Over(AppearDuration).Then(() => Active = false);
            return;
        }

        Active = true;
        factor.Text = text;
        this.AnimateAlpha(1).From(0).Over(AppearDuration);
        light.AnimateScale(1).From(Vector3.Zero).Over(AppearDuration).With(Ease.OutBack);
    }
}
