using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Stars that fly from a price to the number that it has lifted, one behind the other. They burst there.</summary>
internal sealed class StarsToTab : Element
{
    private const int Count = 6;
    private const double SecondsBetween = 0.035;
    private const double FlightSeconds = 0.32;
    private const double SecondsToAppear = 0.1;

    private readonly CanvasLayer layer = new("Stars to a tab") { Order = WindowStage.WindowOrder + 1, LetsTapsThrough = true };
    private readonly StarBurst burst = new(10, speed: 620, weight: 900) { PictureSize = 44, Radius = 90 };
    private readonly Element goal;
    private bool areFlying;

    /// <param name="goal">The number.</param>
    public StarsToTab(Element goal)
    {
        this.goal = goal;
        (IsInLayout, LetsTapsThrough) = (false, true);
        layer.Add(burst);
        Add(layer);
    }

    /// <summary>Those that are on their way already bring whatever is bought meanwhile.</summary>
    /// <param name="price">Where they come from.</param>
    /// <param name="land">The first one is there.</param>
    public void Fly(Element price, Action land)
    {
        if (areFlying)
        {
            return;
        }

        areFlying = true;

        // From its upper edge, since the next price stands in its middle.
        var area = Area.Of(price);
        var start = new Vector3(area.Centre.X, area.High.Y, 0);

        for (var i = 0; i < Count; i++)
        {
            var (star, isFirst) = (new Image { Sprite = Icons.Star, Size = new Vector2(58 - (6 * i)) }, i == 0);
            layer.Add(star);
            star.WorldPosition = start;
            star.AnimateScale(1).From(Vector3.Zero).After(i * SecondsBetween).Over(SecondsToAppear);
            star.AnimateWorldPosition(new Vector3(Area.Of(goal).Centre, 0))
                .After(i * SecondsBetween).Over(FlightSeconds).With(Ease.InOutQuad)
                .Then(() =>
                {
                    star.Destroy();

                    if (isFirst)
                    {
                        areFlying = false;
                        burst.WorldPosition = new Vector3(Area.Of(goal).Centre, 0);
                        burst.Burst();
                        Sounds.RewardLanding.Play();
                        land();
                    }
                });
        }
    }
}
