using Contexts.Injection;
using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Vehicles;

/// <summary>A vehicle whose speeds follow upgrades and managers, and whose accelerations count for missions.</summary>
public sealed class VehicleUpgradedViewPacked : VehicleView
{
    /// <summary>An accelerated vehicle is this much faster than one with every speed upgrade.</summary>
    private const double AccelerationGain = 1.5;

    private float baseMoveSpeed;
    private float baseAccelerationSpeed;
    private float staffSpeedEffect = 1;
    private float tutorialSpeed = 1;
    private UnitModel? speedModel;
    private UnitModel? accelerationDurationModel;

    [Inject]
    public ITriggerService TriggerService { get; set; } = null!;

    public VehicleType VehicleType { get; init; }

    /// <summary>The unit of its driving speed; without one it keeps the speeds it was made with.</summary>
    public UpgradeTypes SpeedUpgradeType { get; init; }

    /// <summary>The driving speed for each point of that unit.</summary>
    public float SpeedFactor { get; init; } = 1;

    /// <summary>The unit of the length of its accelerations.</summary>
    public required UpgradeTypes AccelerationDurationType { get; init; }

    /// <summary>The manager skill that makes it faster, where the speed unit itself doesn't follow one.</summary>
    public UpgradeTypes StaffSpeedSkill { get; init; }

    public override void Initialize(VehiclePath path)
    {
        base.Initialize(path);
        baseMoveSpeed = MoveSpeed;
        baseAccelerationSpeed = AccelerationSpeed;
        speedModel = Follow(SpeedUpgradeType, OnSpeedModelUpdate);
        accelerationDurationModel = Follow(AccelerationDurationType, OnAccelerationDurationModelUpdate);
        OnSpeedModelUpdate("");
        OnAccelerationDurationModelUpdate("");
        AccelerationVisuallyNoticeable.Add(OnAccelerationVisuallyNoticeable);
        Follow(StaffHeadOffice.Instance.UpdateSkillEvent, OnStaffSkillUpdate);
        OnStaffSkillUpdate(StaffSpeedSkill);
    }

    /// <summary>Lets the tutorial make accelerations faster and longer for a while; 1 and 1 end it.</summary>
    public void SetTutorialParameters(float speedFactor, float accelerationDuration)
    {
        tutorialSpeed = speedFactor;
        AccelerationDuration = accelerationDuration;
        RecalculateAndApplySpeeds();
    }

    public void RecalculateAndApplySpeeds()
    {
        MoveSpeed = baseMoveSpeed * staffSpeedEffect;
        AccelerationSpeed = baseAccelerationSpeed * staffSpeedEffect * tutorialSpeed;
        ApplyNewSpeed();
    }

    private UnitModel? Follow(UpgradeTypes type, Action<string> takeOver)
    {
        if (type == UpgradeTypes.None || EnvironmentModel.GetUnitModel(type) is not { } unit)
        {
            return null;
        }

        Follow(unit.Update, takeOver);
        return unit;
    }

    private void OnSpeedModelUpdate(string change)
    {
        if (speedModel != null)
        {
            baseMoveSpeed = (float)speedModel.Ability * SpeedFactor;
            baseAccelerationSpeed = (float)(speedModel.MaxAbility * AccelerationGain) * SpeedFactor;
            RecalculateAndApplySpeeds();
        }
    }

    private void OnAccelerationDurationModelUpdate(string change)
    {
        if (accelerationDurationModel != null)
        {
            AccelerationDuration = (float)accelerationDurationModel.Ability;
        }
    }

    private void OnStaffSkillUpdate(UpgradeTypes skill)
    {
        if (skill == StaffSpeedSkill && skill != UpgradeTypes.None)
        {
            staffSpeedEffect = StaffHeadOffice.Instance.GetAffectedMultiplier(skill);
            RecalculateAndApplySpeeds();
        }
    }

    private void OnAccelerationVisuallyNoticeable() =>
        TriggerService.Track(TriggerType.Use, VehicleType.ToString());
}
