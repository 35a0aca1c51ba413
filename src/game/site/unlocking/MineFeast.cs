using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>
/// Opens a mine before the eyes of the player who has just bought it: the padlock springs open, the line comes out of clouds and
/// treasure, he reads its name, and what it earns comes to his income. If that is nothing yet, he reads what comes first.
/// </summary>
/// <param name="land">The land of the mine.</param>
/// <param name="reveal">Lets the line come.</param>
internal sealed class MineFeast(LineLand land, Action reveal) : View
{
    /// <summary>From the padlock's first move, while the view still comes near, until clouds hide how the line comes.</summary>
    private const double OpeningSeconds = 0.7;

    /// <summary>In which the player reads the name, and sees the first house.</summary>
    private const double NameSeconds = 0.8;

    private const double CloudSeconds = 3;
    private const int CloudCount = 50;
    private const int TreasureCount = 40;

    private static readonly Vector3 CloudSize = new(2.4f);

    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public Advice Advice { get; set; } = null!;
    [Inject] public GameFlowModel GameFlowModel { get; set; } = null!;
    [Inject] public Premiere Premiere { get; set; } = null!;

    protected override void Wake()
    {
        // Its first vehicles come in a moment, and the income with them.
        var mine = GameFlowModel.GetBuilding(land.Line.Mine.Group)!;
        var gain = Income.GainOf(mine);
        Host.Current.Scene.First<IncomeSum>()?.Expect(gain);
        StartRoutine(Celebrate(gain));
    }

    private IEnumerator<Wait> Celebrate(double gain)
    {
        land.Lock?.Player.Trigger(LandLock.Open);
        Sounds.Upgrade.Play();
        yield return Premiere.Show(OpeningSeconds);
        var feast = Burst();
        PlaceName.Tell(land.Line.Mine.Look.Title, Income.Feasts.IsNoticed(gain) ? "" : TellFirstStep(), PlaceName.AbovePlace);
        reveal();
        yield return Premiere.Show(NameSeconds);

        Host.Current.Scene.First<IncomeSum>()?.Add(gain);
        yield return Wait.Seconds(CloudSeconds);
        feast.Destroy();
        Destroy();
    }

    /// <summary>Where the arrow leads from now on, if that is for the coins of the mine.</summary>
    private string TellFirstStep() =>
        Advice.Best is { Gain: > 0, Building: var place } best && place.Line == land.Line.Mine.Line && place != land.Line.Mine
            ? $"{Localization.GetTranslation("upgrade_first", place.Look.Title)}\n{AbilityText.OfIncome(best.Gain)}"
            : "";

    private SceneObject Burst()
    {
        var palette = land.Line.Palette;
        var (clouds, treasures) = (Clouds.LandDust(palette), Clouds.Coins(palette));
        var feast = new SceneObject("Feast") { clouds, treasures }.At(land.Lock?.Position ?? default);
        feast.Scale = CloudSize;
        SceneObject.Add(feast);
        clouds.Burst(CloudCount);
        treasures.Burst(TreasureCount);
        return feast;
    }
}
