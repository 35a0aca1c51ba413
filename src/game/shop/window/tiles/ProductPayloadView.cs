using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>All that a product gives, each thing on a small plate; four of them stand two by two.</summary>
public sealed class ProductPayloadView : Grid
{
    private const float Gap = 6;

    private static readonly Vector2 Plate = new(138, 126);

    public ProductPayloadView(IReadOnlyList<Payload> payloads)
    {
        Columns = ColumnsFor(payloads);
        Cell = Plate;
        Spacing = new Vector2(Gap);
        Size = new Vector2((Columns * (Plate.X + Gap)) - Gap, HeightOf(payloads));

        foreach (var reward in payloads.Select(payload => payload.ToReward()).OfType<RewardUnitBase>())
        {
            var look = RewardLook.Of(reward);
            Add(new Graphic
            {
                Look = Boxes.Plate with { Radius = 24 },
                Content =
                {
                    new Image { Sprite = look.Icon, Size = new Vector2(78), Offset = new Vector2(0, 16) },
                    new Label(reward.Kind is CurrencyType ? look.Amount : Localization.Times(look.Amount))
                    {
                        Anchor = Anchor.Bottom, Offset = new Vector2(0, 4), Size = new Vector2(120, 40),
                        Style = Letters.Bright with { Size = 34 },
                    },
                },
            });
        }
    }

    public static float HeightOf(IReadOnlyList<Payload> payloads)
    {
        var columns = ColumnsFor(payloads);
        return ((payloads.Count + columns - 1) / columns * (Plate.Y + Gap)) - Gap;
    }

    private static int ColumnsFor(IReadOnlyList<Payload> payloads) => payloads.Count == 4 ? 2 : 3;
}
