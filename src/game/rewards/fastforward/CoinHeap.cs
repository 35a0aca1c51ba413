using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>More coins than one can carry.</summary>
internal sealed class CoinHeap : Element
{
    private const int Rows = 5;

    public CoinHeap()
    {
        // From the top down, so that each row lies before the one above it.
        for (var row = 0; row < Rows; row++)
        {
            var count = 2 + (row * 3 / 2);

            for (var i = 0; i < count; i++)
            {
                var side = i - ((count - 1) / 2f);
                Add(new Image
                {
                    Sprite = Icons.Coin,
                    Size = new Vector2(112 + (row * 6) + (i * 5 % 3 * 7)),
                    Offset = new Vector2(side * 92, 170 - (row * 62) - (side * side * 5)),
                    Roll = (((i * 7) + (row * 3)) % 5 * 8) - 16,
                });
            }
        }
    }
}
