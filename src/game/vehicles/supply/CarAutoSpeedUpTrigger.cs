using Engine.Contacts;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Vehicles;

/// <summary>A stretch of road on which vehicles may hurry by themselves. Its object needs a trigger.</summary>
public sealed class CarAutoSpeedUpTrigger : StartedView, IContactEnter
{
    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>The unit whose ability is the chance; without one the chance stays.</summary>
    public UpgradeTypes TargetUpgradeType { get; init; }

    /// <summary>The chance in percent.</summary>
    public float Probability { get; set; } = 100;

    public void ContactEntered(Collider other)
    {
        if (TruckBase.Of(other) is { } vehicle && Wicker.Tools.Probability.Percent(Probability))
        {
            vehicle.SpeedUp();
        }
    }

    protected override void InitHandler()
    {
        Follow(EnvironmentModel.Update, _ => UpdateHandler());
        UpdateHandler();
    }

    private void UpdateHandler()
    {
        if (TargetUpgradeType != UpgradeTypes.None)
        {
            Probability = (float)EnvironmentModel.GetAbility(TargetUpgradeType);
        }
    }
}
