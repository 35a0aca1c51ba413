using Engine.Scene;

namespace Engine.Motion;

/// <summary>
/// Takes a value from where it is to where it shall be. When two of them move the same value, the one that started
/// last has its way; the other one still ends in its time.
/// </summary>
public sealed class ValueAnimation<T> : ValueAnimation
    where T : struct
{
    private static readonly Func<T, T, float, T> Mix = Mixing.Of<T>();

    private readonly Func<T> get;
    private readonly Action<T> set;
    private readonly T to;
    private T? from;

    internal ValueAnimation(IDestroyable? target, string value, Func<T> get, Action<T> set, T to)
        : base(target, value)
    {
        this.get = get;
        this.set = set;
        this.to = to;
    }

    /// <summary>Puts the value where it begins, at once and whatever the delay.</summary>
    public ValueAnimation<T> From(T value)
    {
        from = value;
        set(value);
        return this;
    }

    protected override void Started()
    {
        base.Started();
        from ??= get();
    }

    protected override void Show()
    {
        if (!IsOvertaken)
        {
            var share = GoesBack && Round % 2 == 1 ? 1 - Share : Share;
            set(Mix(from!.Value, to, Ease.At(share)));
        }
    }
}

/// <summary>What all animated values have in common, whatever their type.</summary>
public abstract class ValueAnimation : Animation
{
    private protected ValueAnimation(IDestroyable? target, string value)
        : base(target) => Value = value;

    public Ease Ease { get; set; } = Ease.OutQuad;

    /// <summary>Whether every other round leads back the way that the last one came.</summary>
    public bool GoesBack { get; set; }

    /// <summary>The name of the value, by which two animations of the same one know each other.</summary>
    internal string Value { get; }

    /// <summary>Another animation has begun to move the same value.</summary>
    protected bool IsOvertaken { get; private set; }

    internal void Overtake()
    {
        IsOvertaken = true;

        if (Rounds == Endless)
        {
            Stop();
        }
    }

    protected override void Started()
    {
        IsOvertaken = false;
        Host.Current.Animations.Claim(this);
    }

    protected override void Ended() => Host.Current.Animations.Release(this);
}
