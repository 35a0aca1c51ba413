using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>Names the building that has to be improved before a mine pays, and the price of that.</summary>
public sealed class FirstStepCard : Card
{
    private readonly SWUIButton button = new();

    public FirstStepCard(UnitModel step)
    {
        var place = BuildingLook.Of(step.Group);
        Across = Placing.Middle;
        Box = Boxes.GoldenCard;
        Add(new Image { Sprite = place.Icon, Size = new Vector2(92) });
        Add(new Label(Localization.GetTranslation("upgrade_first", place.Title)) { Style = Letters.Name, Share = 1, Align = Placing.Start });
        Add(new Chip { Height = 72, Text = Localization.Coins(step.UpgradeCost), Style = new TextStyle { Size = 46 } });
        Add(button);
    }

    /// <summary>The player wants to go there.</summary>
    public Event Tapped => button.Clicked;
}
