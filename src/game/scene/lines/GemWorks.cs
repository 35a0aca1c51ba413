using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What moves at the mine and at the refinery of a gem line. It decides nothing: whoever runs the line tells how full the
/// stores are and how much of a transfer is over. Every transfer is a number from 0 to 1, at both ends of which all arms
/// and doors rest, so it fits any duration. A line without machines of its own has nothing but the smoke of its refinery.
/// </summary>
public class GemWorks(string name) : SceneObject(name)
{
    private const float SmokeSeconds = 3;

    /// <summary>Belongs to the refinery building: its chimneys smoke while there is something to refine.</summary>
    public Furnace Furnace { get; } = new();

    public static GemWorks Of(SiteLine line) => line.Machines?.Invoke() ?? new GemWorks($"{line.Name} Works");

    /// <summary>Shows from now on how full these two are, and what the refinery does.</summary>
    public void Watch(GemMine mine, GemRefinery refinery)
    {
        Add(new EachFrame(() => ShowMine(mine.Fill)));
        Add(new EachFrame(() => ShowRefinery(refinery.Fill)));
        Follow(refinery);
    }

    /// <summary>When the mine is full it rests.</summary>
    /// <param name="fill">The ore in it, as a share of what it can hold.</param>
    public virtual void ShowMine(float fill)
    {
    }

    /// <param name="fill">The ore in the refinery, as a share of what it can hold.</param>
    public virtual void ShowRefinery(float fill)
    {
    }

    /// <summary>A vehicle is filled at the mine.</summary>
    /// <param name="share">How much of the time is over.</param>
    /// <param name="load">What it will have taken, as a share of what the mine can hold.</param>
    public virtual void LoadOre(float share, float load)
    {
    }

    /// <summary>A vehicle is emptied at the refinery.</summary>
    /// <param name="share">How much of the time is over.</param>
    /// <param name="load">What it will have brought, as a share of what the refinery can hold.</param>
    public virtual void UnloadOre(float share, float load)
    {
    }

    /// <summary>A lorry is filled with gems.</summary>
    /// <param name="share">How much of the time is over.</param>
    public virtual void LoadGems(float share)
    {
    }

    /// <summary>Listens to what the refinery of this line tells.</summary>
    protected virtual void Follow(GemRefinery refinery) => refinery.GemsAdded.Add(() => Furnace.Stoke(SmokeSeconds));
}
