using Contexts.Commands;

namespace Shaftwell.Production;

/// <summary>Gives a new unit its icon and texts.</summary>
public sealed class AddDescriptionCommand(UnitModel model) : Command
{
    public override void Execute()
    {
        if (model.Kind is { } kind)
        {
            model.ImageSrc = kind.Icon;
            model.UpgradeName = kind.Title;
            model.Description = kind.Description;
        }
    }
}
