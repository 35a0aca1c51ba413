namespace Engine.Sound;

/// <summary>One sounding of a clip, from the moment it is started until it has died away.</summary>
public sealed class Voice
{
    private readonly MixingDesk desk;
    private readonly SoundSource source;
    private double position;
    private double length;
    private double rest;
    private int next;

    internal Voice(MixingDesk desk, SoundSource source, SoundClip clip, int version)
    {
        this.desk = desk;
        this.source = source;
        Clip = clip;
        next = version;
        Begin();
    }

    public SoundClip Clip { get; }

    /// <summary>The version that is heard now, or was last.</summary>
    public int Version { get; private set; }

    /// <summary>How often the clip has begun; more than once only in a loop.</summary>
    public int Beginnings { get; private set; }

    /// <summary>The version that follows without a pause, as far as that is known.</summary>
    public int? Next => IsLoop && !IsOver && rest == 0 ? next : null;

    public bool IsLoop => source.Loop;

    public bool IsOver { get; private set; }

    /// <summary>Whether it was ended before its time, so that it must not ring on.</summary>
    public bool WasStopped { get; private set; }

    public float Pitch => source.Pitch;

    /// <summary>How loud it is heard now, from 0 to 1.</summary>
    public float Level => source.Mute ? 0 : source.Volume * Force * Nearness * desk.LevelOf(Clip.Kind);

    /// <summary>Where it is heard, from -1, left, to 1, right.</summary>
    public float Pan { get; private set; }

    /// <summary>How hard it is struck, up to 1.</summary>
    internal float Force { get; init; } = 1;

    /// <summary>1 for what is heard alike everywhere, less for a place far off, 0 for one out of view.</summary>
    internal float Nearness { get; private set; } = 1;

    internal void Stop()
    {
        WasStopped |= !IsOver;
        IsOver = true;
    }

    internal void Advance(double seconds)
    {
        position += seconds * source.Pitch;

        if (position < length)
        {
            return;
        }

        if (!IsLoop)
        {
            IsOver = true;
        }
        else if (position >= length + rest)
        {
            // However long the machine has slept, it begins once.
            position %= length + rest;
            Begin();
        }
    }

    /// <summary>Follows its place through the view.</summary>
    internal void Move()
    {
        var blend = source.SpatialBlend;
        var place = source.Place ?? source.SceneObject;

        if (blend == 0)
        {
            return;
        }

        if (place.IsDestroyed)
        {
            Stop();
            return;
        }

        var (nearness, pan) = MixingDesk.Hear(place.WorldPosition);
        Nearness = 1 + (blend * (nearness - 1));
        Pan = blend * pan;
    }

    private void Begin()
    {
        Version = next;
        length = Clip.Seconds(Version);
        Beginnings++;
        next = Clip.Choose(Version, 0, desk.Random);
        rest = Clip.Rest(Beginnings, desk.Random);
    }
}
