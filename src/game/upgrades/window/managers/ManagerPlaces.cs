namespace Shaftwell.Upgrades;

/// <summary>Where managers work in a building.</summary>
public sealed class ManagerPlaces : Row
{
    public ManagerPlaces()
    {
        Spacing = 12;
        Places.ForEach(Add);
    }

    public List<ManagerPlace> Places { get; } = [new(), new(), new()];
}
