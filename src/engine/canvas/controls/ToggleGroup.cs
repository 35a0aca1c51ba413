namespace Engine.Canvas;

/// <summary>Lets one toggle be on at a time.</summary>
public sealed class ToggleGroup
{
    /// <summary>The one that is on, if any ever was.</summary>
    public Toggle? Chosen { get; private set; }

    internal void Answer(Toggle changed)
    {
        if (!changed.IsOn)
        {
            Chosen = Chosen == changed ? null : Chosen;
            return;
        }

        var before = Chosen;
        Chosen = changed;

        if (before != null)
        {
            before.IsOn = false;
        }
    }
}
