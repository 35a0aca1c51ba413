using System.Numerics;
using Contexts.Injection;
using Engine;
using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// How many more coins a minute something brings. The more they are, the greater is the sign; in the end it flies to the income.
/// </summary>
public sealed class HUDIncomeView : HUDCountingView
{
    private readonly Chip chip = new() { Icon = Icons.Coin, Pivot = new Vector2(0.5f, 0) };
    private double coins;
    private Feast? shown;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    protected override Element Sign => chip;

    /// <summary>Counts further coins a minute, which the <see cref="IncomeFlight"/> expects.</summary>
    public void Add(double gain)
    {
        coins += gain;

        if (Income.Feasts.OfGain(coins) is var feast && !(feast <= shown))
        {
            Dress(feast);
        }

        SetText(AbilityText.OfIncome(coins));
    }

    public override void SetText(string text)
    {
        chip.Text = text;
        Call();
    }

    public override void Leave() => End();

    protected override void End()
    {
        // On its way it passes other signs too quickly to make them fade.
        chip.Get<NewsRoom>()!.Destroy();
        Host.Current.Scene.First<IncomeFlight>()?.Send(coins, chip);
        SceneObject.Destroy();
    }

    /// <summary>Each size is painted as large as it is seen.</summary>
    private void Dress(Feast feast)
    {
        shown = feast;
        var isGreat = feast > Feast.Small;
        var size = feast switch { Feast.Small => 54, Feast.Large => 76, _ => 106 };
        chip.Style = (isGreat ? Letters.GreatIncome : Letters.MoreIncome) with { Size = size };
        chip.Box = isGreat ? Boxes.GoldenPlate : Boxes.Plate with { Radius = BoxLook.Round };
        chip.Height = size * 1.2f;

        if (isGreat)
        {
            var treasure = new Confetti((int)(9 * feast.Times()), isPaper: false, speed: 18 * size, weight: 21 * size)
            {
                Picture = Icons.Coin, PictureSize = 0.9f * size, IsInLayout = false,
            };
            chip.Add(treasure);

            // Behind the figures, so that these can be read.
            treasure.SiblingIndex = 0;
            treasure.Burst();
            SoundManager.Instance?.PlaySound(feast == Feast.Large ? Sounds.Claim : Sounds.CoinRain);
        }
    }
}
