namespace Shaftwell.Ui;

/// <summary>Gives something for watching a video. While there is none it says why, and keeps its size.</summary>
public sealed class VideoButton : CandyButton
{
    private const double SecondsPerRound = 0.36;
    private const float IconSize = 1.7f;

    /// <summary>From here on there is room for a whole sentence.</summary>
    private const float Wide = 430;

    private readonly Label reason = new() { Active = false };

    public VideoButton()
    {
        Icon = Icons.Video;
        Content.Add(reason);
    }

    public VideoState State
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            IsUsable = value == VideoState.Ready;
            Icon = value switch
            {
                VideoState.Loading => Icons.Loading,
                VideoState.Offline => Icons.NoNetwork,
                _ => Icons.Video,
            };
            IconImage.StopAnimations();
            IconImage.Rotation = Quaternion.Identity;

            if (value == VideoState.Loading)
            {
                IconImage.AnimateTurn(Vector3.UnitZ, -360).Over(SecondsPerRound * 3).With(Ease.Linear).Repeat();
            }

            Refresh();
        }
    }

    protected override void Refresh()
    {
        base.Refresh();

        // The film is the price, so it is as large as the promise.
        IconImage.Size = new Vector2(Style.Size * IconSize);
        Face.Spacing = Style.Size * 0.3f;
        Words.Active = State == VideoState.Ready;
        reason.Active = !Words.Active;

        if (reason.Active)
        {
            var key = State == VideoState.Loading ? "video_loading" : "video_offline";
            reason.Text = Localization.GetTranslation(ActualSize.X < Wide ? key + "_short" : key);
            reason.Style = DisabledStyle with { Size = Style.Size * 0.8f };
        }
    }
}

/// <summary>Whether there is a video to watch.</summary>
public enum VideoState
{
    Ready,
    Loading,
    Offline,
}
