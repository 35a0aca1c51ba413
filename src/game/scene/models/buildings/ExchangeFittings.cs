using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What an exchange gets while it earns more. A stall becomes a small market hall, and that stays around each larger house. All of it is
/// large, since each purchase makes one part higher.
/// </summary>
internal static class ExchangeFittings
{
    /// <summary>So high it can become.</summary>
    private const int Storeys = 4;

    /// <summary>Where each house has room for towers: how far from each other, how high, and how far in front of its middle.</summary>
    private static readonly Vector3[] Roofs = [new(4.2f, 3.2f, -1.3f), new(6.3f, 6.5f, -2.3f), new(7.7f, 5.5f, -3), new(9.4f, 6.2f, 1)];

    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public static IEnumerable<Extra> Of(Palette palette, int tier)
    {
        var roof = Roofs[tier - 1];
        var side = tier == Building.Tiers ? 5.9f : 5;
        return
        [
            Make(1, DrawWing, () => palette.OfRank.Cool, new Vector3(-side, 0, -0.9f)),
            Make(2, DrawForecourt, () => palette.OfRank, new Vector3(0, 0, tier == 1 ? 3.6f : 4.7f)),
            Make(3, DrawWing, () => palette.OfRank.Noble, new Vector3(side, 0, -0.9f)),
            Make(4, DrawTurrets, () => (palette.OfRank.Warm, roof.X), roof with { X = 0 }),
        ];
    }

    /// <summary>None gets wider: a higher roof would hide the coin over it.</summary>
    private static Extra Make<TLook>(int order, Action<MeshBuilder, TLook, int> draw, Func<TLook> look, Vector3 place) =>
        new(order, Storeys, Extra.Storeys(draw, look), place + new Vector3(0, Houses.PlinthHeight, -0.6f), isStanding: true)
        {
            Room = Vector3.Zero,
        };

    /// <summary>Another counter under a roof of its own, and rooms above it.</summary>
    private static void DrawWing(MeshBuilder wing, Ink roof, int storeys)
    {
        const float height = 2.7f;

        for (var i = 0; i < storeys; i++)
        {
            var storey = wing.At(0, i * height, 0);
            storey.Box(2.8f, 2.5f, 3, i == 0 ? Paint.Wood.Shade(1.1f) : Paint.White, 0.1f);
            storey.At(0, 2.55f, 1.4f).Awning(3.2f, 2.1f, roof, 5);

            if (i > 0)
            {
                storey.At(0, 0.9f, 1.5f).Window(1.8f, 1.1f);
            }
        }

        wing.At(0, 1.2f, 1.7f).Box(2.5f, 0.22f, 0.9f, Paint.White, 0.08f);
        wing.At(0, ((storeys - 1) * height) + 2.5f, -0.5f).Box(3.1f, 0.35f, 2.3f, roof.Shade(0.9f));
    }

    /// <summary>A carpet leads to the door, between money that nobody has time to put away.</summary>
    private static void DrawForecourt(MeshBuilder front, Palette palette, int storeys)
    {
        front.At(0, 0, 0.6f).Box(2.2f, 0.1f, 3, Paint.Red, 0);

        foreach (var side in front.BothSides())
        {
            foreach (var z in (ReadOnlySpan<float>)[-0.4f, 1.8f])
            {
                side.At(1.5f, 0, z).Cylinder(0.2f, 1.2f, palette.Treasure, segments: 8);
                side.At(1.5f, 1.3f, z).Ball(0.32f, palette.Treasure, 6, 4);
            }

            var table = side.At(4, 0, 0);
            table.Box(3, 0.9f, 2.6f, palette.Cool, 0.14f);
            table.At(0, 0.8f, 0).Box(3.2f, 0.2f, 2.8f, Paint.White, 0.08f);
            table.At(-0.8f, 1, -0.6f, scale: 1.8f).CoinPiles(palette, 1 + (storeys * 4), storeys * 2);
        }
    }

    /// <summary>Rooms over the roof, one on each side of the coin.</summary>
    private static void DrawTurrets(MeshBuilder house, (Ink Roof, float Distance) key, int storeys)
    {
        foreach (var turret in house.Row(2, key.Distance))
        {
            for (var i = 0; i < storeys; i++)
            {
                var storey = turret.At(0, i * 2.3f, 0);
                storey.Box(1.9f, 1.7f, 1.9f, Paint.White);
                storey.At(0, 0.4f, 0.95f).Window(0.8f, 0.9f);
                storey.At(0, 1.7f, 0).PyramidRoof(1.75f, 1.7f, key.Roof);
            }
        }
    }
}
