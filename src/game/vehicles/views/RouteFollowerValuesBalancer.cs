using Shaftwell.Production;

namespace Shaftwell.Vehicles;

/// <summary>Lets the speeds of a truck follow the units of its fleet.</summary>
public sealed class RouteFollowerValuesBalancer(TruckBase truck) : View
{
    /// <summary>An accelerated vehicle is this much faster than one with every speed upgrade.</summary>
    private const double AccelerationGain = 1.5;

    private UnitModel speedModel = null!;
    private UnitModel accelerationDurationModel = null!;
    private float baseMoveSpeed;
    private float baseAccelerationSpeed;
    private float tutorialSpeed = 1;

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>The fleet of a mine that the truck belongs to.</summary>
    public required Fleet VehicleMineType { get; init; }

    /// <summary>The driving speed for each point of the speed unit.</summary>
    public float SpeedFactor { get; init; } = 1;

    /// <summary>Lets the tutorial make accelerations faster and longer for a while.</summary>
    public void SetTutorialParameters(float speedFactor, float accelerationDuration)
    {
        tutorialSpeed = speedFactor;
        truck.Pace.AccelerationDuration = accelerationDuration;
        RecalculateAndApplySpeeds();
    }

    /// <summary>Lets the truck race off if a unit has made its fleet quicker.</summary>
    public void ShowHaste(UpgradeTypes unit)
    {
        if (VehicleMineType.Haste.Contains(unit))
        {
            truck.ShowSpeed();
        }
    }

    /// <summary>Accelerations are as fast and long again as the player has bought them.</summary>
    public void EndTutorial() => SetTutorialParameters(1, (float)accelerationDurationModel.Ability);

    protected override void Wake()
    {
        truck.Carriage.Skills = VehicleMineType.Skills;
        speedModel = EnvironmentModel.GetUnitModel(VehicleMineType.Speed)!;
        accelerationDurationModel = EnvironmentModel.GetUnitModel(VehicleMineType.Acceleration)!;
        Follow(speedModel.Update, _ => OnSpeedModelUpdate());
        Follow(accelerationDurationModel.Update, _ => OnAccelerationDurationModelUpdate());
        OnSpeedModelUpdate();
        OnAccelerationDurationModelUpdate();
    }

    private void OnSpeedModelUpdate()
    {
        baseMoveSpeed = (float)speedModel.Ability * SpeedFactor;
        baseAccelerationSpeed = (float)(speedModel.MaxAbility * AccelerationGain) * SpeedFactor;
        truck.Plume = (float)Math.Pow(speedModel.Ability / VehicleMineType.FirstSpeed, 2);
        RecalculateAndApplySpeeds();
    }

    private void OnAccelerationDurationModelUpdate() =>
        truck.Pace.AccelerationDuration = (float)accelerationDurationModel.Ability;

    private void RecalculateAndApplySpeeds()
    {
        truck.Pace.MoveSpeed = baseMoveSpeed;
        truck.Pace.AccelerationSpeed = baseAccelerationSpeed * tutorialSpeed;
    }
}
