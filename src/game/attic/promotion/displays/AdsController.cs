using Shaftwell.Ui;
using SkiaSharp;

namespace Shaftwell.Attic;

/// <summary>The screen on which an ad's picture or film is seen, and which leads to its page.</summary>
public sealed class AdsController : Graphic
{
    private readonly Button button = new();
    private AdFilm? film;
    private double start;

    public AdsController()
    {
        Add(button);
        Add(new Projector(this));
    }

    /// <summary>How round its corners are; with round ones it has an edge.</summary>
    public float Radius { get; init; }

    /// <summary>Shows a film from its beginning.</summary>
    /// <returns>Whether there is one that can be shown.</returns>
    public bool ReadVideo(string path)
    {
        film = CPFileManager.CheckFile(path) ? AdFilm.Open(path) : null;
        start = Host.Current.Clock.Time;
        Show();
        return film != null;
    }

    public bool LoadImage(string path)
    {
        if (ReadVideo(path))
        {
            CPLog.Log($"Load Image with file {path}");
            return true;
        }

        CPLog.LogWarning($"Inexistant file {path}. Unable to LoadImage");
        return false;
    }

    /// <summary>What a click does from now on.</summary>
    public void LeadTo(Action page)
    {
        button.Clicked.Clear();
        button.Clicked.Add(page);
    }

    private void Show() =>
        Look = film == null ? null : new FrameLook(film, film.FrameAt(Host.Current.Clock.Time - start), Radius);

    private sealed class Projector(AdsController screen) : Component, IUpdate
    {
        public void Update() => screen.Show();
    }

    private sealed record FrameLook(AdFilm Film, int Frame, float Radius) : Look
    {
        private const float Edge = 6;

        public override Edges Overflow => Radius > 0 ? Edge : 0;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var box = SKRect.Create(size);

            if (Radius > 0)
            {
                canvas.Fill(box.Grow(Edge), Radius + Edge, Inks.Ink);
            }

            canvas.Inside(box, Radius);
            Film.Paint(canvas, box, Frame);
            canvas.Restore();
        }
    }
}
