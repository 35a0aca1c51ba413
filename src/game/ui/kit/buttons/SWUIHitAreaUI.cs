namespace Shaftwell.Ui;

/// <summary>
/// Lets an element be hit beside its picture: by a padding, and where the screen is small by as much as a finger needs.
/// </summary>
public sealed class SWUIHitAreaUI : Component
{
    private Fill? drawing;

    public Edges Padding
    {
        get;
        set
        {
            field = value;
            Validate();
        }
    }

    /// <summary>The most that it may grow on each side, if its neighbours are near.</summary>
    public Edges? MaxExpand
    {
        get;
        set
        {
            field = value;
            Validate();
        }
    }

    /// <summary>How much of what is missing to a finger's size is added, from 0 to 1.</summary>
    public float AdaptInfluence { get; set; } = 1;

    private Element Element => (Element)SceneObject;

    /// <summary>Measures it anew.</summary>
    public void Validate()
    {
        var settings = SWUISettings.Def.HitSizeAdaptSettings;
        var unitsPerCm = settings.GetUnitsPerCm();
        var padded = Capped(Padding);
        var size = Element.ActualSize + padded.Size;
        var x = settings.GetExpansion(size.X, unitsPerCm) * AdaptInfluence;
        var y = settings.GetExpansion(size.Y, unitsPerCm) * AdaptInfluence;
        Element.TapMargin = Capped(new Edges(padded.Left + x, padded.Top + y, padded.Right + x, padded.Bottom + y));
        Draw();
    }

    /// <summary>Leaves all taps on what lies in the element to the element itself.</summary>
    public void DisableRaycastForParentAndSiblings() => Disable(Element);

    protected override void SwitchedOn()
    {
        // What is missing to a finger's size shows only when it has one itself.
        if (SWUISettings.Def.HitSizeAdaptSettings.Enabled)
        {
            Element.LayOut();
        }

        Validate();
    }

    private static void Disable(Element parent)
    {
        foreach (var child in parent.Children.OfType<Element>())
        {
            child.TakesTaps = false;
            Disable(child);
        }
    }

    private Edges Capped(Edges edges) => MaxExpand is not { } most ? edges : new Edges(
        MathF.Min(edges.Left, most.Left), MathF.Min(edges.Top, most.Top),
        MathF.Min(edges.Right, most.Right), MathF.Min(edges.Bottom, most.Bottom));

    private void Draw()
    {
        if (SWUISettings.Def.DebugDraw && drawing == null)
        {
            drawing = new Fill
            {
                Tint = SWUISettings.Def.HitShapeDebugColor, Anchor = Anchor.Fill, IsInLayout = false, TakesTaps = false,
            };
            Element.Add(drawing);
        }

        if (drawing != null)
        {
            var margin = Element.TapMargin;
            drawing.Active = SWUISettings.Def.DebugDraw;
            drawing.Inset = new Edges(-margin.Left, -margin.Top, -margin.Right, -margin.Bottom);
        }
    }
}
