using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// Shows a simpler variant of a model the farther the player has zoomed out. Only the zoom counts, so that all models of
/// a kind change together, wherever they are in the view.
/// </summary>
public sealed class ManualLOD : Component
{
    /// <summary>Stretches the range of all variants.</summary>
    private const int SpecificQualityLevel = 4;

    private static readonly PerHost<Event> Updates = new(static () => new Event());

    private int current;

    /// <summary>The zoom has changed.</summary>
    public static Event ManualUpdate => Updates.Value;

    /// <summary>The variants, the finest first.</summary>
    public required IReadOnlyList<LevelOfDetail> Levels { get; init; }

    /// <summary>Whether nothing is shown when even the last variant is too small.</summary>
    public bool Cutoff { get; init; } = true;

    /// <summary>Whether it chooses once, when it starts, and never again.</summary>
    public bool Automatic { get; init; } = true;

    /// <summary>The camera whose zoom counts; the player's own if there is none.</summary>
    public Camera? CameraActive { get; set; }

    /// <summary>Takes at most one step to a simpler and one to a finer variant.</summary>
    public void ValidateLODLevel()
    {
        if ((CameraActive ?? Camera.Main) is not { Size: var size })
        {
            return;
        }

        var isTooSmall = Cutoff && size >= EndOf(Levels.Count - 1);
        Show(current, !isTooSmall);

        if (isTooSmall)
        {
            return;
        }

        if (current + 1 < Levels.Count && size >= EndOf(current))
        {
            ChangeTo(current + 1);
        }

        if (current > 0 && size < EndOf(current - 1))
        {
            ChangeTo(current - 1);
        }
    }

    protected override void Start()
    {
        if (!Automatic)
        {
            ManualUpdate.Add(ValidateLODLevel);
        }

        for (var i = 0; i < Levels.Count; i++)
        {
            Show(i, i == current);
        }

        ValidateLODLevel();
    }

    protected override void Destroyed() => ManualUpdate.Remove(ValidateLODLevel);

    /// <summary>The size of the view at which a variant is given up.</summary>
    private float EndOf(int level) => SpecificQualityLevel * 0.5f / Levels[level].Height;

    private void ChangeTo(int level)
    {
        Show(current, false);
        current = level;
        Show(current, true);
    }

    private void Show(int level, bool isShown)
    {
        foreach (var model in Levels[level].Models)
        {
            model.Enabled = isShown;

            if (isShown && SceneObject.Get<SkinMaterial>()?.Material is { } skin)
            {
                model.Material = skin;
            }
        }
    }
}
