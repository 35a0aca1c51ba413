using System.Numerics;
using Engine.Log;
using Engine.Picture;

namespace Engine.Sound;

/// <summary>
/// Decides what of the game is heard, and how. It only keeps account of it: a loudspeaker, if there is one, plays its
/// <see cref="Voices"/>.
/// </summary>
public sealed class MixingDesk
{
    /// <summary>How fast the music steps back behind a grand sound, and comes back, in decibels a second.</summary>
    private const double HushSpeed = 60;
    private const double ReturnSpeed = 7.5;

    private readonly Host host;
    private readonly Dictionary<SoundClip, (int Version, double Time)> heard = [];
    private readonly List<Voice> voices = [];
    private readonly Lazy<SoundBook> book;
    private double hush;
    private double lastCadence = double.NegativeInfinity;

    internal MixingDesk(Host host, int seed)
    {
        this.host = host;
        Random = new Random(seed);
        book = new Lazy<SoundBook>(ReadBook);
    }

    /// <summary>Every sound that the game has; any thread may ask for it.</summary>
    public SoundBook Book => book.Value;

    /// <summary>What sounds now, the oldest first.</summary>
    public IReadOnlyList<Voice> Voices => voices;

    /// <summary>The volume of everything, from 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Lets everything stand still; what was playing still counts as playing.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Chance for what is heard alone: the course of the game must not depend on it.</summary>
    public Random Random { get; }

    /// <summary>The sound of that name; a missing one is logged, and nothing is heard in its place.</summary>
    public SoundClip? Find(string name)
    {
        var clip = Book.Find(name);

        if (clip == null)
        {
            Journal.Error($"There is no sound \"{name}\"");
        }

        return clip;
    }

    /// <summary>How loud and from which side a place in the world is heard: only while the player sees it.</summary>
    internal static (float Nearness, float Pan) Hear(Vector3 place)
    {
        // Half the height of the view in which a place is heard in full.
        const float NearView = 25;
        const float WidestPan = 0.4f;

        // In shares of half the view, within which a sound fades at the edge.
        const float Margin = 0.25f;

        if (Camera.Main is not { } camera)
        {
            return (0, 0);
        }

        var share = (2 * camera.ToScreen(place) / Host.Current.Screen.Size) - Vector2.One;
        var outside = Math.Max(Math.Abs(share.X), Math.Abs(share.Y)) - 1;
        var nearness = Math.Clamp(1 - (outside / Margin), 0, 1) * Math.Min(1, NearView / camera.Size);
        return (nearness, WidestPan * Math.Clamp(share.X, -1, 1));
    }

    internal float LevelOf(SoundKind kind) =>
        kind == SoundKind.Music ? Volume * (float)Math.Pow(10, -hush / 20) : Volume;

    /// <summary>Lets a clip be heard, unless it just was, enough of its kind is, or its place is out of view.</summary>
    internal Voice? Start(SoundSource source, SoundClip clip)
    {
        var last = heard.TryGetValue(clip, out var before) ? before : default((int Version, double Time)?);
        var now = host.Clock.RealTime;

        if (now - last?.Time < clip.Kind.Gap || CountHeard(clip.Kind) >= clip.Kind.Together)
        {
            return null;
        }

        var pause = last?.Time > lastCadence ? now - last.Value.Time : double.PositiveInfinity;
        var version = clip.Choose(last?.Version, pause, Random);
        var voice = new Voice(this, source, clip, version) { Force = ForceOfNext(clip) };
        voice.Move();

        if (voice.Nearness == 0 && !source.Loop)
        {
            return null;
        }

        heard[clip] = (version, now);
        lastCadence = clip.Kind.EndsRuns ? now : lastCadence;
        voices.Add(voice);
        return voice;
    }

    internal void Advance(double seconds)
    {
        if (IsPaused)
        {
            return;
        }

        var mostHush = 0.0;

        foreach (var voice in voices)
        {
            voice.Advance(seconds);
            voice.Move();
            mostHush = Math.Max(mostHush, voice.IsOver ? 0 : voice.Clip.Kind.Hush);
        }

        voices.RemoveAll(static voice => voice.IsOver);
        hush = hush < mostHush
            ? Math.Min(mostHush, hush + (seconds * HushSpeed))
            : Math.Max(mostHush, hush - (seconds * ReturnSpeed));
    }

    private SoundBook ReadBook()
    {
        using var scope = host.Enter();
        return new SoundBook(Path.Combine(host.ResourceFolder, "sounds"));
    }

    /// <summary>Softer while the same sound still rings: a handful of coins shall be no louder than a fanfare.</summary>
    private float ForceOfNext(SoundClip clip)
    {
        var ringing = 0;

        foreach (var voice in voices)
        {
            ringing += voice.Clip == clip && !voice.IsLoop && !voice.IsOver ? 1 : 0;
        }

        return 1 / MathF.Sqrt(1 + ringing);
    }

    private int CountHeard(SoundKind kind)
    {
        var count = 0;

        foreach (var voice in voices)
        {
            if (voice.Clip.Kind == kind && !voice.IsOver && voice.Nearness > 0)
            {
                count++;
            }
        }

        return count;
    }
}
