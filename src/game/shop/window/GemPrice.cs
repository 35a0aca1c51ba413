using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>
/// Writes on a button what something costs in gems. It is grey for as long as the player has fewer, as prices in coins are.
/// </summary>
public sealed class GemPrice(int price) : View
{
    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;

    private PriceButton Button => (PriceButton)SceneObject;

    protected override void Wake()
    {
        Button.Icon = Icons.Gem;
        Button.Text = $"{price}";
        Follow(PlayerModel.Update, _ => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        if (Enabled)
        {
            Button.IsAffordable = PlayerModel.Hard >= price;
        }
    }
}
