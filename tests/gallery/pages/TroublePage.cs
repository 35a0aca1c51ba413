using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>What the strip about trouble may say, in every language.</summary>
internal sealed class TroublePage : Element
{
    public TroublePage()
    {
        Anchor = Anchor.Fill;
        var texts = Language.All.Select(language => new TextBook(language))
            .SelectMany(book => book.Keys.Where(key => key.Contains("/trouble_")).Select(key => book.Find(key)!));

        foreach (var (i, text) in texts.Index())
        {
            Add(new TroubleStrip
            {
                Text = text, Alpha = 1, Scale = new Vector3(0.5f), Offset = new Vector2(0, 16 + (i * 36)),
            });
        }
    }
}
