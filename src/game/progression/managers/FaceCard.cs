using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// A manager's card in the colour of his rarity, with his face before rays, the marks of his rarity on its upper edge,
/// a star for each of his levels on its sides, and a tick while he works. Legendary ones twinkle.
/// </summary>
public class FaceCard : Pressable
{
    private const float NodHeight = 12;
    private const double NodSeconds = 0.12;
    private const double HopSeconds = 0.15;
    private const int Hops = 4;

    /// <summary>So long he goes on beaming when he stands still again.</summary>
    private const double SecondsToBeam = 0.8;

    private readonly float detail;
    private readonly CardPicture picture = new() { Anchor = Anchor.Fill };
    private readonly RarityMarks marks;
    private readonly LevelStars stars;
    private readonly RoundMark tick;
    private Sparkle[]? sparkles;

    /// <param name="detail">How large edges and marks are; 1 on a card of which four stand in a row.</param>
    public FaceCard(float detail = 1)
    {
        this.detail = detail;
        marks = new RarityMarks(13 * detail)
        {
            Anchor = Anchor.Top, Pivot = new Vector2(0.5f), Offset = new Vector2(0, -3),
        };
        tick = new RoundMark(60 * detail)
        {
            Icon = Icons.Check, Anchor = Anchor.TopRight, Offset = new Vector2(-30, -36), Active = false,
        };
        stars = new LevelStars(34 * detail);
        PictureInset = 13 * detail;
        Front.Add(picture);
        Front.Add(stars);
        Front.Add(marks);
        Front.Add(tick);
        base.Content.Add(Front);
    }

    public override Element Content => Front;

    /// <summary>Whether a light in his colour lies around it.</summary>
    public bool Glows { get; init; }

    /// <summary>How far the picture stays away from the card's edges.</summary>
    protected Edges PictureInset
    {
        set
        {
            picture.Inset = value;

            // Within the frame. Above them there are the marks in the upper corners.
            stars.Inset = new Edges(29 * detail, 66 * detail, 29 * detail, value.Bottom);
        }
    }

    /// <summary>All that sinks with the card's face.</summary>
    private Element Front { get; } = new() { Anchor = Anchor.Fill, IsInLayout = false };

    /// <summary>Shows him as he is now.</summary>
    public void Show(PersonModel person)
    {
        Tone = person.GetRarity().Tone;
        picture.Show(person.GetPortrait(), Tone, CardPicture.Kind.Face);
        picture.IsGrey = !IsUsable;
        marks.Show((int)person.Rarity, Tone);
        marks.IsGrey = !IsUsable;
        stars.Level = person.Level;
        tick.Active = person.Assign;
        Twinkle(person.Rarity == Rarity.Legendary && IsUsable);
    }

    /// <summary>Lets him nod to the player.</summary>
    /// <param name="delay">The seconds until then.</param>
    public void Greet(double delay) =>
        picture.AnimateOffset(new Vector2(0, NodHeight)).After(delay).Over(NodSeconds).With(Ease.OutQuad).BackAndForth(4);

    /// <summary>Lets him hop for joy, while his newest star falls onto its place.</summary>
    /// <param name="feast">The greater it is, the longer he is beside himself.</param>
    public void Rejoice(Feast feast)
    {
        var hops = 2 * (int)(Hops * feast.Force());
        this.StopAnimations();
        (Scale, Roll) = (Vector3.One, 0);
        picture.Beam(true);
        stars.DropLast();
        this.AnimateRoll(3).From(-3).Over(HopSeconds).With(Ease.InOutQuad).BackAndForth(hops)
            .Then(() => this.AnimateRoll(0).Over(HopSeconds));
        this.AnimateScale(1.12f).Over(HopSeconds).BackAndForth(hops)
            .Then(() => this.Sequence().Wait(SecondsToBeam).Then(() => picture.Beam(false)));
    }

    protected override BoxLook MakeBox(Tone tone, float height)
    {
        var box = Boxes.Button(tone, 8 * detail, 34 * detail) with { Gloss = 0 };
        return Glows ? box with { Shadow = new Shadow(tone.Light.WithAlpha(0.7f), 0, 16) } : box;
    }

    private void Twinkle(bool isOn)
    {
        if (isOn && sparkles == null)
        {
            sparkles =
            [
                new Sparkle(40 * detail) { Anchor = Anchor.TopLeft, Offset = new Vector2(24, -64) },
                new Sparkle(52 * detail, 0.5) { Anchor = Anchor.Right, Offset = new Vector2(-14, 30) },
                new Sparkle(28 * detail, 0.9) { Anchor = Anchor.BottomRight, Offset = new Vector2(-46, 56) },
            ];
            Array.ForEach(sparkles, picture.Add);
        }

        foreach (var sparkle in sparkles ?? [])
        {
            sparkle.Active = isOn;
        }
    }
}
