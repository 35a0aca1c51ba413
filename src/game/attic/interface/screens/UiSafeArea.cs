namespace Shaftwell.Attic;

/// <summary>Keeps a panel within the part of the screen that notches and round corners leave.</summary>
public class UiSafeArea : Component, IUpdate
{
    /// <summary>What the panel was last fitted into.</summary>
    public ScreenArea? LastSafeArea { get; private set; }

    /// <summary>Whether it keeps clear of what takes away from the width.</summary>
    public bool ConformX { get; init; } = true;

    /// <summary>Whether it keeps clear of what takes away from the height.</summary>
    public bool ConformY { get; init; } = true;

    public void Update() => Refresh();

    protected override void Wake()
    {
        if (SceneObject is Element)
        {
            Refresh();
            return;
        }

        Journal.Error($"Cannot apply safe area - no RectTransform found on {SceneObject.Name}");
        SceneObject.Destroy();
    }

    /// <summary>What the device leaves, in shares of the screen.</summary>
    protected virtual ScreenArea GetSafeArea()
    {
        var screen = Host.Current.Screen;
        var notches = screen.Notches;
        return new ScreenArea(
            notches.Left / screen.Width,
            notches.Bottom / screen.Height,
            1 - (notches.Width / screen.Width),
            1 - (notches.Height / screen.Height));
    }

    protected virtual void ApplySafeArea(ScreenArea area) => Fit(area.Low, area.High);

    protected void Fit(Vector2 low, Vector2 high)
    {
        var panel = (Element)SceneObject;
        panel.Anchor = new Anchor(low, high);
        panel.Inset = 0;
    }

    private void Refresh()
    {
        var area = GetSafeArea();

        if (LastSafeArea != area)
        {
            LastSafeArea = area;
            area = ConformX ? area : area with { X = 0, Width = 1 };
            ApplySafeArea(ConformY ? area : area with { Y = 0, Height = 1 });
        }
    }
}

/// <summary>A part of the screen in shares of it, counted from its lower left corner.</summary>
public readonly record struct ScreenArea(float X, float Y, float Width, float Height)
{
    public Vector2 Low => new(X, Y);

    public Vector2 High => new(X + Width, Y + Height);
}
