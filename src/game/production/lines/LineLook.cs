using Shaftwell.Ui;

namespace Shaftwell.Production;

/// <summary>How the interface presents a line.</summary>
/// <param name="Name">The text key of its name.</param>
/// <param name="Icon">Its goods.</param>
/// <param name="Ore">What they are made of.</param>
/// <param name="Tone">The colour around its buildings.</param>
public sealed record LineLook(string Name, Sprite Icon, Sprite Ore, Tone Tone)
{
    public string Title => Localization.GetTranslation(Name);
}
