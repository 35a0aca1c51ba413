namespace Shaftwell.Ui;

/// <summary>What a player sees first: a truck full of gold on its way to his mine.</summary>
public sealed class LoadingScreen : Element
{
    private static readonly Colour SkyColour = 0x5FC0FF;

    private readonly ProgressbarSliced bar = new()
    {
        Tone = Tones.Yellow, Style = Letters.Caption with { Size = 38 }, Size = new Vector2(800, 58), GlideDuration = 0,
        IsPercentage = true,
    };

    public LoadingScreen()
    {
        Anchor = Anchor.Fill;
        TakesTaps = true;
        var name = new GameName { Anchor = Anchor.Top, Offset = new Vector2(0, 283) };
        var picture = new Element
        {
            Anchor = Anchor.Fill,
            AppearsWhole = true,
            Content =
            {
                new Countryside(),
                new GoldTruck { Offset = new Vector2(-12, -680) },
                name,
                new Graphic
                {
                    Look = Boxes.Plate with { Radius = 57 },
                    Anchor = Anchor.Bottom,
                    Size = new Vector2(856, 114),
                    Offset = new Vector2(0, 56),
                    Content = { bar },
                },
            },
        };

        // As long as the picture is being painted there is at least the colour of its sky. That also hides the world, which then need
        // not be drawn.
        Add(new Fill { Anchor = Anchor.Fill, Tint = SkyColour });
        Add(picture);
        Add(new Opening(picture, name));
    }

    /// <summary>How much is loaded, from 0 to 100.</summary>
    public float Percent
    {
        set => bar.Value = value / 100;
    }

    /// <summary>Lets the name drop in as soon as there is something to see.</summary>
    private sealed class Opening(Element picture, Element name) : Component, IUpdate
    {
        public void Update()
        {
            if (picture.HasAppeared)
            {
                name.AnimateOffset(new Vector2(0, -137)).Over(0.7).With(Ease.OutQuart);
                Destroy();
            }
        }
    }
}
