using Contexts.Commands;
using Contexts.Injection;

namespace Shaftwell.Production;

/// <summary>Gives a new unit its icon and texts.</summary>
public sealed class AddDescriptionCommand : Command
{
    [Inject]
    public UnitModel Model { get; set; } = null!;

    public override void Execute()
    {
        if (UnitKind.Find(Model.Type) is not { } kind)
        {
            return;
        }

        Model.ImageSrc = kind.Icon;
        Model.UpgradeName = kind.Title;
        Model.Description = kind.Description;
    }
}
