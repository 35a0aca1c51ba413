using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Where managers work in a building. Until there are any, it says when they come, unless the screen needs its room for
/// upgrades.
/// </summary>
public sealed class ManagerPlaces : Row
{
    private readonly Label closedText = new() { Style = EmptyPlace.Style };
    private readonly EmptyPlace closed = new() { Share = 1, Height = ManagerPlace.PlaceHeight };

    public ManagerPlaces()
    {
        Spacing = 12;
        closed.Add(new Image { Sprite = Icons.Lock, Size = new Vector2(70) });
        closed.Add(closedText);
        closed.Add(new Button(closed.Shake));
        Places.ForEach(Add);
        Add(closed);
    }

    public List<ManagerPlace> Places { get; } = [new(), new(), new()];

    public string ClosedText
    {
        set => closedText.Text = value;
    }

    /// <summary>Takes in that places have opened, or that the screen has another shape.</summary>
    public void Refresh() => closed.Active = WideScreen.HasSides && Places.TrueForAll(static place => !place.Active);
}
