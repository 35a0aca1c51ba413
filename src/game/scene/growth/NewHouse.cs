using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>
/// Lets a building, on the same object, get the next house that the player has bought for it: he looks there, the old one makes room, and when the
/// new one stands, all rejoices that belongs to it. Nothing else that he buys for his building is greater. At a mine the house is a hut beside the
/// machine that digs: there he sees the new machine first.
/// </summary>
/// <param name="building">Knows which house is bought.</param>
/// <param name="model">Shows it.</param>
/// <param name="builders">Pull down the old one.</param>
internal sealed class NewHouse(UpgradedBuilding building, SwitchedModel model, Builders builders) : View
{
    private const float HaloRadius = 7.5f;
    private const float HillHeight = 2;
    private const double ShineSeconds = 1.8;

    /// <summary>So long the player sees the old machine.</summary>
    private const double SecondsToChange = 0.5;
    private const double SecondsToFade = 0.15;

    /// <summary>A house takes up so much around its middle at least.</summary>
    private static readonly Extent Plot = new(new(-5, 0, -5), new(5, 9, 5));

    /// <summary>It is higher than the one before, and so is a machine.</summary>
    private static readonly Vector3 ToNewRoof = new(0, 3.5f, 0);

    private Routine? work;

    [Inject] public TiersModel TiersModel { get; set; } = null!;
    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;
    [Inject] public ArrivalSignal ArrivalSignal { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public IHUDService HudService { get; set; } = null!;

    /// <summary>From when it is bought until its last floor rises.</summary>
    public bool IsBeingBuilt => work?.IsRunning == true;

    /// <summary>Whether the player buys for this building.</summary>
    private bool IsCurrent => TiersModel.CurrentUpgradeGroup == building.Group;

    private bool IsSeen => WindowService.SeenSite is var site && (site.Shows(SceneObject.WorldPosition) || site.Shows(building.Top));

    /// <summary>What changes with the tiers of the building.</summary>
    private IEnumerable<TierMachine> Machines =>
        Host.Current.Scene.AllRunning<TierMachine>().Where(machine => machine.Building == building.Group);

    /// <summary>What digs here, if this is a mine.</summary>
    private TierMachine? Miner => Building.Of(building.Group) is { Line.Mine: var mine } place && place == mine ? FindFirst(Machines) : null;

    /// <summary>Builds it as soon as the player has eyes for it. If he has bought several by then, the last one comes in place of them all.</summary>
    public void Begin()
    {
        if (!IsBeingBuilt)
        {
            work = StartRoutine(Build());
        }
    }

    private IEnumerator<Wait> Build()
    {
        int level;

        do
        {
            // A vehicle brings that of a warehouse, and by then the view has set off to it. All others are answered at once.
            if (WindowService.IsSiteHidden || Building.Of(building.Group).IsWarehouse)
            {
                yield return Wait.Until(() => !WindowService.IsSiteHidden);
                yield return Wait.NextFrame;
            }

            yield return Wait.Until(() => !IsCurrent || CameraPilot.I is not { SecondsHeld: > 0 });

            // Whoever has turned to another building wants to see that.
            if (IsCurrent)
            {
                ArrivalSignal.Dispatch([.. FindSights()]);
                yield return CameraPilot.Arrival;
            }

            (Miner?.Joy ?? building).Rejoice(Feast.Small);
            builders.PullDown();
            level = building.Level;
            model.Show(level);

            if (Miner is { } miner)
            {
                yield return Wait.Seconds(SecondsToChange);
                Machines.ToList().ForEach(static machine => machine.Change());

                if (WindowService.SeenSite.Shows(miner.SceneObject.WorldPosition))
                {
                    TellName(level + 1, miner.Foot);
                    SiteJoy.Begin(WindowService.SeenSite, miner.Joy);
                }
            }

            yield return Wait.Until(() => !model.IsChanging);
            Host.Current.Routines.Start(Crown());

            // Whoever has gone on meanwhile finds it there.
            if (Miner == null && IsSeen)
            {
                TellName(level + 1, Plot.FootAt(SceneObject.WorldPosition));

                // It lies on the ground, and around a house on a hill that would hang in the air.
                if (SceneObject.WorldPosition.Y < HillHeight)
                {
                    RingOfLight.Shine(SceneObject, HaloRadius, ShineSeconds);
                }
            }
        }
        while (building.Level > level);
    }

    private void TellName(int tier, Vector3 foot)
    {
        Sounds.NewMine.Play(SceneObject);
        var name = HudService.GetElement("new_house", foot);
        name?.SetText(FindWords(tier));

        if (name != null && CameraPilot.I is { HasMoreToShow: true })
        {
            Host.Current.Routines.Start(Fade(name));
        }
    }

    /// <summary>The name goes as soon as the view goes on to all of it: there it would only lie in the way.</summary>
    private static IEnumerator<Wait> Fade(HUDElementViewBase name)
    {
        yield return Wait.Until(() => !name.IsAlive() || CameraPilot.I is not { IsOnItsWay: false });

        if (name.IsAlive())
        {
            ((WorldPin)name.SceneObject).AnimateAlpha(0).Over(SecondsToFade).Then(name.SceneObject.Destroy);
        }
    }

    /// <summary>The name of the tier, and how much there is to buy in it now. A warehouse sells nothing new: it has grown with its vehicles.</summary>
    private string FindWords(int tier) => Building.Of(building.Group).IsWarehouse
        ? Localization.GetTranslation("upgrade_new_warehouse", Fleet.VehiclesOf(tier))
        : $"{Localization.GetTranslation("upgrade_build_stage_bar", tier)}\n"
            + Localization.GetTranslation("upgrade_tier_levels", EnvironmentModel.CountLevelsLeft(building.Group, tier));

    /// <summary>First the machine of a mine, or the house alone as long as it is built, and then all that changes.</summary>
    private IEnumerable<(Vector3 Foot, Vector3 Top)> FindSights()
    {
        // What was bought for the old house stands beside the new one as well.
        var (old, place, top) = (Extent.Of(building), SceneObject.WorldPosition, building.Top);
        var house = Extent.Around(place + Plot.Low, place + Plot.High + ToNewRoof, top + old.Low, top + old.High + ToNewRoof);
        List<Vector3> others = [.. building.Wall?.Places ?? [], .. Machines.SelectMany(static machine => machine.Corners)];

        if (Miner is { } miner)
        {
            yield return Extent.Around([.. miner.Corners, miner.Joy!.Top + ToNewRoof]).At(default);
        }
        else if (others.Count > 0)
        {
            yield return house.At(default);
        }

        yield return Extent.Around([house.Low, house.High, .. others]).At(default);
    }

    /// <summary>The wall runs around all of it as soon as the player sees that, and a furnace follows. Then all rejoice.</summary>
    private IEnumerator<Wait> Crown()
    {
        var machines = Miner == null ? Machines.ToList() : [];

        if (building.Wall != null || machines.Count > 0)
        {
            yield return Wait.Until(static () => CameraPilot.I is not { HasMoreToShow: true });
            building.Wall?.Rise(building.Level + 1, SceneObject.WorldPosition);
            yield return Wait.Seconds(SecondsToChange);
            machines.ForEach(static machine => machine.Change());
        }

        if (IsSeen)
        {
            SiteJoy.Begin(WindowService.SeenSite, FindFirst(machines)?.Joy ?? building);
        }
    }

    private static TierMachine? FindFirst(IEnumerable<TierMachine> machines) => machines.FirstOrDefault(static machine => machine.Joy != null);
}
