/*
 * Checks what GamePicture puts on the screen by taking bitmaps of small scenes and measuring how
 * far they lie apart. A test gets its host from studio.Run, fills the scene with helpers such as
 * Thing, Land or AddForest, and takes pictures before and after something changes. The kept
 * picture is held against one drawn directly, against a new kept one, or against its own earlier
 * state, with Difference as the measure. A take with wait: false shows what a single frame has to
 * offer, so such takes must come before one that waits. The clock goes on only with host.Step,
 * which lets pictures of the same moment be compared.
 */
using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;
using Render;
using SkiaSharp;

namespace RenderTests;

/// <summary>Looks at what is really drawn. Without a display there is nothing to see, and these are skipped.</summary>
public sealed class PictureTests(Studio studio) : IClassFixture<Studio>
{
    /// <summary>Where no cloud is when a game begins, and where one is.</summary>
    private const float Sunny = 140;

    /// <summary>
    /// Both are x positions in the world. The tests that look at them also check that one is
    /// brighter than the other, so that clouds which have moved away are reported as such.
    /// </summary>
    private const float Cloudy = 260;

    /// <summary>
    /// Goes through three states in turn, at first, with the camera moved and with the house gone,
    /// because a kept picture can be right when new and go wrong only when it has to follow a
    /// change.
    /// </summary>
    [Fact]
    public void KeptPictureLooksLikeTheOneThatIsAlwaysDrawnAnew() => studio.Run(host =>
    {
        var house = Thing(6, 0xE2453C, isStanding: true);
        host.Scene.Add(Thing(200, 0x8DB84F, isStanding: true, height: 0.2f));
        host.Scene.Add(house);
        // One thing that doesn't stand is among them, so that the kept picture has to be joined
        // with something drawn afresh.
        host.Scene.Add(Thing(3, 0x4FB0E6, isStanding: false, x: 9));
        var camera = AddCamera(host, size: 20);
        using var kept = new GamePicture(host, isKept: true);
        using var direct = new GamePicture(host, isKept: false);
        CheckAlike("at first");

        camera.LookAt(new Vector3(5, 0, -8));
        camera.Size = 13;
        CheckAlike("moved and nearer");

        using var before = studio.Take(kept);
        house.Destroy();
        CheckAlike("without the house");
        using var after = studio.Take(kept);
        // Being alike isn't enough, as both pictures could still show the house. So the kept one
        // must also differ clearly from the one taken just before the house went.
        Assert.True(Difference(before, after) > 10, "The house is still there.");

        void CheckAlike(string when)
        {
            // One step for both pictures: they show the same moment, and what moves with the clock
            // can't make them differ.
            host.Step(0.02);
            using var left = studio.Take(kept);
            using var right = studio.Take(direct);
            var difference = Difference(left, right);
            Assert.True(difference < 4, $"{when} the pictures differ by {difference}");
        }
    });

    [Fact]
    public void TallestTowerHasItsTopInTheKeptPicture() => studio.Run(host =>
    {
        host.Scene.Add(Thing(200, 0x8DB84F, isStanding: true, height: 0.2f));
        // Seen at 50 degrees from above, a top that is 50 high covers the ground about 50 / tan
        // 50° = 42 behind the tower. With the camera on -38 it is therefore near the middle of the
        // view, while the foot is far outside. A kept picture that went only by the ground in view
        // would miss it.
        host.Scene.Add(Thing(6, 0xE2453C, isStanding: true, height: 50));

        // Its top is seen in front of the ground far behind it.
        AddCamera(host, size: 10).LookAt(new Vector3(0, 0, -38));
        using var kept = new GamePicture(host, isKept: true);
        using var direct = new GamePicture(host, isKept: false);
        host.Step(0.02);
        using var left = studio.Take(kept);
        using var right = studio.Take(direct);
        Assert.InRange(Difference(left, right), 0, 4);
    });

    /// <summary>Also when it has only begun to get ready behind a window that closes too soon.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnotherDayIsSeenInOneFrame(bool beginsHidden) => studio.Run(host =>
    {
        var old = Land(0x8DB84F);
        host.Scene.Add(old);
        AddCamera(host, size: 20);
        using var kept = new GamePicture(host, isKept: true);
        using var before = studio.Take(kept);

        var window = new CanvasLayer { new Fill { Anchor = Anchor.Fill } };

        // The hidden case draws once behind the window before the land changes, so the change
        // meets a picture that is already covered.
        if (beginsHidden)
        {
            host.Scene.Add(window);
            host.Step(0.02);
            kept.Draw();
        }

        old.Destroy();
        var sky = new Vector3(0.4f, 0.5f, 0.9f);
        host.Scene.Add(Land(0xF8FBFF));
        // The light changes together with the land, so what was painted under the old sky can't be
        // used again either.
        host.Scene.Add(new SceneObject("Winter") { new SkyLight { Colours = DayColours.Summer with { Sky = sky } } });
        host.Step(0.02);

        if (beginsHidden)
        {
            kept.Draw();
            // One hidden Draw after the change has painted nothing of the new land yet. Without
            // this check the picture could have been finished behind the window, and the frame
            // after it would prove nothing.
            Assert.Equal((false, 0), (host.Screen.IsPainted, host.Screen.PaintedShare));
            window.Destroy();
            host.Step(0.02);
        }

        // The order matters: the picture that waits finishes the painting, and if it were taken
        // first, the other would show the finished state too.
        using var atOnce = studio.Take(kept, wait: false);
        using var complete = studio.Take(kept);
        Assert.True(Difference(before, atOnce) > 10, "It looks as before.");
        Assert.InRange(Difference(atOnce, complete), 0, 0.5);
    });

    /// <summary>
    /// Holds for both kinds of picture. The kept one has to notice a change that no object in the
    /// scene reports.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NewLiveryIsSeenInOneFrame(bool isKept) => studio.Run(host =>
    {
        host.Scene.Add(Thing(30, new Ink(0xFFB627, Surface.Livery), isStanding: true));
        AddCamera(host, size: 10);
        using var picture = new GamePicture(host, isKept);
        using var before = studio.Take(picture);

        // Mesh, model and scene stay as they are. The new colour can reach the picture only
        // through this static value, and has to do so in the next take, which doesn't wait.
        Livery.Now = new Colour(0.2f, 1, 4);
        using var after = studio.Take(picture, wait: false);
        Assert.True(Difference(before, after) > 30, "It looks as before.");
    });

    /// <summary>
    /// First draws frame by frame until the screen reports that all is painted, then leaps to a
    /// place not yet seen, where a coarser picture is allowed but not a wrong one.
    /// </summary>
    [Fact]
    public void KeptPictureIsPaintedInStepsAndSaysWhenAllIsThere() => studio.Run(host =>
    {
        var camera = AddForest(host);
        using var kept = new GamePicture(host, isKept: true);
        using var direct = new GamePicture(host, isKept: false);
        var frames = 0;

        do
        {
            host.Step(0.02);
            kept.Draw();
            frames++;
        }
        while (!host.Screen.IsPainted && frames < 200);

        // Fewer than 3 frames would mean that the forest isn't painted in steps, and 200 that the
        // loop gave up before all was there.
        Assert.InRange(frames, 3, 199);
        CheckAlike(4, "when all is there");

        // Nobody has been here yet: it may be less sharp, but it isn't sea.
        camera.LookAt(new Vector3(50, 0, -30));
        camera.Size = 20;
        // The limit rises from 4 to 14, as the land at the new place may still be coarse. The
        // check below makes sure that it is indeed unfinished.
        CheckAlike(14, "after a leap");
        Assert.False(host.Screen.IsPainted);

        void CheckAlike(double most, string when)
        {
            using var left = studio.Take(kept, wait: false);
            // Both pictures report to the same screen. The answer of the kept one is put aside
            // before the direct one is taken and set again afterwards, so that the test reads what
            // the kept one said.
            var isPainted = host.Screen.IsPainted;
            using var right = studio.Take(direct);
            host.Screen.IsPainted = isPainted;
            var difference = Difference(left, right);
            Assert.True(difference < most, $"{when} the pictures differ by {difference}");
        }
    });

    /// <summary>The place was painted from near before the house was built, and is not painted anew in a single frame.</summary>
    [Fact]
    public void HouseThatStandsDoesNotVanishWhenThePlayerComesNearer() => studio.Run(host =>
    {
        var camera = AddForest(host);
        using var kept = new GamePicture(host, isKept: true);
        using var direct = new GamePicture(host, isKept: false);
        camera.Size = 15;
        // Paints the place from near while it is still empty. This old painting is what could
        // wrongly come back later.
        using var bare = studio.Take(kept);

        camera.Size = 30;
        host.Scene.Add(Thing(14, 0x202020, isStanding: true, height: 8));

        // While the camera is farther away, the house gets into the picture for that distance, and
        // the near one is left out of date.
        Play(host, kept, frames: 40);

        camera.Size = 15;
        host.Step(0.02);
        // Up to half of what the house changes may be wrong. If it alters the picture by 20 on
        // average, the kept one may be off by 10, but a house that isn't there at all would be off
        // by 20.
        AssertNearlyRight(kept, direct, bare, part: 2);
    });

    /// <summary>The place was painted from afar before, and what has changed since is too much for a single frame.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void HouseThatWasBuiltFromNearIsThereFromAfar(bool hasOldOne) => studio.Run(host =>
    {
        var camera = AddForest(host);
        var old = Thing(9, 0xFFFFFF, isStanding: true, height: 12);
        // An inactive object isn't seen. The same steps then run with nothing old to get rid of,
        // and only the new houses matter.
        old.Active = hasOldOne;
        host.Scene.Add(old);
        using var kept = new GamePicture(host, isKept: true);
        using var direct = new GamePicture(host, isKept: false);
        using var before = studio.Take(kept);

        camera.Size = 12;
        studio.Take(kept).Dispose();
        // The old house goes in two steps, first flattened from 12 to 1.2 and seen so for a frame,
        // then destroyed. The picture from afar has missed both changes when the camera returns.
        old.Scale = new Vector3(1, 0.1f, 1);
        Play(host, kept, frames: 1);
        old.Destroy();

        // Gives three houses, at x = -24, 0 and 24. The middle one stands where the old one was.
        for (var x = -24; x <= 24; x += 24)
        {
            host.Scene.Add(Thing(14, 0x202020, isStanding: true, x, height: 8));
        }

        Play(host, kept, frames: 40);
        camera.Size = 30;
        host.Step(0.02);
        AssertNearlyRight(kept, direct, before, part: 6);
    });

    /// <summary>At this distance nothing is painted yet, and the coarse island below is as old as the game.</summary>
    [Fact]
    public void LandThatIsStillCoarseIsNotAnOldOne() => studio.Run(host =>
    {
        var camera = AddForest(host);
        var old = Thing(24, 0xFFFFFF, isStanding: true, x: -20, height: 8);
        host.Scene.Add(old);
        using var kept = new GamePicture(host, isKept: true);
        using var direct = new GamePicture(host, isKept: false);
        // These frames don't wait, so the painting for size 30 goes on bit by bit, as it would in
        // play.
        Play(host, kept, frames: 200, wait: false);
        using var before = TakeFromAfar(direct);

        old.Destroy();
        host.Scene.Add(Thing(24, 0x202020, isStanding: true, x: 20, height: 8));
        Play(host, kept, frames: 40, wait: false);
        using var right = TakeFromAfar(direct);
        // The kept picture is taken after the direct one, so that IsPainted below is its own
        // answer. False means that this distance is still unpainted and that the coarse land was
        // indeed looked at.
        using var left = TakeFromAfar(kept);
        Assert.False(host.Screen.IsPainted);
        // The old house on the left must be gone and the new one on the right be there, at least
        // roughly: no more than half of the change may be missing.
        Assert.InRange(Difference(left, right), 0, Difference(before, right) / 2);

        // Goes to size 60 for a single take and straight back to 30. Otherwise Play would paint
        // the far distance too, and there would be no coarse land left to look at.
        SKBitmap TakeFromAfar(GamePicture picture)
        {
            camera.Size = 60;
            var taken = studio.Take(picture, wait: false);
            camera.Size = 30;
            return taken;
        }
    });

    /// <summary>
    /// Room for painted places has to be shared between the distances. Many near ones must not push
    /// out what was painted for the view of the whole island.
    /// </summary>
    [Fact]
    public void IslandIsStillSharpAfterManyPlacesWereSeenFromNear() => studio.Run(host =>
    {
        var camera = AddForest(host);
        using var kept = new GamePicture(host, isKept: true);
        Play(host, kept, frames: 200, wait: false);
        using var before = studio.Take(kept);
        camera.Size = 11;

        // Visits a grid of 7 by 7 places that lie 24 apart. Place 0 is at (-72, -72), place 24 at
        // (0, 0) and place 48 at (72, 72).
        for (var place = 0; place < 49; place++)
        {
            camera.LookAt(new Vector3((place % 7 * 24) - 72, 0, (place / 7 * 24) - 72));
            Play(host, kept, frames: 1);
        }

        camera.Size = 30;
        camera.LookAt(Vector3.Zero);
        host.Step(0.02);
        // Taken without waiting: had the wide view been given up meanwhile, it would be coarse
        // here and differ by more than 0.5.
        using var after = studio.Take(kept, wait: false);
        Assert.InRange(Difference(before, after), 0, 0.5);
    });

    /// <summary>Too much has changed there to be painted anew in the frame in which he arrives.</summary>
    [Fact]
    public void HousesAreSeenWhereThePlayerDragsTheLandAfterTheyWereBuilt() => studio.Run(host =>
    {
        var camera = AddForest(host);
        camera.Size = 15;
        using var kept = new GamePicture(host, isKept: true);
        using var direct = new GamePicture(host, isKept: false);
        using var bare = studio.Take(kept);

        // The camera leaves before the domes are built, so the place at the origin was last
        // painted without them.
        camera.LookAt(new Vector3(0, 0, 70));
        var dome = new MeshBuilder();
        dome.Ball(5, 0x202020, 150, 100);

        for (var x = -6; x <= 6; x += 12)
        {
            host.Scene.Add(new SceneObject { new Model { Mesh = dome.Build(), IsStanding = true } }.At(new Vector3(x, 0, 0)));
        }

        Play(host, kept, frames: 40);

        camera.LookAt(Vector3.Zero);
        host.Step(0.02);
        // A quarter of what the domes change may still be wrong in the first frame after the
        // return.
        AssertNearlyRight(kept, direct, bare, part: 4);
    });

    /// <summary>Where he was before, the picture is not painted anew until he is back.</summary>
    [Fact]
    public void NewSeaIsSeenAsItIsAlthoughThePlayerHasGoneElsewhere() => studio.Run(host =>
    {
        var camera = AddForest(host);
        camera.Size = 15;
        using var kept = new GamePicture(host, isKept: true);
        using var direct = new GamePicture(host, isKept: false);
        // Taken only to have the place painted before the sea comes. The bitmap itself isn't
        // needed.
        studio.Take(kept).Dispose();

        camera.LookAt(new Vector3(0, 0, 70));
        var sea = new MeshBuilder();
        // The sea is so wide that it lies under the place he has left as well as under the one he
        // looks at now. The first is still waiting to be painted and must not hold up or spoil the
        // second.
        sea.Slab(Outlines.Round(400, 400, 10), 0.5f, 0.5f, new Ink(0x30A0A0, Surface.Water), rim: 0);
        host.Scene.Add(new SceneObject { new Model { Mesh = sea.Build(), IsStanding = true } });

        Play(host, kept, frames: 40);

        using var left = studio.Take(kept);
        using var right = studio.Take(direct);
        Assert.InRange(Difference(left, right), 0, 4);
    });

    /// <summary>The kept sea lies still: if its parts were as old as they are painted, waves would end where two of them meet.</summary>
    [Fact]
    public void SeaThatIsPaintedLaterHasTheSameWaves() => studio.Run(host =>
    {
        var sea = new MeshBuilder();
        sea.Slab(Outlines.Round(400, 400, 10), 0.5f, 0.5f, new Ink(0xFFFFFF, Surface.Water), rim: 0);
        host.Scene.Add(new SceneObject { new Model { Mesh = sea.Build(), IsStanding = true } });
        AddCamera(host, size: 30);
        using var first = new GamePicture(host, isKept: true);
        using var before = studio.Take(first);

        // Twenty seconds go by without a draw. The second picture is then painted wholly at a
        // later time than the first, and would show other waves if they depended on the clock.
        for (var second = 0; second < 20; second++)
        {
            host.Step(1);
        }

        using var later = new GamePicture(host, isKept: true);
        using var after = studio.Take(later);

        // Only the shadows of clouds drift on.
        Assert.InRange(Difference(before, after), 0, 1);
    });

    /// <summary>
    /// Checks each addition twice: it must change the picture at all, and it must look the same in
    /// the kept and in the direct one.
    /// </summary>
    [Fact]
    public void CopiesOfAMeshAndAnEffectOverAllAreSeenBothWays() => studio.Run(host =>
    {
        var camera = AddForest(host);
        using var kept = new GamePicture(host, isKept: true);
        using var direct = new GamePicture(host, isKept: false);
        using var forest = studio.Take(kept);

        var material = new Material("paint");
        var mesh = new MeshBuilder();
        mesh.Box(4, 9, 4, 0x202020);
        // Eleven copies, 6 apart, from x = -30 to 30. The other two buffers have eleven entries as
        // well, one for each copy.
        material.Set("positionBuffer", [.. Enumerable.Range(-5, 11).Select(static i => new Vector4(i * 6, 0, 0, 1))]);
        material.Set("rotateBuffer", new Vector4[11]);
        material.Set("colorBuffer", [.. Enumerable.Repeat(Vector4.One, 11)]);
        // The mesh is only 4 wide, but its copies reach out to 32 on both sides. The model has to
        // be told of the larger extent, here 40, as its mesh doesn't show it.
        var spread = new Vector3(40);
        host.Scene.Add(new SceneObject { new Model { Mesh = mesh.Build(), Material = material, IsStanding = true, Spread = spread } });
        using var fence = CheckNew(forest, "the copies");

        camera.SceneObject.Add(new Veil());
        using var veiled = CheckNew(fence, "the effect");

        SKBitmap CheckNew(SKBitmap before, string what)
        {
            host.Step(0.02);
            // Not disposed here, because it is handed back and serves as the picture before the
            // next addition. The caller owns it.
            var left = studio.Take(kept);
            using var right = studio.Take(direct);
            Assert.True(Difference(before, left) > 4, $"{what} cannot be seen");
            Assert.InRange(Difference(left, right), 0, 4);
            return left;
        }
    });

    /// <summary>
    /// One ground has the quarry material with a map, and the other, ordinary one lies beside it.
    /// They reach from x = -25 to -5 and from 5 to 25.
    /// </summary>
    [Fact]
    public void GroundThatIsDugDarkensNothingBesideItWhileItsMapIsTaken() => studio.Run(host =>
    {
        var map = new PixelMap("pit", 64, 64);
        var pit = new Material("quarry");
        pit.Set("mask", map);
        AddCamera(host, size: 20);
        host.Scene.Add(Painted(pit, x: -15));
        host.Scene.Add(Painted(new Material("paint"), x: 15));
        using var picture = new GamePicture(host, isKept: false);
        host.Step(0.02);
        // Filled after the step and right before the take, so the changed map has to be fetched in
        // the course of that very picture.
        map.Fill(SKColors.White);
        using var taken = studio.Take(picture);
        using var later = studio.Take(picture);
        // Nothing changes between the two takes, so not even the smallest difference is allowed.
        // One would mean that fetching the map had disturbed the first picture.
        Assert.Equal(0, Difference(taken, later));
    });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void CloudDarkensGroundThatIsDugToo(bool isKept) => studio.Run(host =>
    {
        var ground = new PixelMap("ground", 1, 1);
        ground.Fill(SKColors.White);
        var air = new PixelMap("air", 1, 1);
        // Both grounds share this one material and the same shape, so only their place can make
        // one darker than the other.
        var pit = new Material("quarry");
        pit.Set("mask", ground);
        pit.Set("above", air);
        pit.Set("highest", air);
        pit.Set("top", new Colour(0.8f, 0.6f, 0.5f));
        var camera = AddCamera(host, size: 5);
        host.Scene.Add(Painted(pit, Sunny));
        host.Scene.Add(Painted(pit, Cloudy));
        using var picture = new GamePicture(host, isKept);
        Assert.True(BrightnessAt(Sunny) > BrightnessAt(Cloudy) + 5, "There is no cloud.");

        double BrightnessAt(float x)
        {
            camera.LookAt(new Vector3(x, 0, 0));
            host.Step(0.02);
            using var taken = studio.Take(picture);
            // The mean of the green channel serves as the brightness, from 0 to 255. The cloud has
            // to take more than 5 of it.
            return taken.Pixels.Average(static pixel => pixel.Green);
        }
    });

    /// <summary>As soon as it moves it is no longer part of the kept picture.</summary>
    [Theory]
    [InlineData(0xE2B49C)]
    [InlineData(0xE2453C)]
    [InlineData(0xFFFFFF)]
    public void RoofUnderACloudIsAsBrightWhenItBeginsToMove(int ink) => studio.Run(host =>
    {
        var camera = AddCamera(host, size: 14);
        using var kept = new GamePicture(host, isKept: true);
        // First as part of the kept picture, then drawn apart from it. The two ways of drawing
        // must agree within 4 in each channel, or the roof would flash when it starts to move.
        var still = LookAtRoof(Cloudy, isStanding: true);
        var moving = LookAtRoof(Cloudy, isStanding: false);
        Assert.InRange(still.Red, moving.Red - 4, moving.Red + 4);
        Assert.InRange(still.Green, moving.Green - 4, moving.Green + 4);
        Assert.InRange(still.Blue, moving.Blue - 4, moving.Blue + 4);
        // Shows that the roof really was in the shade, as otherwise the agreement above would say
        // nothing about clouds. White is left out of this check.
        Assert.True(ink == 0xFFFFFF || LookAtRoof(Sunny, isStanding: true).Green > still.Green + 3, "There is no cloud.");

        SKColor LookAtRoof(float x, bool isStanding)
        {
            var roof = Thing(8, ink, isStanding, x, height: 4);
            host.Scene.Add(roof);
            // The camera aims at the foot of the roof. At 50 degrees its line of sight passes
            // height 4 about 3.4 nearer to the viewer, and the roof reaches 4 from its middle, so
            // the middle pixel lies on the top and not on a wall.
            camera.LookAt(roof.Position);
            host.Step(0.02);
            using var picture = studio.Take(kept);
            // Removed before the next call, which puts another roof on the same spot or looks
            // elsewhere.
            roof.Destroy();
            return picture.GetPixel(Studio.Width / 2, Studio.Height / 2);
        }
    });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ShadowOfAHelicopterIsSeenAfterItHasFlownOutOfView(bool isKept) => studio.Run(host =>
    {
        host.Scene.Add(Thing(200, 0x8DB84F, isStanding: true, height: 0.2f));
        AddCamera(host, size: 20);
        using var picture = new GamePicture(host, isKept);
        host.Step(0.02);
        using var sunny = studio.Take(picture);

        // At height 26 and to the left it is outside the view, but its shadow falls into it.
        host.Scene.Add(Thing(6, 0xE2453C, isStanding: false).At(new Vector3(-29, 26, 12)));

        // The kept picture draws such shadows in every second frame.
        Play(host, picture, frames: 2);
        using var shady = studio.Take(picture);
        // Less than 1 would mean that there is no shadow, and more than 10 that far more than a
        // shadow has changed.
        Assert.InRange(Difference(sunny, shady), 1, 10);
    });

    /// <summary>Also when many others shine elsewhere.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void LampOfAnyColourShines(bool isKept, bool isStanding) => studio.Run(host =>
    {
        host.Scene.Add(Thing(12, 0x808080, isStanding, height: 0.2f));
        AddCamera(host, size: 10);

        // Nine lamps at x = 100 to 900, far outside the view. They must not use up the places for
        // lamps and leave none for the one that counts.
        for (var i = 1; i < 10; i++)
        {
            AddLamp(x: 100 * i);
        }

        using var dark = TakeAnew();
        AddLamp(x: 0);
        using var lit = TakeAnew();
        // The lamp is blue only, and Difference divides by the three channels. A mean of 5 thus
        // needs about 15 more in blue if the others stay as they are.
        Assert.InRange(Difference(dark, lit), 5, 50);

        void AddLamp(float x) => host.Scene.Add(
            new SceneObject { new Light { Colour = new Colour(0, 0, 1), Strength = 3, Reach = 9 } }.At(new Vector3(x, 0, 0)));

        // Makes a new picture for each take, so the test is about the light itself and not about
        // whether a kept picture notices a new lamp.
        SKBitmap TakeAnew()
        {
            host.Step(0.02);
            using var picture = new GamePicture(host, isKept);
            return studio.Take(picture);
        }
    });

    [Fact]
    public void LessQualityShowsTheSameLessFinely() => studio.Run(host =>
    {
        var camera = AddForest(host);
        host.Step(0.02);
        using var direct = new GamePicture(host, isKept: false);

        // The first round is without an effect over the picture, and the second with the veil that
        // is added at the end of the first.
        foreach (var hasEffect in (ReadOnlySpan<bool>)[false, true])
        {
            host.Screen.Quality = Screen.BestQuality;
            using var best = studio.Take(direct);
            var last = 0.0;

            while (host.Screen.Quality > 0)
            {
                host.Screen.Quality--;
                using var coarser = studio.Take(direct);
                var difference = Difference(best, coarser);
                // Each lower quality must be at least as far from the best as the one before.
                // After a difference of 1.2 the next may be 1.2 or 3, but not 1. Above 12 it would
                // no longer show the same thing.
                Assert.InRange(difference, last, 12);
                last = difference;
            }

            Assert.True(last > 0.5, "It is as fine as before.");
            camera.SceneObject.Add(new Veil());
        }
    });

    [Fact]
    public void WhatIsDugAwayIsGoneEverywhereInTheSameFrame() => studio.Run(host =>
    {
        AddForest(host);
        // Nine stones from x = -24 to 24, 6 apart and 5.9 wide, so they form almost a closed wall.
        // Without shadows only the places where they are seen have to be painted anew.
        var stones = Enumerable.Range(-4, 9)
            .Select(i => Thing(5.9f, 0x202020, isStanding: true, i * 6, height: 4, castsShadow: false)).ToList();
        stones.ForEach(host.Scene.Add);
        using var kept = new GamePicture(host, isKept: true);
        using var direct = new GamePicture(host, isKept: false);
        using var before = studio.Take(kept);

        stones.ForEach(static stone => stone.Destroy());
        host.Step(0.02);
        AssertNearlyRight(kept, direct, before, part: 4);
    });

    /// <summary>
    /// Changes that never cease must not keep the rest from being painted. If each new stone
    /// started the work again or always came first, the season would never arrive.
    /// </summary>
    [Theory]
    [InlineData(0.4f)]
    [InlineData(4)]
    public void TwoPitsAtWorkKeepNobodyWaiting(float heightOfStones) => studio.Run(host =>
    {
        var camera = AddForest(host);
        camera.Size = 70;
        using var kept = new GamePicture(host, isKept: true);
        using var direct = new GamePicture(host, isKept: false);
        kept.Draw(wait: true);

        // A new season changes all of the land, while stones go on to come and go in both pits.
        foreach (var model in host.Scene.All<Model>())
        {
            // Every model in the scene gets a new tint at once, which is far more than the few
            // frames between two stones can paint.
            model.Tint = 0xFFC0A0;
        }

        SceneObject?[] stones = [null, null];

        for (var frame = 0; frame < 300; frame++)
        {
            if (frame % 6 == 0)
            {
                // Every sixth frame is the turn of the other pit: frame 0 is for pit 0, frame 6
                // for pit 1, frame 12 for pit 0 again. There is at most one stone in each.
                var pit = frame / 6 % 2;
                stones[pit]?.Destroy();
                // The remainder moves the stone along with each change: x is 0, 1, 2, 3 and 4 in
                // frames 0, 6, 12, 18 and 24, then 0 again.
                stones[pit] = Thing(2, 0x4FB0E6, isStanding: true, frame % 5, heightOfStones);
                stones[pit]!.Position += new Vector3(0, 0, pit == 0 ? -40 : 40);
                host.Scene.Add(stones[pit]!);
            }

            host.Step(0.02);
            kept.Draw();
        }

        // Six frames after the last change there is no waiting any more. All of the season has to
        // be there already.
        using var left = studio.Take(kept, wait: false);
        using var right = studio.Take(direct);
        Assert.InRange(Difference(left, right), 0, 4);
    });

    [Fact]
    public void HousesComeAndGoWithTheirShadowsInOneFrame() => studio.Run(host =>
    {
        AddForest(host);
        var old = Thing(7, 0xE2453C, isStanding: true, x: -12);
        host.Scene.Add(old);
        using var kept = new GamePicture(host, isKept: true);
        using var before = studio.Take(kept);

        old.Destroy();
        host.Scene.Add(Thing(7, 0x4FB0E6, isStanding: true, x: 12, height: 8));
        host.Step(0.02);
        using var atOnce = studio.Take(kept, wait: false);
        // A kept picture made only now knows nothing of the old house, so it shows how the place
        // has to look.
        using var another = new GamePicture(host, isKept: true);
        using var anew = studio.Take(another);
        Assert.InRange(Difference(atOnce, anew), 0, Difference(before, anew) / 8);
    });

    /// <summary>It is too much for one frame, but none may show half of it.</summary>
    [Fact]
    public void ManyHousesGoTogetherAndLeaveNoFrameInBetween() => studio.Run(host =>
    {
        AddForest(host);
        var houses = Enumerable.Range(-1, 3).Select(i => Thing(14, 0x202020, isStanding: true, i * 18, height: 8)).ToList();
        houses.ForEach(host.Scene.Add);
        using var kept = new GamePicture(host, isKept: true);
        using var before = studio.Take(kept);
        houses.ForEach(static house => house.Destroy());
        var seen = new List<SKBitmap>();

        // Keeps what each frame shows until the screen reports that all is painted, at most 100
        // frames.
        do
        {
            host.Step(0.02);
            seen.Add(studio.Take(kept, wait: false));
        }
        while (!host.Screen.IsPainted && seen.Count < 100);

        // A single frame would mean that the houses were not too much for one, and then there
        // would be nothing in between to check.
        Assert.InRange(seen.Count, 2, 99);
        Assert.True(Difference(before, seen[^1]) > 10, "The houses are still there.");
        // Until the last frame the picture has to look as if the houses were all still there. One
        // that had vanished early, or a shadow without its house, would be more than 0.5.
        Assert.All(seen.SkipLast(1), picture => Assert.InRange(Difference(before, picture), 0, 0.5));
        seen.ForEach(static picture => picture.Dispose());
    });

    /// <summary>Its part of the picture is painted already, while others still are not.</summary>
    [Fact]
    public void HouseThatGoesAfterManyOthersIsGoneToo() => studio.Run(host =>
    {
        AddForest(host).Size = 60;
        // A grid of 5 by 5 houses, x from -36 to 36 and z from -48 to 48. House 0 is in the corner
        // at (-36, -48).
        var houses = Enumerable.Range(0, 25).Select(static i => Thing(9, 0x202020, isStanding: true, height: 8)
            .At(new Vector3((i % 5 * 18) - 36, 0, (i / 5 * 24) - 48))).ToList();
        houses.ForEach(host.Scene.Add);
        using var kept = new GamePicture(host, isKept: true);
        kept.Draw(wait: true);

        houses.Skip(1).ToList().ForEach(static house => house.Destroy());
        Play(host, kept, frames: 4, wait: false);
        // Goes while the work for the other 24 is under way. Its place may be done by then and has
        // to be painted a second time.
        houses[0].Destroy();
        Play(host, kept, frames: 40, wait: false);
        using var left = studio.Take(kept, wait: false);
        using var another = new GamePicture(host, isKept: true);
        using var anew = studio.Take(another);
        // One house is little in a view of size 60. The limit is lower than elsewhere because a
        // house left behind would hardly move the average.
        Assert.InRange(Difference(left, anew), 0, 0.3);
    });

    /// <summary>Each few of them change what is being painted just then, again and again.</summary>
    [Fact]
    public void TownThatGoesBitByBitIsNeverSeenInPart() => studio.Run(host =>
    {
        AddForest(host).Size = 60;
        var town = AddHouses(columns: 5, lines: 5, between: 18, first: -48);
        // Its lines are at z = -36, -12, 12 and 36, right between those of the town, so both share
        // the same parts of the picture.
        var suburb = AddHouses(columns: 10, lines: 4, between: 9, first: -36);
        using var kept = new GamePicture(host, isKept: true);
        using var before = studio.Take(kept);
        var isSeen = false;

        // Twelve rounds of one frame each: the whole town goes first, then the 40 houses of the
        // suburb by fours, and in the last round nothing more.
        foreach (var gone in suburb.Chunk(4).Prepend(town).Append([]))
        {
            Array.ForEach(gone, static house => house.Destroy());
            host.Step(0.02);
            using var seen = studio.Take(kept, wait: false);
            // Stays true once it has been. Until then the frames look as before, and from then on
            // each must show exactly the houses that still stand at that moment.
            isSeen |= Difference(before, seen) > 0.5;

            if (isSeen)
            {
                using var another = new GamePicture(host, isKept: true);
                using var now = studio.Take(another);
                Assert.InRange(Difference(now, seen), 0, 0.5);
            }
        }

        // Without this the test would also pass if the picture had never changed at all.
        Assert.True(isSeen);

        // The houses are numbered line by line: x starts at -38 and grows by the given distance,
        // and z starts at first and grows by 24 with each line.
        SceneObject[] AddHouses(int columns, int lines, int between, int first)
        {
            var houses = Enumerable.Range(0, columns * lines).Select(i => Thing(9, 0x202020, isStanding: true, height: 8)
                .At(new Vector3((i % columns * between) - 38, 0, (i / columns * 24) + first))).ToArray();
            Array.ForEach(houses, host.Scene.Add);
            return houses;
        }
    });

    [Fact]
    public void HouseThatBeginsToMoveIsNotSeenASecondTimeWhereItStood() => studio.Run(host =>
    {
        AddForest(host);
        var house = Thing(14, 0x202020, isStanding: true, x: -12, height: 8);
        host.Scene.Add(house);
        using var kept = new GamePicture(host, isKept: true);
        using var direct = new GamePicture(host, isKept: false);
        using var before = studio.Take(kept);

        // Moves from x = -12 to 10, which is farther than its width of 14, so the old and the new
        // place don't overlap.
        house.Position += new Vector3(22, 0, 0);
        host.Step(0.02);
        // The change consists of two parts, the place left and the place taken. A house still seen
        // on the old one would be about half of it wrong, and only a third is allowed.
        AssertNearlyRight(kept, direct, before, part: 3);
    });

    /// <summary>All of them together are too much for one frame.</summary>
    [Fact]
    public void HousesThatShrinkAwayLeaveNoShadowsBehind() => studio.Run(host =>
    {
        AddForest(host);
        var houses = Enumerable.Range(-1, 3).Select(i => Thing(9, 0x202020, isStanding: true, i * 18, height: 12)).ToList();
        houses.ForEach(host.Scene.Add);
        using var kept = new GamePicture(host, isKept: true);
        using var before = studio.Take(kept);
        // The houses stay in the scene, but are only 0.09 wide and 0.12 high. Nothing is
        // destroyed, so the change has to be noticed by their scale.
        houses.ForEach(static house => house.Scale = new Vector3(0.01f));
        host.Step(0.02);
        using var atOnce = studio.Take(kept, wait: false);
        // Makes sure that the painting isn't finished in this frame, since the shadows have to be
        // gone even so.
        Assert.False(host.Screen.IsPainted);
        using var another = new GamePicture(host, isKept: true);
        using var anew = studio.Take(another);
        Assert.InRange(Difference(atOnce, anew), 0, Difference(before, anew) / 20);
    });

    /// <summary>A new house is drawn in front until all of the picture has it.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(15)]
    [InlineData(70)]
    public void HouseHidesItselfInThePictureBehindIt(float size) => studio.Run(host =>
    {
        // A red thing that stands and a green one that doesn't, of the same shape on the same
        // spot. The red one is in the kept picture, and the green one drawn over it has to win
        // although both are equally far away.
        host.Scene.Add(Thing(size, 0xFF0000, isStanding: true, height: size / 8));
        host.Scene.Add(Thing(size, 0x00FF00, isStanding: false, height: size / 8));
        AddCamera(host, size);
        using var kept = new GamePicture(host, isKept: true);
        using var picture = studio.Take(kept);
        var front = picture.Pixels.Count(static pixel => pixel.Green > pixel.Red);
        var behind = picture.Pixels.Count(static pixel => pixel.Red > pixel.Green);

        // At its outline pixels of the picture may stick out.
        Assert.True(behind < front / 50, $"{behind} pixels are seen of what lies behind, and {front} of what is in front");
    });

    [Fact]
    public void CanvasLooksAsItIsPrintedWithoutADisplay() => studio.Run(host =>
    {
        // The order of the parts counts, as those that multiply or add depend on the colours
        // already below them.
        host.Scene.Add(new CanvasLayer
        {
            Content =
            {
                new Fill { Tint = 0x3366CC, Anchor = Anchor.Fill },
                new Fill { Tint = new Colour(1, 0.5f, 0, 0.5f), Width = 500, Height = 900 },
                new Fill { Tint = new Colour(0.5f, 1, 0.5f, 0.8f), Blend = Blend.Multiply, Width = 900, Height = 400 },
                // What lies behind this one is not drawn where nothing shines through.
                new Graphic { Look = new Paper(), Width = 600, Height = 700 },
                new Fill { Tint = new Colour(0.2f, 0.1f, 0.3f), Blend = Blend.Add, Width = 300, Height = 1200 },
                new Label("Shaftwell") { Style = new TextStyle { Size = 120 } },
            },
        });
        host.Step(0.02);
        using var picture = new GamePicture(host);
        using var drawn = studio.Take(picture);
        using var painter = new CanvasPainter(host);
        // Must have the size of the studio's pictures, because Difference compares pixel by pixel
        // in order.
        using var surface = SKSurface.Create(new SKImageInfo(Studio.Width, Studio.Height, SKColorType.Rgba8888));
        CanvasPrinter.Print(painter.Paint(), surface);
        using var printed = SKBitmap.FromImage(surface.Snapshot());
        Assert.InRange(Difference(drawn, printed), 0, 2);
    });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AroundAPanelTheWorldLooksAsWithoutIt(bool isKept) => studio.Run(host =>
    {
        AddForest(host);
        host.Scene.Add(Thing(30, 0x4FB0E6, isStanding: false, height: 1));
        using var picture = new GamePicture(host, isKept);
        using var world = studio.Take(picture);
        var panel = new Graphic { Look = new Paper(), Width = 600, Height = 1000 };
        host.Scene.Add(new CanvasLayer { panel });
        using var covered = studio.Take(picture);
        // Puts together the pixels of the same place, so that each can be judged as hidden,
        // changed or untouched.
        var pairs = world.Pixels.Zip(covered.Pixels).ToList();
        var hidden = pairs.Count(static pair => pair.Second == Paper.Colour);
        // The panel must cover a good part of the picture, but leave enough of the world free to
        // be compared.
        Assert.InRange(hidden, pairs.Count / 8, pairs.Count / 2);

        // Only its round corners let a little of the world through.
        Assert.InRange(pairs.Count(static pair => pair.First != pair.Second) - hidden, 0, 60);

        // Almost clear, the panel no longer hides anything. What was left out behind it has to be
        // drawn again.
        panel.Alpha = 0.01f;
        using var faded = studio.Take(picture);
        Assert.InRange(Difference(world, faded), 0, 1);
    });

    [Fact]
    public void WhatLiesBehindAWindowIsBlurredOnceAndComesBack() => studio.Run(host =>
    {
        host.Scene.Add(Thing(10, 0xE2453C, isStanding: true));
        var camera = AddCamera(host, size: 20);
        using var picture = new GamePicture(host);
        using var world = studio.Take(picture);

        var window = new CanvasLayer { new Fill { Blend = Blend.Blur, Anchor = Anchor.Fill } };
        host.Scene.Add(window);
        using var blurred = studio.Take(picture);
        camera.LookAt(new Vector3(15, 0, 0));
        using var later = studio.Take(picture);
        Assert.InRange(Difference(world, blurred), 0.5, 20);
        // The camera has moved in between, and still not a pixel may differ: what is blurred is
        // the world as it was when the window opened.
        Assert.Equal(0, Difference(blurred, later));

        camera.LookAt(Vector3.Zero);
        window.Destroy();
        using var back = studio.Take(picture);
        // With the camera back in its place and no step made, the world has to return exactly,
        // with nothing left of the blur.
        Assert.Equal(0, Difference(world, back));
    });

    /// <summary>
    /// The first layer asks for a blur but covers it with a full fill, so the world is not seen in
    /// any frame. The second window then has to blur that layer and not a world that was never
    /// drawn.
    /// </summary>
    [Fact]
    public void WindowIsBlurredOverOneThatHidAllFromTheFirstFrameOn() => studio.Run(host =>
    {
        using var picture = new GamePicture(host);
        host.Scene.Add(new CanvasLayer
        {
            new Fill { Blend = Blend.Blur, Anchor = Anchor.Fill },
            new Fill { Tint = 0x3366CC, Anchor = Anchor.Fill },
            new Fill { Tint = 0xE2453C, Width = 300, Height = 300 },
        });
        using var road = studio.Take(picture);

        host.Scene.Add(new CanvasLayer { new Fill { Blend = Blend.Blur, Anchor = Anchor.Fill } });
        using var blurred = studio.Take(picture);
        // Only the edges of the square change under the blur, so the lower limit is small. It
        // still tells a blurred picture from an untouched one.
        Assert.InRange(Difference(road, blurred), 0.1, 20);
    });

    /// <summary>
    /// A look in one full colour, which makes the pixels it hides easy to count. At the round
    /// corners its smooth edge mixes with what lies behind, and those pixels don't count as hidden.
    /// </summary>
    private sealed record Paper : Look
    {
        public static readonly SKColor Colour = new(0xFF, 0x00, 0xFF);

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var paint = new SKPaint { Color = Colour, IsAntialias = true };
            canvas.DrawRoundRect(0, 0, size.Width, size.Height, 40, 40, paint);
        }
    }

    /// <summary>Mist that rises above everything.</summary>
    private sealed class Veil : ImageEffect
    {
        private readonly Material material = new("fog");

        /// <summary>
        /// Sets the same values on each call and hands out the one material it owns. The white has
        /// a strength of 0.8, so the scene still shows through a little.
        /// </summary>
        public override Material Prepare()
        {
            material.Set("colour", new Vector4(1, 1, 1, 0.8f));
            material.Set("layer", new Vector4(1000, 1, 0, 0));

            for (var corner = 0; corner < 4; corner++)
            {
                material.Set($"_FrustumCorners[{corner}]", new Vector4(100));
            }

            return material;
        }
    }

    /// <summary>
    /// Puts the camera into an object first, since its rotation is set through that object. A
    /// larger size shows more of the land, as from farther away.
    /// </summary>
    private static Camera AddCamera(Host host, float size)
    {
        var camera = new Camera { Size = size };
        host.Scene.Add(new SceneObject("Camera") { camera });
        camera.SceneObject.Rotation = Camera.LookingDown(50);
        camera.LookAt(Vector3.Zero);
        return camera;
    }

    /// <summary>
    /// Steps before each draw, so a change made by the caller is in the first frame drawn. Forty
    /// frames are 0.8 seconds of the game. With wait: false the painting may still be unfinished at
    /// the end.
    /// </summary>
    private static void Play(Host host, GamePicture picture, int frames, bool wait = true)
    {
        for (var i = 0; i < frames; i++)
        {
            host.Step(0.02);
            picture.Draw(wait);
        }
    }

    /// <summary>Flat ground with a look of its own.</summary>
    private static SceneObject Painted(Material material, float x)
    {
        var ground = new MeshBuilder();
        ground.Box(20, 0.2f, 40, 0x8DB84F);
        return new SceneObject { new Model { Mesh = ground.Build(), Material = material, IsStanding = true } }
            .At(new Vector3(x, 0, 0));
    }

    /// <summary>So many things that they cannot all be drawn between two frames.</summary>
    private static SceneObject Land(Ink ink)
    {
        var land = new SceneObject("Land");
        var mesh = new MeshBuilder();

        foreach (var stone in mesh.Row(60, 2))
        {
            stone.Box(2, 0.5f, 2, ink, 0.1f);
        }

        // Sixty models share this one mesh, which is built once. They lie at z = -60 to 58, and
        // with 60 stones in a row that makes 3600 stones.
        var row = mesh.Build();

        for (var i = -30; i < 30; i++)
        {
            land.Add(new SceneObject { new Model { Mesh = row, IsStanding = true } }.At(new Vector3(0, 0, 2 * i)));
        }

        return land;
    }

    /// <summary>A land that takes a while to paint.</summary>
    private static Camera AddForest(Host host)
    {
        host.Scene.Add(Thing(200, 0x8DB84F, isStanding: true, height: 0.2f));

        // 900 trees in 30 lines of 30, 6 apart, from -87 to 87 both ways. Tree 0 is at (-87, -87)
        // and tree 31 at (-81, -81). Every third is red, and as 30 can be divided by 3, the red
        // ones form straight rows along z.
        for (var i = 0; i < 900; i++)
        {
            var tree = Thing(2, i % 3 == 0 ? 0xE2453C : 0x2F8F4F, isStanding: true, (i % 30 * 6) - 87, 3);
            tree.Position += new Vector3(0, 0, (i / 30 * 6) - 87);
            host.Scene.Add(tree);
        }

        return AddCamera(host, size: 30);
    }

    /// <summary>
    /// A box on a square base, with z = 0 until the caller adds to Position or sets another place
    /// with At. With isStanding it belongs to what a kept picture paints once and keeps.
    /// </summary>
    private static SceneObject Thing(
        float size, Ink ink, bool isStanding, float x = 0, float height = 5, bool castsShadow = true)
    {
        var mesh = new MeshBuilder();
        mesh.Box(size, height, size, ink, 0.1f);
        var thing = new SceneObject("Thing")
        {
            new Model { Mesh = mesh.Build(), IsStanding = isStanding, CastsShadow = castsShadow },
        };
        thing.Position = new Vector3(x, 0, 0);
        return thing;
    }

    /// <summary>What is seen at once differs from what is right by no more than a part of what has changed.</summary>
    private void AssertNearlyRight(GamePicture kept, GamePicture direct, SKBitmap before, int part)
    {
        // Taken first and without waiting, right after the step made by the caller. The limit
        // depends on how much has changed: if before and right differ by 12 and part is 4, the
        // kept picture may be off by 3.
        using var seen = studio.Take(kept, wait: false);
        using var right = studio.Take(direct);
        Assert.InRange(Difference(seen, right), 0, Difference(before, right) / part);
    }

    /// <summary>By how much a channel of a pixel differs on average, of 255.</summary>
    private static double Difference(SKBitmap left, SKBitmap right)
    {
        // Read once for each bitmap, as Pixels makes a new array with each call. Both must have
        // the same size, because Zip stops at the end of the shorter one.
        var (first, second) = (left.Pixels, right.Pixels);
        // The alpha channel is left out. A pixel of (10, 20, 30) against one of (16, 20, 27) gives
        // (6 + 0 + 3) / 3 = 3, and the result is the mean over all pixels.
        return first.Zip(second).Average(pair =>
            (Math.Abs(pair.First.Red - pair.Second.Red)
                + Math.Abs(pair.First.Green - pair.Second.Green)
                + Math.Abs(pair.First.Blue - pair.Second.Blue)) / 3.0);
    }
}
