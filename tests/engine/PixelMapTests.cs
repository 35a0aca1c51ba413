using Engine.Picture;
using SkiaSharp;

namespace EngineTests;

public sealed class PixelMapTests
{
    private const int Side = 32;

    [Fact]
    public void StoredPictureHasEveryColourAsItWasThoughItIsHalfClear()
    {
        var map = Paint();
        var painted = map.Pixels.ToArray();
        var pack = map.TakePng();
        map.Fill(SKColors.Blue);
        var read = new PixelMap("read", Side, Side);
        Assert.True(read.TryRead(pack()));
        Assert.Equal(painted, read.Pixels);
    }

    [Fact]
    public void OnlyTheNamedAreaIsLookedAtAndShown()
    {
        var map = Paint();
        map.TakeChange();
        var painted = map.Pixels.ToArray();
        painted[(5 * Side) + 7] = painted[(9 * Side) + 3] = painted[(9 * Side) + 20] = SKColors.Green;
        var changed = new SKRectI(3, 5, 8, 10);
        Assert.Equal(changed, map.Write(painted, new SKRectI(2, 4, 20, 12)));
        Assert.Equal(changed, map.TakeChange());
        Assert.Equal(SKColors.Green, map.Pixels[(9 * Side) + 3]);
        Assert.NotEqual(SKColors.Green, map.Pixels[(9 * Side) + 20]);
    }

    private static PixelMap Paint()
    {
        var map = new PixelMap("painted", Side, Side);
        var colours = Enumerable.Range(0, Side * Side).Select(static i => new SKColor(255, (byte)(i * 3), 7, (byte)(i / 4)));
        map.Write([.. colours]);
        return map;
    }
}
