using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Production;

namespace Shaftwell.Vehicles;

/// <summary>Lets the speeds of a truck, on the same object, follow what the player buys for its fleet and who manages it.</summary>
public sealed class RouteFollowerValuesBalancer : View
{
    /// <summary>An accelerated vehicle is this much faster than one with every speed upgrade.</summary>
    private const double AccelerationGain = 1.5;

    private TruckBase truck = null!;
    private UnitModel speed = null!;
    private float tutorialSpeed = 1;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>The fleet of a mine that the truck belongs to.</summary>
    public required Fleet VehicleMineType { get; init; }

    /// <summary>The driving speed for each point of the speed unit.</summary>
    public float SpeedFactor { get; init; } = 1;

    /// <summary>Whether it says how the trucks of the fleet drive.</summary>
    public bool Uses(UpgradeTypes unit) =>
        unit == VehicleMineType.Speed || unit == VehicleMineType.Acceleration || unit == VehicleMineType.AutoSpeedUp;

    /// <summary>Lets the tutorial make accelerations faster and longer for a while; 1 and 1 end it.</summary>
    public void SetTutorialParameters(float speedFactor, float accelerationDuration)
    {
        tutorialSpeed = speedFactor;
        truck.Pace.AccelerationDuration = accelerationDuration;
        RecalculateAndApplySpeeds();
    }

    protected override void Wake()
    {
        truck = SceneObject.Get<TruckBase>()!;
        speed = EnvironmentModel.GetUnitModel(VehicleMineType.Speed)!;
        var acceleration = EnvironmentModel.GetUnitModel(VehicleMineType.Acceleration)!;
        Follow(speed.Update, _ => RecalculateAndApplySpeeds());
        Follow(StaffHeadOffice.Instance.UpdateSkillEvent, UpdateStaffSkill);
        Follow(acceleration.Update, _ => ApplyAcceleration());
        RecalculateAndApplySpeeds();
        ApplyAcceleration();

        void ApplyAcceleration() => truck.Pace.AccelerationDuration = (float)acceleration.Ability;
    }

    private void UpdateStaffSkill(UpgradeTypes skill)
    {
        if (skill == VehicleMineType.SpeedSkill)
        {
            RecalculateAndApplySpeeds();
        }
    }

    private void RecalculateAndApplySpeeds()
    {
        var staff = StaffHeadOffice.Instance.GetAffectedMultiplier(VehicleMineType.SpeedSkill);
        truck.Pace.MoveSpeed = (float)speed.Ability * SpeedFactor * staff;
        truck.Pace.AccelerationSpeed = (float)(speed.MaxAbility * AccelerationGain) * SpeedFactor * staff * tutorialSpeed;
        truck.ApplyNewSpeed();
    }
}
