using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>An ad on the whole screen. After a while it can be closed.</summary>
public sealed class InterDisplayer : CanvasLayer
{
    private const double TimeBeforeCloseBtn = 5;

    private readonly AdsController videoPlayer = new() { Anchor = Anchor.Fill };
    private readonly CloseButton closeBtn = new() { Offset = new Vector2(-92, -100), Active = false };

    private readonly RoundButton muteButton = new(104)
    {
        Anchor = Anchor.TopLeft, Offset = new Vector2(40, -48), Icon = Icons.Sound, Active = false,
    };

    private bool soundEnabled = true;

    public InterDisplayer()
        : base("InterCanvas")
    {
        TakesTaps = true;
        Add(new Fill { Anchor = Anchor.Fill, Tint = Inks.Ink });
        Add(videoPlayer);
        Add(muteButton);
        Add(closeBtn);
        closeBtn.Control.Clicked.Add(Destroy);
        muteButton.Control.Clicked.Add(SwitchSound);
    }

    /// <summary>Shows the ad, or goes at once: nobody shall sit before an empty screen.</summary>
    public void Init(CPDisplayInterstitial asset)
    {
        if (!videoPlayer.ReadVideo(asset.Path))
        {
            Destroy();
            return;
        }

        SetAllButton();
        videoPlayer.LeadTo(asset.TrackClick);
        asset.TrackImpression();
    }

    private void SetAllButton()
    {
        muteButton.Active = true;
        this.Sequence().Wait(TimeBeforeCloseBtn).Then(() =>
        {
            CPLog.Log("Showing CloseBtn");
            closeBtn.Active = true;
        });
    }

    private void SwitchSound()
    {
        soundEnabled = !soundEnabled;
        muteButton.Tone = soundEnabled ? Tones.Navy : Tones.Grey;
        CPLog.Log($"Inter Sound {(soundEnabled ? "enabled" : "disabled")}");
    }
}
