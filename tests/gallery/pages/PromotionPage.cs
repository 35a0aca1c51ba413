using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Scene;
using Shaftwell.Attic;
using SkiaSharp;

namespace Gallery;

/// <summary>The ads for our own games: with and without a title, and as a card.</summary>
internal sealed class PromotionPage : Column
{
    private const int Pictures = 16;

    private static readonly Vector2 Small = new(480, 600);

    public PromotionPage()
    {
        Width = 1000;
        Spacing = 50;
        Across = Placing.Middle;
        var (titled, plain) = (new SquareController { Size = Small }, new SquareController { Size = Small });
        var card = new NativeController();
        Add(new Row { Spacing = 40, Content = { titled, plain } });
        Add(card);
        titled.Init((CPDisplaySquare)Display("square", "Build your harbour!"));
        plain.Init((CPDisplaySquare)Display("square", ""));
        card.Init((CPDisplayNative)Display("native", ""));
    }

    public static SceneObject OpenInterstitial()
    {
        var view = new InterDisplayer();
        view.Init((CPDisplayInterstitial)Display("interstitial", ""));
        return view;
    }

    /// <summary>An ad whose film lies in the kit's folder already.</summary>
    private static CPDisplayAsset Display(string format, string title)
    {
        var kit = new CPKit("", "", new DeafServer());
        Host.Current.Scene.Add(kit);
        var media = new Dictionary<string, string>
        {
            ["title"] = title,
            ["app_name"] = "Harbour Days",
            ["call_to_action"] = "Play",
            ["urgent_stamp"] = title.Length > 0 ? "true" : "",
        };
        var links = new CPAdPlacementLinks("https://count.example/seen", "https://count.example/click");
        var source = new CPJSONAd(1, "harbour", format, 1, 1, media, new Dictionary<string, CPAdPlacementLinks>());
        var ad = new CPAd(source, 0, "");
        ad.AdMedia!.SetPath(DrawFilm());
        return CPDisplayAsset.Create(ad, links, kit.Ads)!;
    }

    /// <summary>A lorry drives through the picture, up and down a little.</summary>
    private static string DrawFilm()
    {
        var path = System.IO.Path.Combine(CPSaveSystem.CacheDirectory(), "film.webp");
        var pictures = Enumerable.Range(0, Pictures).Select(i => Draw(i / (float)Pictures)).ToList();
        using var file = File.Create(path);
        SKWebpEncoder.EncodeAnimated(
            file,
            [.. pictures.Select(picture => new SKWebpEncoderFrame(picture.PeekPixels(), TimeSpan.FromSeconds(0.08)))],
            SKWebpEncoderOptions.Default);
        pictures.ForEach(picture => picture.Dispose());
        return path;
    }

    private static SKBitmap Draw(float share)
    {
        var sprites = Host.Current.Canvas.Sprites;
        var bitmap = new SKBitmap(600, 600);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColor(0xFF8FD4F2));
        using var ground = new SKPaint { Color = new SKColor(0xFFE8B56A) };
        canvas.DrawRect(0, 390, 600, 210, ground);
        sprites.Paint(canvas, new Sprite("pictures", "exchange-4"), SKRect.Create(150, 60, 380, 380));
        sprites.Paint(canvas, new Sprite("pictures", "pine"), SKRect.Create(20, 210, 200, 220));
        var bump = MathF.Abs(MathF.Sin(share * 12)) * 6;
        sprites.Paint(canvas, new Sprite("pictures", "lorry"), SKRect.Create(share * 860 - 260, 300 - bump, 260, 260));
        return bitmap;
    }

    /// <summary>Takes note of nothing.</summary>
    private sealed class DeafServer : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop) =>
            Task.FromResult(new HttpResponseMessage());
    }
}
