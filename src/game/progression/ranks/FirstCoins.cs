using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// The coins with which the next rank begins, and how many upgrades they buy at once. So the player sees that he gets back more than
/// he leaves.
/// </summary>
internal sealed class FirstCoins : Row
{
    public FirstCoins(RankStart start, TextStyle amount, TextStyle words)
    {
        Spacing = 24;
        Across = Placing.Middle;
        Along = Placing.Middle;
        Add(new Image { Sprite = Icons.Coins, Size = new Vector2(amount.Size + words.Size) });
        Add(new Column
        {
            Content =
            {
                new Label(StringHelper.ToIdleFormat(start.NextCoins)) { Style = amount, Align = Placing.Start },
                new Label(Localization.GetTranslation("rank_up_buys", start.CountNextUpgrades()))
                {
                    Style = words, Align = Placing.Start,
                },
            },
        });
    }
}
