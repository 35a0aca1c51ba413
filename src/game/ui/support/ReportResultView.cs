namespace Shaftwell.Ui;

/// <summary>Thanks for what the player has written to us.</summary>
public sealed class ReportResultView : BaseWindow, IWindow
{
    public static Element Create()
    {
        var result = new ReportResultView();
        return new WindowFrame
        {
            View = result,
            CanClose = false,
            Title = Translate("report_title"),
            IsPopup = true,
            Content =
            {
                new Element
                {
                    Height = 250,
                    Content =
                    {
                        new Image { Sprite = Icons.Mail, Size = new Vector2(240) },
                        new Image { Sprite = Icons.Check, Size = new Vector2(110), Offset = new Vector2(115, -60) },
                    },
                },
                new Message(Translate("report_message")),
                new Row
                {
                    Along = Placing.Middle,
                    Content =
                    {
                        new CandyButton
                        {
                            Text = Translate("report_ok"),
                            Size = new Vector2(400, 146),
                            Style = Letters.Answer,
                            Clicked = result.Hide,
                        },
                    },
                },
            },
        };
    }
}
