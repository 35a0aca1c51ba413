namespace Engine.Motion;

/// <summary>Something whose animations may have to wait, because nobody would see them yet.</summary>
internal interface IHoldsAnimations
{
    bool HoldsAnimations { get; }
}
