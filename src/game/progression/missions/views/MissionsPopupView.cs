using System.Numerics;
using Contexts.Injection;
using Engine;
using Engine.Canvas;
using Engine.Events;
using Shaftwell.Hud;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Progression;

/// <summary>Lists all missions of the rank, what is nearest to its end on top. They are claimed on the screen.</summary>
public sealed class MissionsPopupView : BaseWindow
{
    /// <summary>What the screen must have beside the list: the rest of the window and air around it.</summary>
    private const float Surroundings = 490;

    private readonly WindowFrame frame;
    private readonly Label rank = new()
    {
        Style = Letters.Button with { Foot = Inks.Gold }, Align = Placing.Start,
    };

    private readonly PaperList missions = new();

    private MissionsPopupView()
    {
        var badge = new RankBadge { Size = new Vector2(150) };
        var bar = new ProgressbarSliced { Height = 50, Tone = Tones.Yellow, GlideDuration = 0.25 };
        var head = new Card
        {
            Box = Boxes.Plate,
            Padding = new Edges(26, 14, 34, 14),
            Content =
            {
                badge,
                new Column { Share = 1, Spacing = 4, Content = { rank, bar } },
                new PrestigeProgressbarView(badge, bar),
            },
        };
        frame = new WindowFrame
        {
            View = this,
            Title = Localization.GetTranslation("PopupComponents/missions_title"),
            Content = { head, missions },
        };
        frame.Add(new TutorialItemTagView("prestige_mission_popup_bg"));
        frame.Close.Add(new TutorialItemTagView("prestige_mission_popup_x"));
        frame.Close.Add(new TutorialItemTagView("close_btn"));
        head.Add(new TutorialItemTagView("get_prestige_btn"));
    }

    [Inject]
    public PrestigeService Service { get; set; } = null!;

    [Inject]
    public IPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public CloseWindowSignal CloseWindowSignal { get; set; } = null!;

    /// <summary>The list has been made anew.</summary>
    public Event OnRedraw { get; } = new();

    public static Element Create() => new MissionsPopupView().frame;

    protected override void Start()
    {
        CloseWindowSignal.Dispatch(WindowLayers.Window);
        Follow(Service.MissionsUpdated, Redraw);
        Follow(Service.MissionUpdateEvent, Redraw);
        Follow(Host.Current.Screen.Resized, FitScreen);
        Redraw();
    }

    private void Redraw()
    {
        rank.Text = Localization.GetTranslation("PopupComponents/prestige_rank", PlayerModel.Level);
        missions.Content.DestroyChildren();

        foreach (var mission in Service.GetMissionsList())
        {
            var row = new MissionItemView();
            row.SetModel(mission);
            missions.Content.Add(row);
        }

        FitScreen();
        OnRedraw.Raise();
    }

    /// <summary>The list is as long as it needs; on a low screen it scrolls.</summary>
    private void FitScreen()
    {
        var rows = (Column)missions.Content;
        var rowHeight = MissionItemView.RowHeight + rows.Spacing;
        var needed = rows.Padding.Height - rows.Spacing + (rows.Children.Count * rowHeight);
        missions.Height = MathF.Min(needed, Host.Current.Canvas.Size.Y - Surroundings);
    }

    private void Redraw(Mission changed) =>
        missions.Content.Children.OfType<MissionItemView>().FirstOrDefault(row => row.Mission == changed)?.Redraw();
}
