namespace Engine.Canvas;

/// <summary>
/// What lies in it is drawn together, above the layers of lower order and beyond the masks of its parents. Elements are
/// seen only below a layer; one without a parent is as large as the screen.
/// </summary>
public class CanvasLayer : Element
{
    public CanvasLayer(string name = "")
        : base(name)
    {
        Anchor = Anchor.Fill;
    }

    /// <summary>Higher ones lie in front; among equal ones those that came later.</summary>
    public int Order
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;

            if (IsActive)
            {
                Host.Current.Canvas.Remove(this);
                Host.Current.Canvas.Add(this);
            }
        }
    }

    protected override void ActivityChanged()
    {
        base.ActivityChanged();

        if (IsActive)
        {
            Host.Current.Canvas.Add(this);
        }
        else
        {
            Host.Current.Canvas.Remove(this);
        }
    }
}
