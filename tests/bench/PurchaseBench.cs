using System.Diagnostics;
using Engine.Time;
using Gallery;
using Shaftwell;
using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Wicker.Models;

namespace Bench;

/// <summary>Whether the picture stutters while the site answers what was bought, beside the same site at rest.</summary>
internal static class PurchaseBench
{
    private const int FramesPerPurchase = 6;
    private const double LoadingSeconds = 20;
    private const double SecondsToOpen = 2;
    private const double SecondsToPaint = 6;
    private const int LastRankInDesert = 8;

    private static readonly int Pace = Measure.Pace(60);

    public static void Run()
    {
        var options = Options.Read(["", Path.GetTempPath(), "--rank", "6"])!;
        using var game = new FilmedGame(options, new ThreadBackground()) { Pace = Pace };
        game.Play(LoadingSeconds);
        var root = game.Root;
        var offers = Building.Of(UpgradeGroups.GoldMine).Upgrades
            .Select(kind => root.Get<EnvironmentModel>().GetUnitModel(kind.Type)!).ToList();
        root.Get<ShowBuildingSignal>().Dispatch(UpgradeGroups.GoldMine);
        game.Play(SecondsToOpen);
        Compare(game, "a held price", frame =>
        {
            if (frame % FramesPerPurchase == 0)
            {
                offers[frame / FramesPerPurchase % offers.Count].Buy(spendMoney: false);
            }
        });
        root.Get<CloseWindowSignal>().Dispatch(WindowLayers.Window);
        game.Play(SecondsToOpen);
        var tiers = root.Get<TiersModel>();
        root.Get<IMiningRewardService>().AddCoins(1e9);
        Compare(game, "a new tier", frame => Once(frame, () => tiers.UpgradeTierLevel(UpgradeGroups.GoldRefinery)));
        Compare(game, "a new mine", frame => Once(frame, () => BuyMine(root)));
        Compare(game, "a new site", frame => Once(frame, root.Get<PrestigeSwitchedSignal>().Dispatch));
        ShowNextLand(root);
        game.Play(SecondsToPaint);
        Compare(game, "a new land", frame => Once(frame, () => ReachIt(root)));
    }

    /// <summary>In the game a feast hides it until all of it is painted.</summary>
    private static void ShowNextLand(GameRoot root)
    {
        root.Get<IPlayerModel>().Level = LastRankInDesert;
        root.Get<Unveiling>().LookAhead();
    }

    private static void ReachIt(GameRoot root)
    {
        root.Get<IPlayerModel>().Level++;
        root.Get<PrestigeSwitchedSignal>().Dispatch();
    }

    /// <summary>The camera is there already.</summary>
    private static void BuyMine(GameRoot root)
    {
        var units = root.Get<EnvironmentModel>();
        var mine = root.Get<GameFlowModel>().GetBuilding(UpgradeGroups.DiamondMine)!;
        units.GetUnitModel(Line.Gold.OreVehicles.Amount)!.Level = Line.Diamond.Mine.Offer!.Vehicles.Ore;
        units.GetUnitModel(Line.Gold.Lorries.Amount)!.Level = Line.Diamond.Mine.Offer.Vehicles.Lorries;
        CameraMovementByFingerInsideBounds.I!.SetPosition(mine.CameraPosOverMine);
        mine.Buy();
    }

    private static void Once(int frame, Action action)
    {
        if (frame == 0)
        {
            action();
        }
    }

    private static void Compare(FilmedGame game, string what, Action<int> act)
    {
        Count(game, $"site at rest, before {what}", static _ => { });
        Count(game, what, act);
    }

    private static void Count(FilmedGame game, string what, Action<int> act)
    {
        var times = new double[Measure.Length(3 * Pace)];
        var work = new double[times.Length];

        for (var i = 0; i < times.Length; i++)
        {
            var watch = Stopwatch.StartNew();
            var before = Environment.CpuUsage.TotalTime;
            act(i);
            game.PlayFrame();
            times[i] = watch.Elapsed.TotalMilliseconds;
            work[i] = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
        }

        Array.Sort(times);
        Console.WriteLine(
            $"{what,-48}{times.Average(),10:0.0} ms a frame, one in twenty over {times[times.Length * 19 / 20]:0} ms, "
            + $"the longest {times[^1]:0} ms; {work.Average():0.0} ms of all processors, at most {work.Max():0}");
    }
}
