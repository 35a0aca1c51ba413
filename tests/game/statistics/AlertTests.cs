/*
 * Feeds the alert service with the signals that buildings and vehicles send, and checks when it
 * raises an alert and when it withdraws one. Both announcements are written to one list in the
 * order they come, so a test can compare the whole course of events. Time passes only through
 * run.Play, which matters because a full building has to stay full for a while before it counts.
 */
using Shaftwell.Production;
using Shaftwell.Statistics;
using Shaftwell.Vehicles;
using static Shaftwell.Production.UpgradeGroups;

namespace GameTests.Statistics;

public sealed class AlertTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly StatisticAlertService alerts;
    private readonly List<string> heard = [];

    public AlertTests()
    {
        run.Play(6);
        alerts = run.Get<StatisticAlertService>();
        alerts.Alert.Add(group => heard.Add($"{group} needs help"));
        alerts.AlertDisappear.Add(group => heard.Add($"{group} got some"));
    }

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(11, 30, true)]
    [InlineData(5, 30, false)] // full for a moment only
    [InlineData(11, 70, false)] // long ago
    public void BuildingThatFillsUpTwiceNeedsHelp(double firstFull, double pause, bool needsHelp)
    {
        Report(true, firstFull);
        Report(false, pause);
        Report(true, 9);
        Assert.Empty(heard);
        Report(true, 1.2);

        Assert.Equal(needsHelp, heard.Contains("GoldRefinery needs help"));
        Assert.Equal(needsHelp, alerts.CheckFillAlert(GoldRefinery));
        Assert.Equal(needsHelp, alerts.CheckFillAlert(BuildingsGroups.GoldGroup));
        Assert.Equal(needsHelp, alerts.CheckFillAlert());
        Assert.False(alerts.CheckFillAlert(GoldMine));
    }

    [Fact]
    public void NewRankLeavesAllAlertsBehind()
    {
        Report(true, 11);
        Report(false, 1);
        Report(true, 11);
        Assert.True(alerts.CheckFillAlert());
        // Dropped alerts are announced like answered ones, so listeners can clear their marks.
        run.Get<PrestigeSwitchedSignal>().Dispatch();
        Assert.False(alerts.CheckFillAlert());
        Assert.Contains("GoldRefinery got some", heard);
    }

    [Fact]
    public void OneReportIsEnoughForAnAlertInTime()
    {
        Report(true, 11);
        Report(false, 1);
        // The service measures the time itself: one report and 10.5 quiet seconds raise the alert,
        // and only once.
        run.Get<BuildingFullSignal>().Dispatch(true, GoldRefinery);
        run.Play(10.5);
        Assert.Equal(["GoldRefinery needs help"], heard);
    }

    [Fact]
    public void WarehouseNeedsVehiclesWhenTwoLeaveFullInARow()
    {
        var transport = run.Get<TransportFullSignal>();
        // The false in between breaks the row, so the mine stands at one. The pairs from the
        // exchange and the mini mine raise nothing.
        transport.Dispatch(true, GoldMine);
        transport.Dispatch(false, GoldMine);
        transport.Dispatch(true, GoldMine);
        transport.Dispatch(true, Exchange);
        transport.Dispatch(true, Exchange);
        transport.Dispatch(true, MiniMine);
        transport.Dispatch(true, MiniMine);
        Assert.Empty(heard);

        // This is the second in a row for the mine, whatever others reported meanwhile. The alert
        // goes to its warehouse, not to the mine.
        transport.Dispatch(true, GoldMine);
        Assert.True(alerts.CheckFillAlert(GoldMineWarehouse));
        // Two purchases, yet the alert is withdrawn just once.
        run.Unit(UpgradeTypes.Gold_Lorry_1_Size).Buy(false);
        run.Unit(UpgradeTypes.GoldMineLargeMine).Buy(false);
        Assert.Equal(["GoldMineWarehouse needs help", "GoldMineWarehouse got some"], heard);
        Assert.False(alerts.CheckFillAlert());
    }

    /// <summary>Reports as a building does, many times a second.</summary>
    private void Report(bool full, double seconds)
    {
        for (var passed = 0.0; passed < seconds; passed += 0.1)
        {
            run.Get<BuildingFullSignal>().Dispatch(full, GoldRefinery);
            run.Play(0.1);
        }
    }
}
