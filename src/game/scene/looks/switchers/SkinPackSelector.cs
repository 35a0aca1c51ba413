namespace Shaftwell.Scene;

/// <summary>A switcher that is told what belongs to each pack: one line for each that changes anything.</summary>
public abstract class SkinPackSelector<T> : SkinPackSwitcher
{
    private readonly Dictionary<SkinPackName, T> list = [];

    protected IReadOnlyDictionary<SkinPackName, T> List => list;

    public T this[SkinPackName pack]
    {
        init => list[pack] = value;
    }

    protected sealed override void ChangeSkin() => Select(list.GetValueOrDefault(Model.CurrentSkinPack));

    /// <param name="chosen">What belongs to the present pack, if anything does.</param>
    protected abstract void Select(T? chosen);
}
