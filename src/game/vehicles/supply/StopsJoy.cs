using Engine.Picture;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Vehicles;

/// <summary>Lets a stop, on the same object, answer what the player buys to shorten it.</summary>
/// <param name="bar">What shows over it how far a transfer is.</param>
/// <param name="duration">The unit that says how long it takes.</param>
internal sealed class StopsJoy(SceneObject bar, UpgradeTypes duration) : Component, IImproved
{
    private const int Chips = 14;

    private Particles? chips;

    public Vector3 Top => bar.WorldPosition;

    public Closeness Closeness => Closeness.Workplace;

    public bool IsImprovedBy(UnitModel unit) => unit.Type == duration;

    public void Rejoice(Feast feast)
    {
        if (chips == null)
        {
            SceneObject.Add(chips = Clouds.GoldenChips());
        }

        chips.Burst((int)(Chips * feast.Times()));
    }
}
