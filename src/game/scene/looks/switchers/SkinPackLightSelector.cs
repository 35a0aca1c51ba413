using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Lays the light of a pack over that of the season.</summary>
public sealed class SkinPackLightSelector : SkinPackSelector<DayColours>
{
    private SceneObject? light;

    protected override void Select(DayColours? chosen)
    {
        light?.Destroy();
        light = null;

        if (chosen != null)
        {
            light = new SceneObject("Light") { new SkyLight { Colours = chosen, Order = 1 } };
            SceneObject.Add(light);
        }
    }
}
