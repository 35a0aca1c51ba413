using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Asks whether managers look for work by themselves. The title says how it is, the button changes it.</summary>
public sealed class StaffAutoAssignView : BaseWindow, IWindow
{
    private static readonly (string Who, Tone Tone)[] Team =
        [("esther", Tones.Legendary), ("clara", Tones.Purple), ("bruno", Tones.Blue)];

    private readonly CandyButton agreeButton = new()
    {
        Size = new Vector2(580, 170), Style = Letters.Answer, IsMain = true,
    };

    private readonly WindowFrame frame;

    private StaffAutoAssignView() => frame = new WindowFrame
    {
        View = this,
        IsPopup = true,
        Behind = { Head("kira", -250, 300), Head("felix", 250, 300), Head("mina", 0, 400) },
        Content =
        {
            new Row
            {
                Along = Placing.Middle, Spacing = 20, Padding = new Edges(0, 20, 0, 16),
                Content = { Place(0), Place(1), Place(2) },
            },
            new Column
            {
                Padding = new Edges(14, 0),
                Content =
                {
                    new Label(Translate("Auto_Assign_description_1"))
                    {
                        Style = Letters.Sentence with { Size = 40, IsHeavy = true }, IsSentence = true,
                    },
                },
            },
            new Row { Along = Placing.Middle, Padding = new Edges(0, 24, 0, 20), Content = { agreeButton } },
        },
    };

    [Inject] public IStaffCollectionModel StaffCollectionModel { get; set; } = null!;
    [Inject] public IStaffSettingsModel StaffSettingsModel { get; set; } = null!;

    public static Element Create() => new StaffAutoAssignView().frame;

    protected override void Start()
    {
        var isOn = StaffSettingsModel.IsAutoAssign;
        frame.Title = Say("Auto_Assign_title", isOn ? "on_text" : "off_text");
        agreeButton.Text = Say("Auto_Assign_description_2", isOn ? "turn_off_text" : "activate_text");
        agreeButton.Control.Clicked.Add(OnAgree);
    }

    private static string Say(string text, string state) => Translate(text, Translate(state));

    /// <summary>Somebody who looks over the window's edge.</summary>
    private static Image Head(string who, float x, float size) => new()
    {
        Sprite = new Sprite("manager_avatar", who), Size = new Vector2(size), Offset = new Vector2(x, size * 0.3f),
    };

    /// <summary>A place at work, taken by one of the team.</summary>
    private static EmptyPlace Place(int index) => new()
    {
        Size = new Vector2(216, 190),
        Content =
        {
            new Portrait
            {
                Who = new Sprite("manager_avatar", Team[index].Who),
                Tone = Team[index].Tone,
                Size = new Vector2(184, 160),
            },
            new RoundMark(64)
            {
                Icon = Icons.Check, Anchor = Anchor.TopRight, Offset = new Vector2(-28, -16), IsInLayout = false,
            },
        },
    };

    private void OnAgree()
    {
        // Before that it could not be closed.
        if (!IsWindowInitialized)
        {
            return;
        }

        agreeButton.Control.Clicked.Remove(OnAgree);
        Hide();
        StaffSettingsModel.IsAutoAssign = !StaffSettingsModel.IsAutoAssign;

        if (StaffSettingsModel.IsAutoAssign)
        {
            FillPlaces();
        }
    }

    /// <summary>Whoever sits about now looks for work, one after the other.</summary>
    private void FillPlaces()
    {
        foreach (var person in StaffCollectionModel.StaffList
            .Where(static person => person is { IsUnlocked: true, Assign: false }).ToArray())
        {
            StaffCollectionModel.AutoAssignStaff(person.Id);
        }
    }
}
