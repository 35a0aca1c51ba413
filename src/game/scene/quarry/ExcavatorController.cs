using System.Text.Json;
using Engine.Storage;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// Lets the excavator dig a layer in widening rings: after each turn of its cabin the arm moves out by a third, and
/// after the turn at full length the layer is done.
/// </summary>
public sealed class ExcavatorController : Component, IBaseStats, IPauseHandler
{
    private const string SaveKey = "ExcavatorTemp";
    private const double TurnSeconds = 240;
    private const double StepSeconds = 2;
    private const double PullBackSeconds = 5;
    private const int Steps = 3;

    private float initRotate;
    private float lastRing;
    private Animation? motion;

    public required SceneObject Cabin { get; init; }

    /// <summary>Its z is how far the arm has moved out.</summary>
    public required SceneObject Shoulder { get; init; }

    public required IndependentDrawController DrawController { get; init; }

    /// <summary>Knows the layer that is dug.</summary>
    public required LevelBinder Binder { get; init; }

    /// <summary>How far the arm can move out on this layer.</summary>
    public float MaxLength { get; set; } = 4;

    public RestartOrder RestartOrder => RestartOrder.Excavator;

    public bool IsSavingAllowed { get; set; } = true;

    /// <summary>The layer is done.</summary>
    public Event CompleteEvent { get; } = new();

    /// <summary>How fast it works; 1 is the usual.</summary>
    public float Speed
    {
        get;
        set
        {
            field = value;
            motion?.Speed = value;
        }
    } = 1;

    private float Length
    {
        get => Shoulder.Position.Z;
        set => Shoulder.Position = new Vector3(0, 0, value);
    }

    /// <summary>Pulls the arm back and begins anew.</summary>
    public void Restart()
    {
        Length = 0;
        initRotate = 0;
        lastRing = 0;
        Host.Current.Preferences.Delete(SaveKey);
        Turn();
    }

    public void PauseChanged(bool paused) => Store(Capture());

    protected override void Wake()
    {
        if (Host.Current.Preferences.GetString(SaveKey) is { Length: > 0 } stored
            && Read(stored) is { } save && save.Layer == Binder.CurrentLevel
            && save.Z >= 0 && save.Z <= Binder.MaxRadius)
        {
            Length = lastRing = save.Z;
            initRotate = save.Angle;
        }

        Turn();
    }

    protected override void SwitchedOn() => motion?.IsPaused = false;

    protected override void SwitchedOff() => motion?.IsPaused = true;

    private static ExcavatorSave? Read(string stored)
    {
        try
        {
            return Json.Read<ExcavatorSave>(stored);
        }
        catch (JsonException exception)
        {
            Journal.Error($"{SaveKey} could not be read; the excavator begins a new turn", exception);
            return null;
        }
    }

    /// <summary>Not quite once around, so that it doesn't dig where it began.</summary>
    private void Turn()
    {
        DrawController.IsDigging = true;
        Cabin.Yaw = initRotate;
        Begin(Cabin.AnimateTurn(Vector3.UnitY, 359).With(Ease.Linear), TurnSeconds, MoveArm);
    }

    private void MoveArm()
    {
        if (Length < MaxLength)
        {
            Begin(AnimateLength(Length + (MaxLength / Steps)), StepSeconds, BeginRing);
            return;
        }

        // On its way back the bucket swings over the next layer without touching it.
        CompleteEvent.Raise();
        DrawController.IsDigging = false;
        lastRing = 0;
        Begin(AnimateLength(0), PullBackSeconds, BeginRing);
    }

    private void BeginRing()
    {
        lastRing = Length;
        _ = Save();
        Turn();
    }

    private ValueAnimation<float> AnimateLength(float to) =>
        Shoulder.Animate("length", () => Length, length => Length = length, to);

    private void Begin(Animation next, double seconds, Action then)
    {
        motion?.Stop();
        motion = next.Over(seconds).Unscaled().Then(then);
        motion.Speed = Speed;
        motion.IsPaused = !IsRunning;
    }

    /// <summary>
    /// Keeps the ground first: an arm further out than what is known to be dug would leave the rest standing for good.
    /// </summary>
    private async Task Save()
    {
        var save = Capture();
        await Binder.Save();

        // It may have begun anew meanwhile.
        if (save.Z <= lastRing)
        {
            Store(save);
        }
    }

    private ExcavatorSave Capture() => new(Cabin.Yaw, lastRing, Binder.CurrentLevel);

    private void Store(ExcavatorSave save)
    {
        if (IsSavingAllowed)
        {
            Host.Current.Preferences.SetString(SaveKey, Json.Write(save));
        }
    }
}
