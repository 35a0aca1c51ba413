using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Motion;

namespace Shaftwell.Ui;

/// <summary>What a player sees first: a truck full of gold on its way to his mine.</summary>
public sealed class LoadingScreen : Element
{
    private const int Things = 84;
    private const int Lamps = 8;

    private static readonly (string Picture, float Width)[] Plants =
        [("pine", 420), ("tree", 430), ("pine", 460), ("tree", 400), ("bush", 250), ("rock", 200)];

    private readonly Bar bar = new() { Tone = Tones.Yellow, Style = Letters.Caption with { Size = 38 } };

    public LoadingScreen()
    {
        Anchor = Anchor.Fill;
        AppearsWhole = true;
        Add(new Graphic { Look = new SkyLook(), Anchor = Anchor.Fill });
        AddSun();
        AddCloud(-370, 320, 230);
        AddCloud(390, 400, 280);
        AddCloud(280, 160, 160);
        AddCloud(-450, 110, 145);
        AddLand();
        Add(new GoldTruck { Offset = new Vector2(-12, -680) });
        AddName();
        AddProgress();
        Percent = 0;
    }

    /// <summary>How much is loaded, from 0 to 100.</summary>
    public float Percent
    {
        set
        {
            bar.Value = value / 100;
            bar.Text = $"{(int)value} %";
        }
    }

    private void AddSun()
    {
        var sun = new Graphic { Look = new SunLook(), Size = new Vector2(3000), Offset = new Vector2(20, 0) };
        Add(sun);
        sun.AnimateTurn(Vector3.UnitZ, -360).Over(360 / 7.0).With(Ease.Linear).Repeat();
    }

    private void AddCloud(float x, float y, float width)
    {
        var cloud = new Graphic { Look = new CloudLook(), Size = new Vector2(width, width * 0.8f), Offset = new Vector2(x, y) };
        Add(cloud);
        cloud.AnimateOffset(new Vector2(x + 90, y)).Over(10).With(Ease.Linear);
    }

    private void AddLand()
    {
        Add(new Graphic { Look = new MeadowLook(), Anchor = Anchor.Fill });
        AddFar("derrick", -390, 96);
        AddFar("foundry", -234, 210);
        AddFar("refinery", 332, 330);

        RoadMark[] bands = [.. Enumerable.Range(0, 8).Select(i =>
            new RoadMark(Colour.White.WithAlpha(0.07f), 40, 0.8f, i * 3.2f) { Way = 25.6f })];
        RoadMark[] dashes = [.. Enumerable.Range(0, 16).Select(i =>
            new RoadMark(0xFFF3D0, 0.07f, 0.5f, i * 1.1f) { Way = 17.6f })];
        var things = MakeThings().OrderByDescending(thing => thing.Start).ToArray();
        Array.ForEach(bands, Add);
        Add(new Graphic { Look = new RoadLook(), Anchor = Anchor.Fill });
        Array.ForEach(dashes, Add);
        var roadside = new Element { Anchor = Anchor.Fill };
        Array.ForEach(things, roadside.Add);
        Add(roadside);
        Add(new Journey([.. bands, .. dashes, .. things]));
    }

    private void AddFar(string building, float x, float width)
    {
        var sprite = new Sprite("pictures", $"far-{building}");
        var drawn = Host.Current.Canvas.Sprites.SizeOf(sprite);
        Add(new Image
        {
            Sprite = sprite,
            Size = drawn * (width / drawn.X),
            Pivot = new Vector2(0.5f, 0),
            Offset = new Vector2(x, Road.Horizon - 20),
        });
    }

    private static IEnumerable<RoadsideThing> MakeThings()
    {
        var random = new Random(7);

        for (var i = 0; i < Things; i++)
        {
            var (picture, width) = Plants[random.Next(Plants.Length)];
            var across = 1.75f + MathF.Pow(random.NextSingle(), 1.4f) * 9;
            yield return new RoadsideThing(picture, width, i % 2 == 0 ? -across : across, 0.8f + i * 0.3f);
        }

        for (var i = 0; i < Lamps; i++)
        {
            yield return new RoadsideThing("lamp", 150, i % 2 == 0 ? -1.36f : 1.36f, 1.1f + i * 3.15f);
        }
    }

    private void AddName()
    {
        var name = new Element { Anchor = Anchor.Top, Size = new Vector2(900, 226), Offset = new Vector2(0, -137 + 420) };
        name.Add(new TitleSign { Size = new Vector2(900, 226), Text = "Shaftwell", Style = Letters.Title with { Size = 158 } });
        Ornament(Icons.Pickaxe, 176, -418, 96, 16);
        Ornament(Icons.Gem, 118, 425, -93, -12);
        Ornament(Icons.GoldBar, 130, -403, -119, 10);
        Add(name);
        name.AnimateOffset(new Vector2(0, -137)).Over(0.7).With(Ease.OutQuart);

        void Ornament(Sprite icon, float size, float x, float y, float turn) => name.Add(new Image
        {
            Sprite = icon,
            Size = new Vector2(size),
            Offset = new Vector2(x, y),
            Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(turn)),
        });
    }

    private void AddProgress()
    {
        var plate = new Graphic
        {
            Look = Boxes.Plate with { Radius = 57 },
            Anchor = Anchor.Bottom,
            Size = new Vector2(856, 114),
            Offset = new Vector2(0, 56),
        };
        bar.Size = new Vector2(800, 58);
        plate.Add(bar);
        Add(plate);
    }
}
