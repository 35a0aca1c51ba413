using Engine.Events;
using Shaftwell.Production;

namespace Shaftwell.Ui;

/// <summary>A tab for each building of a line. Buildings that stand alone have none.</summary>
internal sealed class BuildingTabs
{
    private readonly WindowFrame frame;
    private readonly Tab[] tabs;
    private UpgradeGroups[] line = BuildingLook.Lines[0];

    public BuildingTabs(WindowFrame frame)
    {
        this.frame = frame;
        tabs = [.. line.Select((_, i) => CreateTab(i))];
        Array.ForEach(tabs, frame.Tabs.Add);
    }

    /// <summary>The player turns to another building.</summary>
    public Event<UpgradeGroups> Chosen { get; } = new();

    public void Show(UpgradeGroups group)
    {
        var found = BuildingLook.Lines.FirstOrDefault(candidate => candidate.Contains(group));
        frame.HasTabs = found != null;

        if (found == null)
        {
            return;
        }

        line = found;

        for (var i = 0; i < tabs.Length; i++)
        {
            var look = BuildingLook.Of(line[i]);
            tabs[i].Icon = look.Icon;
            tabs[i].Text = look.TabText;
        }

        tabs[Array.IndexOf(line, group)].IsChosen = true;
    }

    private Tab CreateTab(int index)
    {
        var tab = new Tab { Widths = (424, 254) };
        tab.Control.Changed.Add(isChosen =>
        {
            if (isChosen)
            {
                Chosen.Raise(line[index]);
            }
        });
        return tab;
    }
}
