using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>All that there is to say about one manager: who he is, how far he has come and what he does.</summary>
internal sealed class StaffSheet : Column
{
    private const float GainHeight = 50;

    private static readonly TextStyle LevelStyle = Letters.Name with { Size = 72 };
    private static readonly TextStyle Now = Letters.Value with { Size = 66 };
    private static readonly TextStyle Next = Letters.Better with { Size = 76 };
    private static readonly TextStyle Useless = Next with { Colour = Inks.Faint };
    private static readonly TextStyle Best = Letters.Hero with { Size = 80 };

    private readonly FaceCard face = new(1.35f)
    {
        Size = new Vector2(370, 440), Glows = true, LetsTapsThrough = true,
    };
    private readonly Flag rarity = new()
    {
        Height = 78, Rotation = Quaternion.Identity, Style = Letters.Bright with { Size = 44 },
    };

    private readonly Label level = new() { Style = LevelStyle, Align = Placing.Start };
    private readonly RoundMark buildingIcon = new(80);
    private readonly Label building = new()
    {
        Style = Letters.Name with { Size = 44 }, Share = 1, Align = Placing.Start,
    };

    private readonly ProgressbarSliced cards = new() { Height = 58, Style = Letters.Bright };
    private readonly Image arrow = new()
    {
        Sprite = Icons.ArrowUp, Anchor = Anchor.Right, Pivot = new Vector2(0.5f), Offset = new Vector2(-20, 4),
        Size = new Vector2(96),
    };

    private readonly Sparks sparks = new(WindowStage.PopupOrder) { ReadSeconds = 1 };

    private readonly IconTile skillIcon = new();
    private readonly Label skill = new() { Style = Letters.Name with { Size = 48 }, Align = Placing.Start };
    private readonly Label skillNow = new();
    private readonly Label use = new()
    {
        Style = Letters.Value, Align = Placing.Start, Height = GainHeight,
    };

    /// <summary>Stands in the place of the sentence, so that the buttons below never move.</summary>
    private readonly Chip income = new() { Icon = Icons.Coin, Style = Letters.Income with { Size = 38 }, Height = GainHeight };
    private readonly Chip obstacle = new()
    {
        Box = Boxes.RedCard with { Radius = BoxLook.Round, Lip = 0 }, Style = Letters.Name with { Size = 36 }, Height = GainHeight,
    };

    private readonly Row gain;
    private readonly Image better = new() { Sprite = Icons.ArrowRight, Size = new Vector2(80) };
    private readonly Label skillNext = new() { Style = Next };

    public StaffSheet()
    {
        gain = new Row { Content = { income, obstacle } };
        Spacing = 34;
        Padding = new Edges(0, 30, 0, 0);
        cards.Add(arrow);
        face.Content.Add(sparks);
        face.Content.Add(Foot);
        Add(new Row
        {
            Spacing = 36,
            Content =
            {
                face,
                new Column
                {
                    Share = 1,
                    Spacing = 22,
                    Content =
                    {
                        new Row { Content = { rarity } },
                        level,
                        new Card
                        {
                            Padding = new Edges(18, 12, 18, 18), Spacing = 16, Content = { buildingIcon, building },
                        },
                        cards,
                    },
                },
            },
        });
        Add(new Card
        {
            Padding = new Edges(26, 26, 26, 30),
            Content =
            {
                new Column
                {
                    Share = 1,
                    Spacing = 4,
                    Content =
                    {
                        new Row
                        {
                            Spacing = 28,
                            Content =
                            {
                                skillIcon,
                                new Column
                                {
                                    Share = 1,
                                    Spacing = 4,
                                    Content =
                                    {
                                        skill,
                                        use,
                                        gain,
                                    },
                                },
                            },
                        },
                        new Row { Along = Placing.Middle, Spacing = 28, Content = { skillNow, better, skillNext } },
                    },
                },
            },
        });
    }

    /// <summary>Where the coins are read that he brings: on the lower edge of his picture, so that his face is free.</summary>
    public Element Foot { get; } = new() { Anchor = Anchor.Bottom, IsInLayout = false };

    /// <summary>Tells what his next level is good for.</summary>
    /// <param name="coins">By how much it lifts the income of a minute, if it does.</param>
    /// <param name="otherUse">What else it brings, or when.</param>
    public void Promise(string coins, TrainingUse otherUse)
    {
        income.Text = coins;
        income.Active = coins != "";
        obstacle.Text = otherUse.Text;
        obstacle.Icon = otherUse.Obstacle?.Look.Icon;
        obstacle.Active = !income.Active && otherUse.Obstacle != null;
        use.Text = otherUse.Text;
        gain.Active = income.Active || obstacle.Active;
        use.Active = !gain.Active;
        skillNext.Style = obstacle.Active ? Useless : Next;
    }

    public void Show(PersonModel staff)
    {
        var occupation = staff.Skill.Occupation;
        var look = staff.GetRarity();
        face.Show(staff);
        rarity.Text = look.Name;
        rarity.Tone = look.Tone;
        level.Text = Localization.GetTranslation("manager_level_counter", staff.Level);
        buildingIcon.Icon = BuildingLook.Of(occupation).Icon;
        buildingIcon.Tone = MineLook.Of(occupation).Tone;
        building.Text = BuildingLook.Of(occupation).Title;
        skillIcon.Icon = staff.Skill.GetSkillIcon();
        skill.Text = Localization.GetTranslation("ManagerSkills/" + staff.Skill.Description);
        SetStaffSliders(staff);
        SetSkillValue(staff);
    }

    /// <summary>Answers that he has risen.</summary>
    /// <param name="feast">How special that is.</param>
    /// <param name="tellsSkill">Whether his skill rises out of his picture, because no coins do.</param>
    public void Celebrate(Feast feast, bool tellsSkill)
    {
        face.Rejoice(feast);
        level.Jump(1.1f, 0.2);
        skillNow.Jump(1.25f, 0.2);
        cards.Flash();
        sparks.Burst(feast, tellsSkill ? skillNow.Text : "");
    }

    private void SetStaffSliders(PersonModel staff)
    {
        arrow.Active = staff.IsReadyForUpgrade;
        cards.Tone = staff.IsMaxLevel ? Tones.Yellow : staff.IsReadyForUpgrade ? Tones.Green : Tones.Blue;
        (cards.Text, cards.Value) = staff.CountCards();
    }

    private void SetSkillValue(PersonModel staff)
    {
        better.Active = skillNext.Active = !staff.IsMaxLevel;
        skillNow.Style = staff.IsMaxLevel ? Best : Now;
        skillNow.Text = staff.DescribeEffect(staff.GetCurrentSkillEffect(false));

        if (!staff.IsMaxLevel)
        {
            skillNext.Text = staff.DescribeEffect(staff.GetNextSkillEffect(false));
        }
    }
}
