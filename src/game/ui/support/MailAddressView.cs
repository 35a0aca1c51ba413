namespace Shaftwell.Ui;

/// <summary>Tells our address to players whose device has no mail program.</summary>
public sealed class MailAddressView : BaseWindow, IWindow
{
    private readonly Label address = new() { Style = Letters.Name with { Size = 50 }, Share = 1 };

    [Inject] public MailSupportModel MailSupportModel { get; set; } = null!;

    public static Element Create()
    {
        var view = new MailAddressView();
        return new WindowFrame
        {
            View = view,
            Title = Translate("settings_support"),
            IsPopup = true,
            Content =
            {
                new Element { Height = 220, Content = { new Image { Sprite = Icons.Mail, Size = new Vector2(220) } } },
                new Message(Translate("support_address_text")),
                new Card { Content = { view.address } },
            },
        };
    }

    protected override void Start() => address.Text = MailSupportModel.Mail;
}
