using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// A tab for each building of a line. Buildings that stand alone have none. Each tab keeps its place, so that a finger that
/// goes from one to the next finds it.
/// </summary>
internal sealed class BuildingTabs
{
    private const float TabWidth = 313;

    private readonly WindowFrame frame;
    private readonly TabToggleResizeable[] tabs;
    private readonly BuildingFlow[] flows;
    private Building[] line = Line.Gold.Chain;

    public BuildingTabs(WindowFrame frame)
    {
        this.frame = frame;
        flows = Array.ConvertAll(line, static _ => new BuildingFlow());
        tabs = [.. line.Select((_, i) => CreateTab(i))];
        Array.ForEach(tabs, frame.Tabs.Add);
    }

    /// <summary>The player turns to another building.</summary>
    public Event<UpgradeGroups> Chosen { get; } = new();

    public void RefreshTabs(UpgradeGroups group)
    {
        var building = Building.Of(group);
        var chain = building.Line?.Chain ?? [];
        var place = Array.IndexOf(chain, building);
        frame.HasTabs = place >= 0;

        if (place < 0)
        {
            return;
        }

        line = chain;

        for (var i = 0; i < tabs.Length; i++)
        {
            var look = BuildingLook.Of(line[i].Group);
            tabs[i].Icon = look.Icon;
            tabs[i].Text = look.TabText;
            flows[i].Building = line[i];
        }

        tabs[place].IsChosen = true;
    }

    public bool LeadTo(UpgradeGroups group) => frame.HasTabs && line.Contains(Building.Of(group));

    /// <summary>Marks the building that sells the best purchase, and says what that brings. Once the player is there, its rows tell the rest.</summary>
    public void Advise(Purchase? best)
    {
        foreach (var (i, tab) in tabs.Index())
        {
            tab.IsAdvised = frame.HasTabs && line[i] == best?.Building && !tab.IsChosen;
            flows[i].Promise = tab.IsAdvised ? best!.Gain : 0;
        }
    }

    /// <summary>Calls the player to the one that is marked.</summary>
    public void PointOut() => Array.Find(tabs, static tab => tab.IsAdvised)?.PointOut();

    private TabToggleResizeable CreateTab(int index)
    {
        var tab = new TabToggleResizeable { Widths = (TabWidth, TabWidth), Note = flows[index].Chip };
        tab.Control.Changed.Add(isChosen =>
        {
            if (isChosen)
            {
                Chosen.Raise(line[index].Group);
            }
        });
        return tab;
    }
}
