namespace Shaftwell.Ui;

/// <summary>A road through meadows on a fine morning. The land runs past the player.</summary>
internal sealed class Countryside : Element
{
    private const int Things = 84;
    private const int Lamps = 8;

    private static readonly (string Picture, float X, float Width)[] OnTheHorizon =
    [
        ("far-derrick", -390, 96), ("far-foundry", -234, 210), ("far-refinery", 332, 330),
        ("pine", -510, 90), ("pine", -314, 64), ("pine", -88, 70), ("pine", 150, 82), ("pine", 506, 108),
        ("pine", -680, 76), ("pine", -860, 100), ("pine", 640, 70), ("pine", 830, 96),
    ];

    private static readonly (string Picture, float Width)[] Plants =
        [("pine", 420), ("tree", 430), ("pine", 460), ("tree", 400), ("bush", 250), ("rock", 200)];

    public Countryside()
    {
        Anchor = Anchor.Fill;
        AddSky();
        Add(new Graphic { Look = new MeadowLook(), Anchor = Anchor.Fill });

        foreach (var (picture, x, width) in OnTheHorizon)
        {
            Add(new StandingPicture(picture, width) { Offset = new Vector2(x, Road.Horizon - 20) });
        }

        AddRoad();
    }

    private static IEnumerable<RoadsideThing> MakeThings()
    {
        // Always the same land: this one is pretty.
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

    private void AddSky()
    {
        var sun = new Graphic { Look = new SunLook(), Size = new Vector2(3000), Offset = new Vector2(20, 0) };
        Add(new Graphic { Look = new SkyLook(), Anchor = Anchor.Fill });
        Add(sun);
        sun.AnimateTurn(Vector3.UnitZ, -360).Over(50).With(Ease.Linear).Repeat();
        AddCloud(-370, 320, 224, drift: 9);
        AddCloud(360, 405, 280, drift: -9);
        AddCloud(290, 155, 160, drift: -6);
        AddCloud(-460, 110, 144, drift: 6);
    }

    private void AddCloud(float x, float y, float width, float drift)
    {
        const float seconds = 60;
        var cloud = new Graphic
        {
            Look = new CloudLook(), Size = new Vector2(1, 0.6f) * width, Offset = new Vector2(x, y),
        };
        Add(cloud);
        cloud.AnimateOffset(new Vector2(x + seconds * drift, y)).Over(seconds).With(Ease.Linear);
    }

    private void AddRoad()
    {
        RoadMark[] mown = [.. Enumerable.Range(0, 8).Select(i =>
            new RoadMark(Colour.White.WithAlpha(0.07f), 40, 0.8f, i * 3.2f) { Way = 25.6f })];
        RoadMark[] dashes = [.. Enumerable.Range(0, 16).Select(i =>
            new RoadMark(0xFFF3D0, 0.07f, 0.5f, i * 1.1f) { Way = 17.6f })];
        RoadsideThing[] things = [.. MakeThings().OrderByDescending(thing => thing.Start)];

        // Among themselves the things change their order: whatever has passed begins again behind the others.
        var roadside = new Element { Anchor = Anchor.Fill };
        Array.ForEach(things, roadside.Add);
        Array.ForEach(mown, Add);
        Add(new Graphic { Look = new RoadLook(), Anchor = Anchor.Fill });
        Array.ForEach(dashes, Add);
        Add(roadside);
        Add(new Journey([.. mown, .. dashes, .. things]));
    }
}
