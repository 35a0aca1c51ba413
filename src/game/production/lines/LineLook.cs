using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Production;

/// <summary>How the interface presents a line.</summary>
/// <param name="Name">The text key of its name.</param>
/// <param name="Icon">Its goods.</param>
/// <param name="Ore">What they are made of.</param>
/// <param name="Tone">The colour around its buildings.</param>
public sealed record LineLook(string Name, Sprite Icon, Sprite Ore, Tone Tone)
{
    private static readonly Dictionary<BuildingsGroups, LineLook> Looks = new()
    {
        [BuildingsGroups.GoldGroup] = new("statpanel_gold", Icons.GoldBar, Icons.Ore, Tones.Yellow),
        [BuildingsGroups.DiamondGroup] = new("statpanel_diamonds", Icons.Diamond, Icons.OreDiamond, Tones.Blue),
        [BuildingsGroups.RubyGroup] = new("statpanel_rubies", Icons.Ruby, Icons.OreRuby, Tones.Red),
        [BuildingsGroups.EmeraldGroup] = new("statpanel_emeralds", Icons.Emerald, Icons.Oil, Tones.Green),
    };

    public string Title => Localization.GetTranslation("PopupComponents/" + Name);

    public static LineLook Of(Line line) => Looks[line.Group];
}
