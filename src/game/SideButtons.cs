using System.Numerics;
using Engine.Canvas;
using Shaftwell.Progression;
using Shaftwell.Settings;
using Shaftwell.Ui;

namespace Shaftwell;

/// <summary>The round buttons beside the mine. Those of features that the player does not know yet are not there.</summary>
public sealed class SideButtons : Element
{
    private const float FromEdge = 94;

    public SideButtons()
    {
        Anchor = Anchor.Fill;
        var settings = new HudButton
        {
            Icon = Icons.Gear,
            Anchor = Anchor.TopRight,
            Pivot = new Vector2(0.5f),
            Offset = new Vector2(-FromEdge, -300),
        };
        settings.Add(new LocalizeText("PopupComponents/settings_title") { Write = text => settings.Caption = text });
        settings.Add(new BaseScreenButton<SettingsWindow>());
        Add(settings);
        var map = new HudButton
        {
            Icon = Icons.Map,
            Anchor = Anchor.TopRight,
            Pivot = new Vector2(0.5f),
            Offset = new Vector2(-FromEdge - 160, -300),
        };
        map.Add(new ShowMapWindowButton(map.Control));
        Add(map);
    }
}
