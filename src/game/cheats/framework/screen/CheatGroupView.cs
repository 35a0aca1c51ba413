using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>A titled block of entries.</summary>
public sealed class CheatGroupView : CheatViewBase
{
    public void Initialize(CheatGroupReference group)
    {
        Spacing = 12;
        Add(new SectionTitle(group.Name));

        foreach (var entry in group.CheatReferences)
        {
            CreateCheatView(entry);
        }
    }

    private void CreateCheatView(CheatMethodReference entry)
    {
        if (entry.IsHidden)
        {
            return;
        }

        if (entry.MethodType == CheatMethodTypes.Enumerator)
        {
            CreateForEachValue(entry);
        }
        else if (CheatViewConfig.GetView(entry) is { } view)
        {
            this.BuildView(view, entry.ColorScheme).Initialize(entry);
        }
    }

    /// <summary>Sets apart what belongs to one value and what to the next.</summary>
    private void CreateForEachValue(CheatMethodReference enumerator)
    {
        Split();

        foreach (var value in enumerator.Dependencies.GroupBy(static entry => entry.Link?.LinkId))
        {
            Split();

            foreach (var entry in value)
            {
                CreateCheatView(entry);
            }
        }

        void Split() => this.BuildView(new CheatSplitterView(), enumerator.ColorScheme);
    }
}
