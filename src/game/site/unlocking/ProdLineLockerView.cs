using Contexts.Injection;
using Engine.Events;
using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Site;

/// <summary>
/// Brings a line to the island as soon as its mine is bought, or at the start if it was bought before. Until then
/// nothing of the line is there but its land.
/// </summary>
/// <param name="land">Is built when the line comes.</param>
/// <param name="mine">What the player has to buy.</param>
/// <param name="create">Makes all that the line has, in the coordinates of the map.</param>
public sealed class ProdLineLockerView(LineLand land, UpgradeGroups mine, Func<SceneObject> create) : StartedView
{
    private bool isRevealed;

    /// <summary>The line has come.</summary>
    public Event Revealed { get; } = new();

    [Inject]
    public GameFlowModel GameFlowModel { get; set; } = null!;

    protected override void InitHandler()
    {
        var building = GameFlowModel.GetBuilding(mine)!;

        if (building.Bought)
        {
            Reveal();
        }
        else
        {
            Follow(building.UnlockMineEvent, Reveal);
        }
    }

    private void Reveal()
    {
        if (!isRevealed)
        {
            isRevealed = true;
            land.IsBuilt = true;
            SceneObject.Add(create());
            Revealed.Raise();
        }
    }
}
