using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>A small silent film with words around it and a button that leads to the game it shows.</summary>
public sealed class SquareController : Column
{
    private readonly Label title = new() { Style = Letters.Option };
    private readonly AdsController videoPlayer = new() { Radius = 30, Share = 1 };
    private readonly Label videoTitle = new() { Style = Letters.Value, Share = 1, Align = Placing.Start };
    private readonly CandyButton redirectionBtn = new() { Size = new Vector2(220, 100) };
    private readonly Badge notif = new()
    {
        Anchor = Anchor.TopRight, Offset = new Vector2(16, 16), IsInLayout = false,
    };

    public SquareController()
    {
        Size = new Vector2(640, 760);
        Padding = new Edges(28, 24, 28, 34);
        Spacing = 22;
        Box = Boxes.Card;
        Add(title);
        Add(videoPlayer);
        Add(new Row { Spacing = 20, Content = { videoTitle, redirectionBtn } });
        Add(notif);
    }

    public void Init(CPDisplaySquare asset)
    {
        ChangeSquareMask(asset.VideoTitle);
        videoPlayer.ReadVideo(asset.Path);
        redirectionBtn.Text = asset.CallToAction;
        videoTitle.Text = asset.AppName;
        notif.Text = asset.UrgentStamp ? "!" : "";
        videoPlayer.LeadTo(asset.TrackClick);
        redirectionBtn.Control.Clicked.Clear();
        redirectionBtn.Control.Clicked.Add(asset.TrackClick);
        asset.TrackImpression();
    }

    /// <summary>Without a title the film takes its room.</summary>
    private void ChangeSquareMask(string text)
    {
        title.Text = text;
        title.Active = text.Length > 0;
    }
}
