using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>The button for videos in all its states, wide and narrow.</summary>
internal sealed class VideosPage : Column
{
    public VideosPage()
    {
        Width = 1000;
        Spacing = 40;

        foreach (var state in Enum.GetValues<VideoState>())
        {
            Add(new Row
            {
                Spacing = 40,
                Along = Placing.Middle,
                Content =
                {
                    new VideoButton
                    {
                        Text = "Claim × 2",
                        Note = "<sprite=2> 3.84 M",
                        Size = new Vector2(510, 190),
                        State = state,
                        IsMain = true,
                    },
                    new VideoButton { Text = "Claim", Size = new Vector2(350, 136), State = state },
                },
            });
        }
    }
}
