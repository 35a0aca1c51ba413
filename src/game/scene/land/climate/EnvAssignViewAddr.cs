namespace Shaftwell.Scene;

/// <summary>
/// Scenery that looks different in each season. Only that of the present one is there, and none while this is switched
/// off.
/// </summary>
/// <param name="create">Makes it as it looks in a season.</param>
public sealed class EnvAssignViewAddr(Func<Season, SceneObject> create) : Component
{
    private static readonly PerHost<Season> Site = new(() => Season.Grass);

    private SceneObject? reference;
    private Season season;

    /// <summary>The season that the site shows. What joins it later comes in the same one.</summary>
    public static Season Shown
    {
        get => Site.Value;
        set => Site.Value = value;
    }

    /// <summary>Changes to a season within this call.</summary>
    public void SetEnvironmentModel(Season index)
    {
        if (season == index)
        {
            return;
        }

        season = index;

        if (IsRunning)
        {
            Host.Current.Clock.ExpectDelay();
            Renew();
        }
    }

    /// <summary>Draws another season, on any thread, so that the change to it holds nobody up.</summary>
    public void Prepare(Season next)
    {
        if (next != season)
        {
            _ = create(next);
        }
    }

    /// <summary>Makes the present scenery anew.</summary>
    public void Renew()
    {
        Release();

        if (IsRunning && season != Season.None)
        {
            reference = create(season);
            SceneObject.Add(reference);
        }
    }

    protected override void Wake() => season = Shown;

    protected override void SwitchedOn() => Renew();

    protected override void SwitchedOff() => Release();

    private void Release()
    {
        reference?.Destroy();
        reference = null;
    }
}
