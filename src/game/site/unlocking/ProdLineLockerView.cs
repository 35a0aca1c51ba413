using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Site;

/// <summary>
/// Brings a line to the island when its mine is bought, or at the start if it was bought before. Until then nothing of
/// the line is there but its land.
/// </summary>
/// <param name="mine">What the player has to buy.</param>
/// <param name="create">Makes all that comes.</param>
public sealed class ProdLineLockerView(UpgradeGroups mine, Func<SceneObject> create) : BaseBuildingView(mine)
{
    /// <summary>Seconds from its arrival until the tower of a line grows, then refinery and warehouse.</summary>
    private static readonly double[] HouseTimes = [0.25, 0.6, 0.95];

    private bool isRevealed;

    /// <summary>Is built when the line comes, and all look on.</summary>
    public LineLand? Land { get; init; }

    /// <summary>Whether it comes as soon as the player can buy the mine.</summary>
    public bool OnUnlocked { get; init; }

    /// <summary>It has come, and stays.</summary>
    public Event Revealed { get; } = new();

    /// <summary>A line that was bought before is there long before the game starts: then it is painted in time, too.</summary>
    protected override void Start()
    {
        if (Land != null && WasBought)
        {
            Reveal();
        }

        base.Start();
    }

    protected override void InitHandler()
    {
        base.InitHandler();

        if (!isRevealed)
        {
            Building.UnlockMineEvent.AddOnce(Arrive);
        }
    }

    protected override void Restore() => Reveal();

    protected override void CheckConditions()
    {
        if (OnUnlocked && IsOffered)
        {
            Reveal();
        }
    }

    private void Arrive()
    {
        if (Land == null)
        {
            Reveal();
        }
        else
        {
            SceneObject.Add(new MineFeast(Land, () => Reveal(isWatched: true)));
        }
    }

    private void Reveal(bool isWatched = false)
    {
        if (isRevealed)
        {
            return;
        }

        isRevealed = true;
        Land?.IsBuilt = true;
        var line = create();

        if (isWatched)
        {
            Land?.GetAllBelow<Railway>().ForEach(static rails => rails.Lay());

            foreach (var (house, seconds) in line.GetAllBelow<UpgradedBuilding>().Zip(HouseTimes))
            {
                house.ArrivesAfter = seconds;
            }
        }

        SceneObject.Add(line);
        Revealed.Raise();
    }
}
