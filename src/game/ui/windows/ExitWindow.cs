using System.Numerics;
using Engine;
using Engine.Canvas;

namespace Shaftwell.Ui;

/// <summary>Asks whether the player really wants to leave.</summary>
public sealed class ExitWindow : BaseWindow
{
    private static readonly TextStyle Large = Letters.Button with { Size = 56 };

    public static Element Create()
    {
        var exit = new ExitWindow();
        var window = new Element("ExitWindow") { exit };
        window.Anchor = Anchor.Fill;
        window.Add(Crew("otto", -240, 250, 240));
        window.Add(Crew("ada", 240, 250, 240));
        window.Add(Crew("rosa", 0, 300, 340));
        window.Add(new WindowFrame
        {
            Title = Localization.GetTranslation("PopupComponents/exit_title"),
            Width = 900,
            CanClose = false,
            Content =
            {
                new Label(Localization.GetTranslation("PopupComponents/exit_message"))
                {
                    Style = Letters.Sentence, IsSentence = true,
                },
                new Row
                {
                    Spacing = 30,
                    Content =
                    {
                        new CandyButton
                        {
                            Text = Localization.GetTranslation("PopupComponents/exit_quit"),
                            Tone = Tones.Blue,
                            Height = 172,
                            Share = 1,
                            Style = Large,
                            Clicked = Host.Current.Leave,
                        },
                        new CandyButton
                        {
                            Text = Localization.GetTranslation("PopupComponents/exit_stay"),
                            Height = 190,
                            Share = 1.25f,
                            Style = Large,
                            Clicked = exit.Hide,
                        },
                    },
                },
            },
        });
        return window;
    }

    /// <summary>Somebody who looks over the window's edge.</summary>
    private static Image Crew(string name, float x, float y, float size) => new()
    {
        Sprite = new Sprite("people", name),
        Size = new Vector2(size),
        Offset = new Vector2(x, y),
    };
}
