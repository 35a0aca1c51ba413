using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Stands above the managers' cards: how many there are, their order, and whether they look for work.</summary>
internal sealed class StaffHead : Row
{
    private readonly Label amount = new() { Style = Letters.Bright, Anchor = Anchor.Fill, Inset = new Edges(14, 0) };
    private readonly ToggleView activeToggle = new() { LetsTapsThrough = true };
    private readonly Card autoAssign = new()
    {
        Share = 1, Height = 106, Padding = new Edges(20, 8, 12, 14), Spacing = 10,
    };

    public StaffHead()
    {
        Spacing = 12;
        Across = Placing.Middle;
        autoAssign.TakesTaps = true;
        autoAssign.Add(AutoAssignButton);
        autoAssign.Add(new Label(Localization.GetTranslation("staff_auto"))
        {
            Style = Letters.Name, Share = 1, Align = Placing.Start,
        });
        autoAssign.Add(activeToggle);
        Add(new Graphic
        {
            Look = Boxes.Plate with { Radius = 40 }, Size = new Vector2(190, 92), Content = { amount },
        });
        Add(SortButton);
        Add(autoAssign);
        Add(ShopButton);
    }

    public CandyButton SortButton { get; } = new()
    {
        Tone = Tones.Blue, Size = new Vector2(216, 100), Style = Letters.Button with { Size = 44 },
    };

    /// <summary>Leads to the question; the switch only shows the answer.</summary>
    public SWUIButton AutoAssignButton { get; } = new();

    public RoundButton ShopButton { get; } = new(104) { Tone = Tones.Yellow, Icon = Icons.ChestGold };

    public string Amount
    {
        set => amount.Text = value;
    }

    public bool IsAutoAssign
    {
        set => activeToggle.IsOn = value;
    }
}
