using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>
/// Who it is and what he does; and where managers can be trained, how many of his cards have come and how far he is from his next level.
/// </summary>
internal sealed class UiManagersCards : Element
{
    private const float SheetAboveCards = -212;
    private const float SheetAtFoot = -376;

    private readonly PersonModel manager;
    private readonly ProgressbarSliced cardsAmountSlider = new()
    {
        Size = new Vector2(590, 66), Offset = new Vector2(0, -346), Style = Letters.Bright, Tone = Tones.Green,
        GlideDuration = 0,
    };

    /// <param name="reward">His cards.</param>
    /// <param name="manager">He himself.</param>
    /// <param name="look">How such cards look.</param>
    public UiManagersCards(ManagerCardsReward reward, PersonModel manager, RewardLook look)
    {
        this.manager = manager;
        Add(new Label(RewardLook.OfKind(reward.Subtype).Name)
        {
            Style = Letters.Title with { Size = 60 }, Width = 380, Offset = new Vector2(0, 400),
        });
        Add(CreateSheet(look.Name, reward.CanTrain ? SheetAboveCards : SheetAtFoot));
        Add(new Graphic
        {
            Look = Boxes.Sheet with { Radius = BoxLook.Round, Edge = 5, EdgeColour = Inks.Ink, Face = new Fade(0xFFFFFF, 0xE9EEF8) },
            Size = new Vector2(140),
            Offset = new Vector2(-272, 326),
            Content =
            {
                new Image { Sprite = BuildingLook.Of(manager.Skill.Occupation).Icon, Anchor = Anchor.Fill, Inset = 18 },
            },
        });

        if (reward.CanTrain)
        {
            ShowCards(reward);
        }
    }

    /// <summary>They are his already; the player sees them arrive.</summary>
    private void ShowCards(ManagerCardsReward reward)
    {
        Add(cardsAmountSlider);
        Add(new Label(Localization.GetTranslation("manager_level_counter", manager.Level))
        {
            Style = Letters.Bright with { Size = 46 }, Offset = new Vector2(0, -424),
        });
        Add(new Flag
        {
            Text = $"+{reward.Quantity}", Height = 100, Style = Letters.Title with { Size = 62 }, Offset = new Vector2(268, 318),
        });
        var before = Math.Max(0, manager.CardsCurrent - (float)reward.Quantity);
        Show(before);
        this.Animate("count", () => before, Show, manager.CardsCurrent)
            .After(ChestStage.CountDelay).Over(1).With(Ease.Linear).Then(() => Add(new ReadyArrow(manager, cardsAmountSlider)));
    }

    /// <summary>Who he is, and what he does.</summary>
    private Graphic CreateSheet(string name, float place) => new()
    {
        Look = Boxes.Sheet with { Radius = 30, Edge = 5, EdgeColour = Inks.Ink, Face = new Fade(0xFFFFFF, 0xFFF3DC) },
        Size = new Vector2(682, 172),
        Offset = new Vector2(0, place),
        Content =
        {
            new Label(name) { Style = Letters.Name with { Size = 62 }, Width = 640, Offset = new Vector2(0, 36) },
            new Row
            {
                Size = new Vector2(640, 64),
                Offset = new Vector2(0, -40),
                Along = Placing.Middle,
                Spacing = 16,
                Content =
                {
                    new Label(Localization.GetTranslation("ManagerSkills/" + manager.Skill.Description))
                    {
                        Style = Letters.Value with { Size = 42 },
                    },
                    new Label(manager.DescribeEffect(manager.GetCurrentSkillEffect(false)))
                    {
                        Style = Letters.Better with { Size = 50 },
                    },
                },
            },
        },
    };

    /// <summary>They count as far as his next level needs them.</summary>
    private void Show(float cards)
    {
        var needed = manager.CardsLevelMax;
        cardsAmountSlider.Value = cards / Math.Max(1, needed);
        cardsAmountSlider.Text = $"{Math.Min((int)cards, needed)}/{needed}";
    }
}
