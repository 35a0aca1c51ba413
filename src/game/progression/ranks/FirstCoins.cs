using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// The coins that a new player is given with his first rank, and how many upgrades they buy at once. He has bought three by then, and
/// sees that he gets back more than he leaves.
/// </summary>
internal sealed class FirstCoins : PicturedAmounts
{
    public FirstCoins(RankStart start, TextStyle style)
        : base(style, 1.5f * style.Size)
    {
        Spacing = 14;
        Across = Placing.Middle;
        Along = Placing.Middle;
        Add(Icons.Coins, "+" + StringHelper.ToIdleFormat(start.NextCoins));
        Add(new Image { Sprite = Icons.ArrowRight, Size = new Vector2(0.8f * style.Size) });
        Add(Icons.ArrowUp, Localization.Times(start.CountNextUpgrades()));
    }
}
