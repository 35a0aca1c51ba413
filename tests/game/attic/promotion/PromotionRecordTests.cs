using System.IO.Compression;
using EngineTests;
using Shaftwell.Attic;

namespace GameTests.Attic;

/// <summary>The record of the ads' kit, which other programs write and read, too.</summary>
public sealed class PromotionRecordTests : IDisposable
{
    /// <summary>Written by .NET's own serialiser, under the older name of the class; packed.</summary>
    private const string Foreign = """
        GxMZAIzDdOssiyE5wx+hremS5jvGwKIRkuLWVEgkGsVhBAih1hY6/6dnrbffHv2LMJVYA9b6/+9VzX3ZgDkBimA2+n0v62ZOmhPo
        52G6sMILaGHVq5je14U9FS2YVCM8q/FK5p3NTwECADMzwrVsSfJse97pd7aX6LQm0Rr3DUzDNU8+/CNvHNk8qbl1x+s/L4sMDFF6
        ltkmdau3eFzfDWGlvSBGKQTmiB7IRMrkRx/5dfREstq/5Werr2QoJQZJ0tVevX4+1y96VJICRbkU8VLwO3DWmehUWef77NW32zCq
        dllVTaFFncLl1K6Pp096MbXsdDtEhAhIeMJn+LOyqfL033XPAsCRx5rmyK8ZXl4cS6LzM7w+Tvtg58WE/0cNJMkXQkHECsevQVZs
        cv6/h33eSqVtndIpthe1KmzKdWjnE5dwRW2polOLECB7FWUm7faKeqPQxG8xgPNAHoGsAlBpRND2xWQ17uh6L2EErG88myLDUea4
        x/LqvPK5J9urPHK0XeSOZspTSzMaubj3/YwRkHbYLYn2fNeISs7zh3p4HyHGI74dbAbXByu3gjmYRBlYXiHY0aiNE6gxuXN9tPQi
        HJAZMGs5kTgcT9jCcNkPUQWjItDlCg90duxL5pnG5M714dLfRQAmN6YcAbTIakt6Fx4nnd80LGd/HvFn5o2VR3WwWf/TvkSrGGia
        eqzn+GPmXTHQAAAKwU4Mrlxbf1Dgazpbq5csJhVdjeHt/FaUzO3tbwFgG3YApbQ0dswVCV+XJ/BqbiYNnwJP09lcvfjiqBRke4zP
        XebH+J7snkz5MDTm7wuJgEMj/8IWyePLjag/XagBUr7/NXrThh3cDGdr9WKLe5VGTglwQb2OTA==
        """;

    private readonly TestHost test = new();

    [Fact]
    public void RecordOfAnotherProgramIsRead()
    {
        var saved = Load(Unpack());
        Assert.NotNull(saved);
        Assert.Equal(new() { [7] = 2, [8] = 0 }, saved.AdsDisplayNumbers);
        Assert.Equal("2027/01/04 08:00:00", saved.AdsFirstDisplayCycle[7]);
        Assert.Equal("Sun, 03 Jan 2027 10:00:00 GMT", saved.AssetLastModified["date_/x/a.png"]);
        Assert.Equal(("{}", 12, "PROD", "cp42"), (saved.LastJSON, saved.JSONAppId, saved.JSONEnvironment, saved.UDID));
        Assert.Equal(7, Assert.Single(saved.SelectedAdsForFormat).Value);

        CPSaveSystem.SaveCPData(saved with { AssetLastModified = [] });
        var own = CPSaveSystem.LoadCPData()!;
        Assert.Equal(saved.AdsFirstDisplayCycle, own.AdsFirstDisplayCycle);
        Assert.Equal((0, "cp42"), (own.AssetLastModified.Count, own.UDID));
    }

    [Fact]
    public void WhatIsNoRecordCountsAsNone()
    {
        var whole = Unpack();
        var renamed = whole.ToArray();
        renamed[whole.AsSpan().IndexOf("CPSaveData"u8)]++;
        Assert.All([[], [1, 2, 3], whole[..^1], whole[..900], renamed], bytes => Assert.Null(Load(bytes)));
    }

    public void Dispose() => test.Dispose();

    private static CPSaveData? Load(byte[] bytes)
    {
        File.WriteAllBytes(Path.Combine(CPSaveSystem.CacheDirectory(), CPSaveSystem.FileName), bytes);
        return CPSaveSystem.LoadCPData();
    }

    private static byte[] Unpack()
    {
        using var packed = new BrotliStream(new MemoryStream(Convert.FromBase64String(Foreign)), CompressionMode.Decompress);
        using var bytes = new MemoryStream();
        packed.CopyTo(bytes);
        return bytes.ToArray();
    }
}
