using Engine.Sound;

namespace Shaftwell.Sound;

/// <summary>Which clips to choose from, and how to play them.</summary>
public sealed class SoundProfile
{
    /// <summary>The names of the clips; each time one of them is drawn.</summary>
    public IReadOnlyList<string> ClipList { get; init; } = [];

    /// <summary>From 0, heard alike everywhere, to 1, heard only from a place that the player sees.</summary>
    public float SpatialBlend { get; init; }

    public bool Loop { get; init; }

    /// <summary>Whether the clip may start again while it is still playing.</summary>
    public bool AllowOverlay { get; init; }

    public bool UseRandomPitch { get; init; }

    public float ConstantPitch { get; init; } = 1;

    public float MinRandomPitch { get; init; } = 0.5f;

    public float MaxRandomPitch { get; init; } = 1.5f;

    public float Volume { get; init; } = 1;

    /// <summary>A clip drawn from the list, if there is one.</summary>
    public SoundClip? Clip => ClipList.Count > 0 ? Desk.Find(ClipList[Desk.Random.Next(ClipList.Count)]) : null;

    public float Pitch => UseRandomPitch
        ? MinRandomPitch + (Desk.Random.NextSingle() * (MaxRandomPitch - MinRandomPitch))
        : ConstantPitch;

    private static MixingDesk Desk => Host.Current.Sounds;

    /// <summary>Lets the player hear it, if the game has its sounds by now.</summary>
    /// <param name="place">Whose place it is heard from, if it depends on that.</param>
    /// <returns>Who plays it, or nobody if nothing is heard.</returns>
    public SoundSource? Play(SceneObject? place = null) => SoundManager.Instance?.PlaySound(this, place);
}
