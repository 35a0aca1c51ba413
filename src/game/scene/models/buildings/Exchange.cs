using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Turns goods into money, under a coin that grows with each tier.</summary>
public sealed class Exchange : Structure
{
    private static readonly Action<MeshBuilder, Palette>[] Houses = [DrawStall, DrawOffice, DrawTemple, DrawPalace];

    private const int CoinsInShower = 9;

    private static readonly (float Radius, float Height)[] Coins =
        [(1.2f, 6.4f), (1.2f, 11.6f), (1.7f, 11.6f), (1.8f, 14.4f)];

    private readonly Bounce leap = new() { Height = 2, Seconds = 0.8f };
    private readonly Particles shower;

    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public Exchange(Palette palette, int tier)
        : base("Exchange", SharedMesh.Of(Draw, palette, tier))
    {
        shower = Clouds.Coins(palette);
        var (radius, height) = Coins[tier - 1];
        Coin = new Part("Coin", SharedMesh.Of(DrawCoin, palette, radius), new Vector3(0, height, -1.4f))
        {
            Pitch = -26,
        };
        Coin.Add(new Sway(Vector3.UnitY, 28, 5.2f));
        Coin.Add(leap);
        Coin.Add(shower);
        Coin.Add(new Extra(1, tiers => SharedMesh.Of(DrawRays, radius, tiers)) { IsPrize = true, Room = Vector3.Zero });
        Add(Coin);
        ExchangeFittings.Fit(this, palette, tier);
    }

    /// <summary>It turns over the roof, where the money rises.</summary>
    public Part Coin { get; }

    /// <summary>Shows that money has come in.</summary>
    public void Rejoice()
    {
        leap.Begin();
        shower.Burst(CoinsInShower);
    }

    private static void Draw(MeshBuilder mesh, Palette palette, int tier) =>
        Houses[tier - 1](mesh.Plinth(palette, 13, 12).At(0, 0, -0.6f), palette);

    private static void DrawStall(MeshBuilder site, Palette palette)
    {
        site.Box(7.4f, 0.35f, 5.4f, Paint.Wood.Shade(1.1f), 0.1f);
        site.At(0, 0.3f, -0.9f).Box(5.6f, 2.6f, 3, Paint.Wood);

        foreach (var board in site.At(0, 0.3f, 0.62f).Row(7, 0.85f))
        {
            board.Box(0.14f, 2.6f, 0.12f, Paint.DarkWood, 0);
        }

        // The hatch, its counter and the roof above.
        site.At(0, 1.4f, 0.56f).Box(4, 1.2f, 0.3f, 0x5A3D34, 0);
        site.At(0, 1.3f, 1).Box(4.4f, 0.22f, 1.1f, Paint.White, 0.08f);
        site.At(0, 2.9f, -1.15f).Box(6.2f, 0.4f, 2.7f, palette.Warm.Shade(0.9f));
        site.At(0, 3.05f, 1).Awning(6.3f, 2.5f, palette.Warm, 8);

        foreach (var post in site.At(0, 0.3f, 2).Row(2, 5.8f))
        {
            post.Box(0.2f, 2.6f, 0.2f, Paint.White, 0);
        }

        site.At(0, 3.3f, -0.8f).Box(0.24f, 1.6f, 0.24f, Paint.DarkWood, 0);
        site.At(5.4f, 0, 2.6f).Barrel(Paint.Wood);
        site.At(-5.2f, 0, 2.8f).Crate();
    }

    private static void DrawOffice(MeshBuilder site, Palette palette)
    {
        site.Box(9, 0.5f, 7.6f, Paint.White, 0.14f);
        var hall = site.At(0, 0.45f, -0.8f);
        hall.Box(7, 6, 4.8f, palette.Wall, 0.15f);
        hall.Box(7.2f, 0.6f, 5, palette.Cool, 0.1f);
        hall.At(0, 0, 2.45f).Door(palette.Warm, 1.7f, 2.7f);

        foreach (var floor in (ReadOnlySpan<float>)[1.65f, 4.2f])
        {
            hall.At(-2.4f, floor, 2.45f).Window(0.9f, 1.2f);
            hall.At(2.4f, floor, 2.45f).Window(0.9f, 1.2f);
            hall.At(3.55f, floor, 0, yaw: 90).Window(1.2f, 1.2f);
        }

        var roof = hall.At(0, 5.9f, 0);
        roof.Box(7.6f, 0.5f, 5.4f, Paint.White);
        roof.At(0, 0.45f, 0).Gable(7.4f, 5.2f, 1.8f, palette.Cool, Paint.White, 0.2f, 6);
        roof.At(0, 2.45f, 0).Cylinder(0.9f, 0.7f, Paint.White);
        roof.At(0, 3.15f, 0).Dome(0.85f, 0.8f, palette.Treasure);

        // A porch with a gable of its own on two columns.
        site.At(-1.9f, 0.5f, 2.5f).Column(3.4f);
        site.At(1.9f, 0.5f, 2.5f).Column(3.4f);
        var porch = site.At(0, 3.9f, 1.6f, yaw: 90);
        porch.Box(3.2f, 0.4f, 5, Paint.White, 0.1f);
        porch.At(0, 0.35f, 0).Gable(3, 4.6f, 1.3f, palette.Cool, Paint.White, 0.2f, 3);
        site.At(0, 4.75f, 3.2f, pitch: 90).Coin(palette, 0.6f, 0.16f);
    }

    private static void DrawTemple(MeshBuilder site, Palette palette)
    {
        var hall = site.Steps(10.4f, 8.8f);
        hall.At(0, 0, -0.8f).Box(8.2f, 4.2f, 5.6f, palette.Wall, 0.15f);
        hall.At(0, 0, -0.8f).Box(8.4f, 0.6f, 5.8f, palette.Warm, 0.1f);
        hall.Columns(4, 7, 3, 4.1f, Paint.White);
        hall.At(0, 4.1f, 0.1f).Box(9, 0.7f, 7.6f, Paint.White, 0.14f);
        hall.At(0, 4.75f, 0.1f, yaw: 90).Gable(7.4f, 8.8f, 1.9f, palette.Warm, Paint.White, 0.25f);
        hall.At(0, 5.45f, 3.9f, pitch: 90).Coin(palette, 0.7f, 0.16f);
        hall.At(0, 0, 2.05f).Door(palette.Noble, 2, 3.4f);

        foreach (var place in hall.At(0, 1.5f, 2.05f).Row(2, 5))
        {
            place.Window(0.9f, 1.6f);
        }

        hall.At(4.15f, 1.3f, -1.9f, yaw: 90).Window(1, 1.7f);
        hall.At(4.15f, 1.3f, 0.3f, yaw: 90).Window(1, 1.7f);
        hall.At(0, 6.1f, -0.9f).Cylinder(1.9f, 1.3f, Paint.White, segments: 14);
        hall.At(0, 7.2f, -0.9f).GoldDome(palette, 1.8f);
    }

    private static void DrawPalace(MeshBuilder site, Palette palette)
    {
        var hall = site.Steps(11.8f, 10);
        hall.At(0, 0, -0.9f).Box(9.8f, 4.8f, 6.4f, Paint.White, 0.15f);
        hall.At(0, 0, -0.9f).Box(10, 0.6f, 6.6f, palette.Noble, 0.1f);
        hall.At(0, 4, -0.9f).Box(10.1f, 0.3f, 6.7f, palette.Treasure, 0.08f);
        hall.Columns(6, 9.2f, 3.3f, 4.7f, palette.Treasure);
        hall.At(0, 4.7f, 0.1f).Box(11, 0.8f, 8.6f, Paint.White, 0.14f);
        hall.At(0, 5.45f, 0.1f, yaw: 90).Gable(8.4f, 10.8f, 2.1f, palette.Noble, Paint.White, 0.25f, 6);
        hall.At(0, 6.3f, 4.4f, pitch: 90).Coin(palette, 0.8f, 0.18f);
        hall.At(0, 0, 2.35f).Door(palette.Noble, 2.2f, 3.8f);

        foreach (var side in hall.At(0, 1.7f, 2.35f).BothSides())
        {
            side.At(2, 0, 0).Window(0.8f, 1.8f, palette.Treasure);
            side.At(3.6f, 0, 0).Window(0.8f, 1.8f, palette.Treasure);
        }

        hall.At(4.95f, 1.5f, -2.2f, yaw: 90).Window(1, 1.9f, palette.Treasure);
        hall.At(4.95f, 1.5f, 0.2f, yaw: 90).Window(1, 1.9f, palette.Treasure);

        foreach (var turret in hall.At(0, 5.3f, -2.6f).Row(2, 9))
        {
            turret.Box(2.2f, 2.6f, 2.2f, Paint.White);
            turret.At(0, 2.5f, 0).GoldDome(palette, 1);
            turret.At(0, 3.7f, 0).Flag(palette.Warm, 1.9f);
        }

        hall.At(0, 6.5f, -0.9f).Rotunda(palette, 2.5f);
    }

    /// <summary>With each tier that is complete the coin shines farther.</summary>
    private static void DrawRays(MeshBuilder mesh, float radius, int tiers)
    {
        foreach (var ray in mesh.At(0, 0, -0.2f, pitch: 90).Ring(10, radius))
        {
            ray.At(0, 0, 0, pitch: 90).Lathe([(radius * 0.4f, 0), (0, radius + (tiers * 0.1f))], Paint.Gold, 4);
        }
    }

    private static void DrawCoin(MeshBuilder mesh, Palette palette, float radius)
    {
        var coin = mesh.At(0, 0, radius * -0.12f, pitch: 90);
        coin.Coin(palette, radius, radius * 0.24f, 20);
        coin.At(0, radius * 0.16f, 0, yaw: 45).Box(radius * 0.6f, radius * 0.1f, radius * 0.6f, palette.Treasure, 0);
    }
}
