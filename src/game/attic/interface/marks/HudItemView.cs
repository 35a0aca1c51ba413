using Wicker.Toolbox;

namespace Shaftwell.Attic;

/// <summary>A mark over a thing of the world. It has a look for each state, and can be tapped in place of the thing.</summary>
public sealed class HudItemView : Element
{
    private readonly IReadOnlyList<HudItemTemplate> templates;

    public HudItemView(params IReadOnlyList<HudItemTemplate> templates)
    {
        this.templates = templates;
        Add(new Button(OnTap));

        foreach (var template in templates)
        {
            template.Look.Active = false;
            Add(template.Look);
        }
    }

    /// <summary>The state that it shows.</summary>
    public HudState LastSkin { get; private set; } = HudState.Hide;

    /// <summary>What a tap on it does.</summary>
    public Action? Callback { get; set; }

    /// <summary>Shows a state at a place, and tells whether it looks different now.</summary>
    public bool Skin(HudState state, Vector3 position)
    {
        ((WorldPin)Parent!).Spot = position;

        if (LastSkin == state)
        {
            return false;
        }

        LastSkin = state;

        foreach (var template in templates)
        {
            template.Look.Active = template.State == state;
        }

        return true;
    }

    private void OnTap() => Callback?.Invoke();
}

/// <summary>What a mark shows in one state.</summary>
public sealed record HudItemTemplate(HudState State, Element Look);
