using Shaftwell.Production;
using Shaftwell.Rewards;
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
        Size = new Vector2(58), Active = false,
    };

    /// <summary>What he does, or when he comes.</summary>
    private readonly Chip skill = new() { Anchor = Anchor.Bottom };

    private bool isNear;

    public ManagerCard(PersonModel person)
    {
        Person = person;
        Size = Usual;
        Content.Add(building);
        Content.Add(level);
        Content.Add(cards);
        Content.Add(arrow);
        Content.Add(skill);
        Add(new StaffView(person));
        SetOccupation(person.Skill.Occupation);
        IsUsable = building.Active = level.Active = cards.Active = !person.IsLocked;
        PictureInset = IsFound ? AboveFoot : WithoutFoot;
        skill.Offset = new Vector2(0, IsFound ? SkillPlace : 16);
        skill.Height = IsFound ? 44 : 52;
    }

    public PersonModel Person { get; }

    /// <summary>Whether the player has him.</summary>
    public bool IsFound => IsUsable;

    /// <summary>Shows how far he has come.</summary>
    /// <param name="canRise">Whether the player has all that his next level takes: the cards, and the tokens.</param>
    /// <param name="gain">The coins a minute that it brings, once he has the cards for it.</param>
    /// <param name="isMost">Whether nobody else's brings as much.</param>
    public void StaffUpdate(bool canRise, double gain, bool isMost)
    {
        Show(Person);
        ShowSkill(Person.GetCurrentSkillEffect(false));
        SetLevelAndCards(canRise);

        // His cards are enough, so their place tells what they are good for.
        if (AbilityText.OfIncome(gain) is { Length: > 0 } coins)
        {
            cards.Text = coins;
            cards.Tone = isMost ? Tones.Yellow : Tones.Green;
        }
    }

    /// <summary>Says why somebody is worth finding, or from which rank on chests hold him.</summary>
    /// <param name="rank">The player's own rank.</param>
    /// <param name="isWanted">Whether he is one of those for whom the player looks, and so shows where he would work.</param>
    public void Await(int rank, bool isWanted)
    {
        isNear = Person.RankRequired <= rank;
        building.Active = isWanted;
        Content.Alpha = isNear || isWanted ? 1 : Faded;
        Show(Person);

        if (isNear)
        {
            ShowSkill(Person.GetNextSkillEffect(false));
        }
        else
        {
            skill.Style = Letters.Caption with { Size = 34 };
            skill.Text = Localization.GetTranslation("prestige_level", Person.RankRequired);
        }
    }

    protected override void Refresh()
    {
        base.Refresh();

        if (isNear)
        {
            // Chests may hold him: his card has the colour of his rarity already.
            Look = MakeBox(Tone, ActualSize.Y);
        }
        else if (!IsFound && Look is BoxLook box)
        {
            Look = box with { EdgeColour = 0x9298A8, LipColour = 0xBFBDC4, Face = new Fade(0xFBF8F3, 0xE9E6E6) };
        }
    }

    private void SetOccupation(UpgradeGroups occupation)
    {
        building.Icon = BuildingLook.Of(occupation).Icon;
        building.Tone = MineLook.Of(occupation).Tone;
    }

    private void SetLevelAndCards(bool canRise)
    {
        level.Text = Localization.GetTranslation("manager_level_counter", Person.Level);
        arrow.Active = canRise;
        cards.Inset = new Edges(BesideBar, 0, canRise ? BesideArrow : BesideBar, 0);
        (cards.Text, cards.Value) = Person.CountCards();
        cards.Tone = Person.IsReadyForUpgrade ? Tones.Green : Tones.Blue;
    }

    /// <summary>What he is good at, and how much he does for it or would do on his first day.</summary>
    private void ShowSkill(float effect)
    {
        skill.Icon = Person.Skill.GetSkillIcon();
        skill.Style = Letters.Income with { Size = IsFound ? 36 : 40 };
        skill.Text = Person.DescribeEffect(effect);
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
