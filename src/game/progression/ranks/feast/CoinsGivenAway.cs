using Shaftwell.Sound;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>The coins that the player leaves behind fly from where he last saw them into the badge of his new rank.</summary>
/// <param name="badge">Takes them.</param>
internal sealed class CoinsGivenAway(RankBadge badge) : Element
{
    private const int Coins = 16;
    private const double SecondsBetween = 0.06;
    private const double FlightSeconds = 0.45;
    private const float Swelling = 1.1f;

    private static readonly Vector3 BesideCoins = new(165, 0, 0);

    /// <summary>They pass behind their number.</summary>
    private readonly Element flying = new();

    private readonly Chip rest = new() { Style = Letters.Gain with { Size = 64 }, Height = 90 };

    /// <param name="amount">How many they are.</param>
    /// <param name="counter">Where he last saw them.</param>
    public IEnumerator<Wait> Fly(double amount, Vector3 counter)
    {
        Add(flying);
        Add(rest);
        rest.WorldPosition = counter + BesideCoins;

        for (var left = Coins - 1; left >= 0; left--)
        {
            rest.Text = StringHelper.ToIdleFormat(amount * left / Coins);
            var coin = new Image { Sprite = Icons.Coin, Size = new Vector2(110) };
            flying.Add(coin);
            coin.WorldPosition = counter;
            coin.AnimateOffset(badge.Offset).Over(FlightSeconds).With(Ease.InQuad).Then(() =>
            {
                coin.Destroy();
                badge.AnimateScale(BadgeLeap.RestingScale).From(new Vector3(Swelling * BadgeLeap.RestingScale)).Over(SecondsBetween);
                Sounds.Coin.Play();
            });
            yield return Wait.Seconds(SecondsBetween);
        }

        rest.AnimateScale(0).Over(0.2).With(Ease.InBack);
    }
}
