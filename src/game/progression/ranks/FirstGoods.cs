using System.Numerics;
using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// What a new player keeps when his next rank begins: gems, and the fast-forwards that he has not used yet.
/// </summary>
internal sealed class FirstGoods : Row
{
    public FirstGoods(IMiningPlayerModel player, IInventory inventory)
    {
        Spacing = 12;
        Across = Placing.Middle;
        Along = Placing.Middle;
        Add(Icons.Gem, player.Hard);

        foreach (var item in inventory.Items.Where(static item => item.Good.SecondsToSkip > 0))
        {
            Add(item.Good.Look.Icon, item.Amount);
        }

        Active = Children.Count > 0;
    }

    private void Add(Sprite picture, double amount)
    {
        if (amount >= 1)
        {
            Add(new Image { Sprite = picture, Size = new Vector2(58) });
            Add(new Label(StringHelper.ToIdleFormat(amount)) { Style = Letters.Name });
        }
    }
}
