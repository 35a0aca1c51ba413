using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// A manager among others: in which building he works, what he does there, his level, and his cards towards the next one. Whom
/// the player has not found yet has lost his colours and cannot be tapped, but tells what he would bring or when he comes.
/// </summary>
public sealed class ManagerCard : FaceCard
{
    public static readonly Vector2 Usual = new(226, 344);

    private const float Faded = 0.5f;
    private const float SkillPlace = 54;
    private const float LevelPlace = 106;

    /// <summary>From the sides of the card to the bar, and on the right if the arrow stands at its end.</summary>
    private const float BesideBar = 20;
    private const float BesideArrow = 40;

    private static readonly Edges AboveFoot = new(14, 18, 14, 124);
    private static readonly Edges WithoutFoot = new(14, 18, 14, 16);

    private readonly RoundMark building = new(66) { Anchor = Anchor.TopLeft, Offset = new Vector2(36, -42) };
    private readonly LevelChip level = new() { Anchor = Anchor.Bottom, Offset = new Vector2(0, LevelPlace) };

    private readonly ProgressbarSliced cards = new()
    {
        Anchor = Anchor.AcrossBottom, Height = 32, Offset = new Vector2(0, 14), Inset = new Edges(BesideBar, 0),
    };

    private readonly Image arrow = new()
    {
        Sprite = Icons.ArrowUp, Anchor = Anchor.BottomRight, Pivot = new Vector2(0.5f), Offset = new Vector2(-14, 36),
        Size = new Vector2(58),
    };

    /// <summary>What he does, or when he comes.</summary>
    private readonly Chip skill = new() { Anchor = Anchor.Bottom };

    private bool isNear;

    public ManagerCard()
    {
        Size = Usual;
        Content.Add(building);
        Content.Add(level);
        Content.Add(cards);
        Content.Add(arrow);
        Content.Add(skill);
        IsFound = true;
    }

    public bool IsFound
    {
        get => IsUsable;
        set
        {
            IsUsable = value;
            PictureInset = value ? AboveFoot : WithoutFoot;
            building.Active = level.Active = cards.Active = value;
            arrow.Active &= value;
            skill.Offset = new Vector2(0, value ? SkillPlace : 16);
            skill.Height = value ? 44 : 52;
            Content.Alpha = value ? 1 : Faded;
        }
    }

    /// <param name="what">What he is good at.</param>
    /// <param name="effect">How much he does for it, or would do on his first day.</param>
    public void ShowSkill(Sprite what, string effect)
    {
        skill.Icon = what;
        skill.Style = Letters.Income with { Size = IsFound ? 36 : 40 };
        skill.Text = effect;
    }

    /// <summary>Chests may hold him: his card has the colour of his rarity already.</summary>
    public void BringNear()
    {
        isNear = true;
        Content.Alpha = 1;
        Refresh();
    }

    /// <summary>He is one of those for whom the player looks, and so shows where he would work.</summary>
    public void Recommend()
    {
        building.Active = true;
        Content.Alpha = 1;
    }

    /// <summary>He comes later.</summary>
    /// <param name="time">When that is.</param>
    public void Announce(string time)
    {
        skill.Style = Letters.Caption with { Size = 34 };
        skill.Text = time;
    }

    /// <summary>Whether he can rise at once: the player also has the tokens for it.</summary>
    public bool CanRise
    {
        set
        {
            arrow.Active = value;
            cards.Inset = new Edges(BesideBar, 0, value ? BesideArrow : BesideBar, 0);
        }
    }

    public string Level
    {
        set => level.Text = value;
    }

    /// <summary>His cards are enough, so their place tells what the next level brings in a minute.</summary>
    /// <param name="coins">How much that is.</param>
    /// <param name="isMost">Whether nobody else brings as much.</param>
    public void ShowGain(string coins, bool isMost)
    {
        cards.Text = coins;
        cards.Tone = isMost ? Tones.Yellow : Tones.Green;
    }

    /// <summary>The building he works in.</summary>
    /// <param name="icon">Its icon.</param>
    /// <param name="line">The colour of its line.</param>
    public void ShowBuilding(Sprite icon, Tone line)
    {
        building.Icon = icon;
        building.Tone = line;
    }

    /// <summary>The cards towards his next level.</summary>
    /// <param name="text">How many there are of how many.</param>
    /// <param name="share">How much of it is there.</param>
    /// <param name="isReady">Whether they are enough.</param>
    public void ShowCards(string text, float share, bool isReady)
    {
        cards.Text = text;
        cards.Value = share;
        cards.Tone = isReady ? Tones.Green : Tones.Blue;
    }

    protected override void Refresh()
    {
        base.Refresh();

        if (isNear)
        {
            Look = MakeBox(Tone, ActualSize.Y);
        }
        else if (!IsFound && Look is BoxLook box)
        {
            Look = box with { EdgeColour = 0x9298A8, LipColour = 0xBFBDC4, Face = new Fade(0xFBF8F3, 0xE9E6E6) };
        }
    }

    private sealed class LevelChip : Chip
    {
        public LevelChip()
        {
            Height = 46;
            Pivot = new Vector2(0.5f, 0);
            Box = Boxes.Sheet with
            {
                Radius = 16, EdgeColour = Inks.Ink, Face = new Fade(0xFFFFFF, 0xFFF0D0), RimWidth = 0,
            };
            Style = Letters.Name with { Size = 32 };
        }
    }
}
