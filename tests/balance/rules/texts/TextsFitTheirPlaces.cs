using Engine;
using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Balance.Rules;

/// <summary>No text is so long that its letters get too small to read with ease.</summary>
public sealed class TextsFitTheirPlaces : IRule
{
    private const float LeastShrink = 0.7f;

    public IEnumerable<string> FindFaults(Book book)
    {
        var canvas = new CanvasLayer();
        Host.Current.Scene.Add(canvas);

        foreach (var language in Language.All)
        {
            Host.Current.Canvas.Language = language.Code;
            var texts = new TextBook(language);

            foreach (var place in TextPlace.All)
            {
                foreach (var key in texts.Keys.Where(place.Holds))
                {
                    var text = FillIn(key, texts);
                    var shrink = ShrinkOf(text, place, canvas);

                    if (shrink < LeastShrink)
                    {
                        yield return $"{language.Name}, {key}: \"{text}\" is too long for {place.Name}, "
                            + $"shorten it to {(int)(text.Length * shrink / LeastShrink)} letters";
                    }
                }
            }
        }
    }

    private static float ShrinkOf(string text, TextPlace place, CanvasLayer canvas)
    {
        var label = new Label(text) { Style = place.Style, Size = place.Size };
        canvas.Add(label);
        label.LayOut();
        var shrink = label.Shrink;
        label.Destroy();
        return shrink;
    }

    /// <summary>The text with the longest thing that is ever written into it.</summary>
    private static string FillIn(string key, TextBook texts)
    {
        var value = key switch
        {
            "PRESTIGE_MISSIONS/upgrade_building" or "PRESTIGE_MISSIONS/open_tier_of" =>
                NamedTexts.Buildings.Select(texts.Find).OfType<string>().MaxBy(static name => name.Length)!,
            "PopupComponents/upgrade_first" =>
                Building.All.Select(building => texts.Find("PopupComponents/" + building.Look.Tab)).OfType<string>().MaxBy(static name => name.Length)!,
            "PopupComponents/Auto_Assign_title" => texts.Find("PopupComponents/off_text")!,
            "PopupComponents/upgrade_lack" => "12.3K",
            _ when key.Contains("_skill_desc") => "12.345",
            _ => "12",
        };
        return string.Format(texts.Find(key)!, value, value);
    }
}
