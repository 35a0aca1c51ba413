using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>An ad that looks like a card of the game: a picture with a name.</summary>
public sealed class NativeController : Column
{
    private readonly AdsController nativeImg = new() { Radius = 30, Share = 1 };
    private readonly Label title = new() { Style = Letters.Name };

    public NativeController()
    {
        Size = new(640, 480);
        Padding = new Edges(28, 28, 28, 34);
        Spacing = 22;
        Box = Boxes.Card;
        Add(nativeImg);
        Add(title);
    }

    /// <summary>A button of the host that leads to the ad's page instead of the picture.</summary>
    public Button? ProvidedBtn { private get; init; }

    public void Init(CPDisplayNative asset)
    {
        title.Text = asset.AppName;
        nativeImg.LoadImage(asset.Path);

        if (ProvidedBtn is { } button)
        {
            button.Clicked.Clear();
            button.Clicked.Add(asset.TrackClick);
        }
        else
        {
            nativeImg.LeadTo(asset.TrackClick);
        }

        asset.TrackImpression();
    }
}
