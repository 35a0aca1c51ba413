using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Statistics;

/// <summary>What one line earns. The best one wears a crown.</summary>
public sealed class MineGeneralStatisticsPanel : View
{
    private static readonly TextStyle UnitStyle = Letters.Value with { Size = 30 };
    private static readonly BoxLook DefaultBG = Boxes.Card with { Radius = 30 };
    private static readonly BoxLook LockedBG = Boxes.LockedCard with { Radius = 30 };
    private static readonly BoxLook BestBG = Boxes.Button(new Tone(0xFFF08A, 0xFFB11E, 0xC66400), 8, 30) with
    {
        Shadow = new Shadow(((Colour)0xFFE14A).WithAlpha(0.8f), 0, 12), Gloss = 0,
    };

    private readonly Graphic card = new() { Share = 1, Height = 172 };
    private readonly Column open = new() { Anchor = Anchor.Fill, Padding = new Edges(12, 6, 12, 8) };
    private readonly Column locked = new() { Anchor = Anchor.Fill, Padding = new Edges(12, 14, 12, 12), Spacing = 6 };
    private readonly Label incomeValue = new() { Style = Letters.Name with { Size = 46 } };
    private readonly Label unit = new(Localization.GetTranslation("statpanel_per_minute"));
    private readonly Image crown = new()
    {
        Sprite = Icons.Crown, Anchor = Anchor.TopRight, Pivot = new Vector2(0.5f), Offset = new Vector2(-14, 8),
        Size = new Vector2(72), Roll = -12,
    };

    public MineGeneralStatisticsPanel(Line line)
    {
        Group = line.Group;
        var look = line.Look;
        open.Add(new Row
        {
            Spacing = 6, Across = Placing.Middle,
            Content =
            {
                new Image { Sprite = look.Icon, Size = new Vector2(64) },
                new Label(look.Title) { Style = Letters.Name with { Size = 34 }, Share = 1, Align = Placing.Start },
            },
        });
        open.Add(incomeValue);
        open.Add(unit);
        locked.Add(new Element
        {
            Height = 84,
            Content =
            {
                new Image { Sprite = look.Icon, IsGrey = true, Alpha = 0.6f, Size = new Vector2(80) },
                new Image { Sprite = Icons.Lock, Offset = new Vector2(32, -16), Size = new Vector2(56) },
            },
        });
        locked.Add(new Label(look.Title) { Style = Letters.Value });
        card.Add(open);
        card.Add(locked);
        card.Add(crown);
        card.Add(this);
        Activate();
    }

    public BuildingsGroups Group { get; }

    public Element Card => card;

    public void Activate() => Show(DefaultBG, isOpen: true);

    public void Deactivate() => Show(LockedBG, isOpen: false);

    public void SetAsBestMine()
    {
        Show(BestBG, isOpen: true);
        crown.Active = true;
        unit.Style = UnitStyle with { Colour = 0x7A4A00 };
    }

    public void SetValue(double value) => incomeValue.Text = StringHelper.ToIdleFormat(value);

    private void Show(BoxLook background, bool isOpen)
    {
        card.Look = background;
        open.Active = isOpen;
        locked.Active = !isOpen;
        crown.Active = false;
        unit.Style = UnitStyle;
    }
}
