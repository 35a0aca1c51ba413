namespace Engine.Canvas;

/// <summary>Puts its children in order. Those that are not <see cref="Element.IsInLayout"/> hold to their anchors.</summary>
public abstract class Arrangement : Element
{
    private Graphic? box;

    /// <summary>Between the children and the edges.</summary>
    public Edges Padding
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>What is seen behind all of them, up to the edges.</summary>
    public Look? Box
    {
        get => box?.Look;
        set
        {
            if (box == null)
            {
                Add(box = new Graphic { Anchor = Anchor.Fill, IsInLayout = false });
                box.SiblingIndex = 0;
            }

            box.Look = value;
        }
    }

    protected sealed override bool ArrangesChildren => true;

    private protected ChildrenInOrder InOrder => new(Children);

    protected override void PlaceChildren()
    {
        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Element { Active: true, IsInLayout: false } free)
            {
                free.PlaceByAnchor();
            }
        }
    }
}
