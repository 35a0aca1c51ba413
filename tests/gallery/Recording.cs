using System.Runtime.InteropServices;
using Engine;
using Engine.Sound;

namespace Gallery;

/// <summary>Writes a sound, all its versions one after the other, to listen to or to measure.</summary>
internal static class Recording
{
    public static int Take(string name, string file)
    {
        using var host = new Host(new HostOptions { DataFolder = Path.GetTempPath() });
        host.Logged += line => Console.Error.WriteLine(line.Text);
        var clip = host.Sounds.Book.Find(name)
            ?? throw Mistake.Unknown(name, [.. host.Sounds.Book.Clips.Select(clip => clip.Name)]);
        var versions = Enumerable.Range(0, clip.Versions).Select(clip.Make).ToArray();

        foreach (var version in versions)
        {
            Console.WriteLine($"{version.Seconds:f2} s, {Loudness.Of(version):f1} LUFS at its loudest");
        }

        Write(file, [.. versions.SelectMany(version => version.Samples)], versions[0].Channels);
        return 0;
    }

    private static void Write(string file, short[] samples, int channels)
    {
        const int HeaderLength = 36;
        const short WholeNumbers = 1;
        var frameSize = channels * sizeof(short);
        var size = samples.Length * sizeof(short);
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write("RIFF"u8);
        writer.Write(HeaderLength + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write(WholeNumbers);
        writer.Write((short)channels);
        writer.Write(Waveform.Rate);
        writer.Write(Waveform.Rate * frameSize);
        writer.Write((short)frameSize);
        writer.Write((short)(8 * sizeof(short)));
        writer.Write("data"u8);
        writer.Write(size);
        writer.Write(MemoryMarshal.AsBytes(samples.AsSpan()));
    }
}
