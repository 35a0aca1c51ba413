using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>A chest that trembles, flings its lid open and then throws out one thing after the other.</summary>
public sealed class ChestRender : Element
{
    /// <summary>How small it is once it stands below what it has thrown out.</summary>
    private const float OpenScale = 0.66f;

    private const float HopHeight = 120;
    private const double HopSeconds = 0.38;
    private const double TrembleSeconds = 0.42;

    private static readonly Dictionary<ChestTypes, (Sprite Closed, Sprite Open)> Chests = new()
    {
        [ChestTypes.Free] = (Icons.ChestWood, Icons.ChestWoodOpen),
        [ChestTypes.Rare] = (Icons.ChestSilver, Icons.ChestSilverOpen),
        [ChestTypes.Epic] = (Icons.ChestRoyal, Icons.ChestRoyalOpen),
        [ChestTypes.Prestige] = (Icons.ChestGold, Icons.ChestGoldOpen),
        [ChestTypes.Custom] = (Icons.ChestGold, Icons.ChestGoldOpen),
    };

    private readonly Image picture = new() { Size = new Vector2(620) };
    private readonly StarBurst stars = new(16, speed: 1900)
    {
        Offset = new Vector2(0, 90), PictureSize = 150,
    };

    private readonly Element sparkles = new()
    {
        Content =
        {
            new Sparkle(116) { Offset = new Vector2(322, 316) },
            new Sparkle(86, 0.5) { Offset = new Vector2(-320, 276) },
            new Sparkle(72, 0.9) { Offset = new Vector2(20, 396) },
            new Sparkle(66, 0.3) { Offset = new Vector2(-358, -104) },
            new Sparkle(64, 0.7) { Offset = new Vector2(360, -84) },
        },
    };

    private ChestTypes shown;

    public ChestRender()
    {
        Add(stars);
        Add(picture);
        Add(sparkles);
        SwitchChest(ChestTypes.Free);
    }

    public void SwitchChest(ChestTypes chestType)
    {
        shown = Chests.ContainsKey(chestType)
            ? chestType
            : throw new ArgumentOutOfRangeException(nameof(chestType), chestType, "There is no picture of this chest.");
        picture.Sprite = Chests[shown].Closed;
    }

    /// <summary>Springs up and trembles harder and harder.</summary>
    /// <param name="scale">How large it is before that.</param>
    /// <param name="opened">Is called when nothing holds the lid any longer.</param>
    public void Tremble(float scale, Action opened)
    {
        picture.AnimateScale(1).From(new Vector3(scale)).Over(0.2).With(Ease.OutBack);
        picture.Animate("trembling", () => 0f, Tremble, 1).After(0.18).Over(TrembleSeconds).With(Ease.Linear).Then(opened);
        this.Sequence().Wait(0.18).Then(() => Sounds.ChestShake.Play());
    }

    public void Burst() => stars.Burst();

    /// <summary>Begs to be opened: it hops, shakes as if something wanted out, and stars fly from under its lid. All that again and again.</summary>
    public void Call() => picture.Sequence()
        .Then(picture.Animate("hopping", () => 0f, Hop, 1).Over(HopSeconds).With(Ease.Linear).Repeat(2))
        .Then(() => Sounds.ChestShake.Play())
        .Then(picture.Animate("trembling", () => 0f, Tremble, 1).Over(TrembleSeconds).With(Ease.Linear))
        .Then(stars.Burst)
        .Repeat();

    /// <summary>It has been heard, and stands still.</summary>
    public void Rest()
    {
        picture.StopAnimations();
        picture.Rotation = Quaternion.Identity;
        picture.AnimateOffset(Vector2.Zero).Over(0.1);
        picture.AnimateScale(1).From(new Vector3(1.25f, 0.75f, 1)).Over(0.3).With(Ease.OutBack);
        stars.Burst();
    }

    public void PlayOpenAnimation()
    {
        Sounds.ChestLid.Play();
        sparkles.AnimateAlpha(0).Over(0.15);
        picture.Rotation = Quaternion.Identity;
        picture.Sprite = Chests[shown].Open;
        Squash(new Vector3(0.9f, 1.25f, 1));
    }

    public void PlayResponceAnimation() => Squash(new Vector3(0.74f, 0.5f, 1));

    private void Hop(float share)
    {
        var height = 4 * share * (1 - share);
        picture.Rotation = Quaternion.Identity;
        picture.Offset = new Vector2(0, HopHeight * height);
        picture.Scale = new Vector3(1.12f - (0.16f * height), 0.86f + (0.22f * height), 1);
    }

    private void Tremble(float share)
    {
        picture.Roll = MathF.Sin(share * 26) * (2 + (4 * share));
        picture.Scale = new Vector3(1 + (0.08f * share), 1 - (0.1f * share), 1);
    }

    private void Squash(Vector3 scale)
    {
        picture.AnimateScale(OpenScale).From(scale).Over(0.3).With(Ease.OutBack);
        stars.Burst();
    }
}
