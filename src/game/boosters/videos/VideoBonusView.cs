using Shaftwell.Services;
using Shaftwell.Ui;

namespace Shaftwell.Boosters;

/// <summary>A popup that gives a bonus for watching a video.</summary>
/// <param name="placement">What the video is for.</param>
public abstract class VideoBonusView(RVPlacement placement) : BaseWindow
{
    protected RVButtonView Film { get; } = new();

    /// <summary>The popup waits for whoever watches its video.</summary>
    public override bool IsClosable => !Film.IsWaiting;

    protected override void Start()
    {
        Film.OnClaim.Add(VideoEnded);
        Film.SetPlacement(placement, RVParameter.Icon);
    }

    /// <summary>The player has watched the video and gets what was promised.</summary>
    protected abstract void OnRewardClaimed();

    protected virtual void VideoEnded(bool isWatched)
    {
        if (isWatched)
        {
            OnRewardClaimed();
        }
    }
}
