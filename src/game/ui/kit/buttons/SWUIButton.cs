using Engine.Input;
using Shaftwell.Sound;

namespace Shaftwell.Ui;

/// <summary>
/// The button behind everything in the game that can be pressed. Each of its clicks is heard, and whatever belongs to it
/// can answer its states.
/// </summary>
public sealed partial class SWUIButton : Button
{
    private const double SecondsOfHaste = 0.8;

    private UiHoldRepetitiveNotifier? repeater;
    private Pointer? holder;
    private double deafUntil;

    /// <summary>What a click sounds like; without it the button is silent.</summary>
    public SoundProfile? ClickSound { get; set; } = SWUISettings.Def.DefaultButtonSound;

    /// <summary>How it moves when it is pressed.</summary>
    public SWUIButtonAnimation? Animation { get; init; }

    public PointerEvent OnPointerDown { get; } = new();

    /// <summary>Nothing holds it any more, be it that it was let go or that it has gone itself.</summary>
    public PointerEvent OnPointerUp { get; } = new();

    public PointerEvent OnPointerEnter { get; } = new();

    public PointerEvent OnPointerExit { get; } = new();

    /// <summary>Where it can be hit beside its picture.</summary>
    public SWUIHitAreaUI HitArea => field ??= Own<SWUIHitAreaUI>();

    /// <summary>A light that sweeps over it.</summary>
    public UiLinearShine Shine => field ??= Own<UiLinearShine>();

    /// <summary>Whether it goes on clicking while it is held.</summary>
    public bool EnableHoldRepetitiveTap
    {
        get;
        set
        {
            field = value;

            // Before it has an object there is nothing to hold.
            if (SceneObject != null)
            {
                EnableHoldRepetitive(value);
            }
        }
    }

    /// <summary>How it does that.</summary>
    public SWUIButtonHoldRepetitiveConfigs HoldRepetitiveConfigs
    {
        get;
        set
        {
            field = value;
            repeater?.Configs = value;
        }
    } = SWUISettings.Def.DefaultButtonRepetitiveConfigs;

    /// <summary>How many seconds the next click of a held button takes at least, if it resists.</summary>
    public Func<double>? Resistance { get; set; }

    /// <summary>Holds the clicking back for a while, or lets it go on.</summary>
    public void EnableHoldRepetitive(bool value)
    {
        if (value)
        {
            repeater ??= Own<UiHoldRepetitiveNotifier>();
            repeater.Configs = HoldRepetitiveConfigs;
        }

        repeater?.Enabled = value;
    }

    /// <summary>Whoever holds it has to press again before it goes on.</summary>
    public void LetGo() => holder?.LetGo();

    /// <summary>It does something else from now on. Taps that follow in haste were meant for what it did before, and do nothing.</summary>
    public void ChangeMeaning() => deafUntil = Host.Current.Clock.RealTime + SecondsOfHaste;

    public override void Click()
    {
        if (Host.Current.Clock.RealTime < deafUntil)
        {
            return;
        }

        if (IsUsable)
        {
            ClickSound?.Play();
        }

        base.Click();
    }

    public override void PointerDown(Pointer pointer)
    {
        base.PointerDown(pointer);
        holder = pointer;
        OnPointerDown.Raise(pointer);
    }

    public override void PointerUp(Pointer pointer)
    {
        base.PointerUp(pointer);
        holder = null;
        OnPointerUp.Raise(pointer);
    }

    public override void PointerEnter(Pointer pointer)
    {
        base.PointerEnter(pointer);
        OnPointerEnter.Raise(pointer);
    }

    public override void PointerExit(Pointer pointer)
    {
        base.PointerExit(pointer);
        OnPointerExit.Raise(pointer);
    }

    protected override void Wake()
    {
        Animation?.Apply(this);
        SetTransitionTargets();

        if (EnableHoldRepetitiveTap && repeater == null)
        {
            EnableHoldRepetitive(true);
        }
    }

    protected override void SwitchedOn() => Validate();

    /// <summary>The finger that lay on it will be lifted from something else.</summary>
    protected override void SwitchedOff()
    {
        base.SwitchedOff();

        if (holder is { } pointer)
        {
            holder = null;
            OnPointerUp.Raise(pointer);
        }
    }

    private T Own<T>()
        where T : Component, new() => SceneObject.Get<T>() ?? SceneObject.AddNew<T>();

    /// <summary>Tells what a finger or the mouse does on a button.</summary>
    public sealed class PointerEvent : Event<Pointer>;
}
