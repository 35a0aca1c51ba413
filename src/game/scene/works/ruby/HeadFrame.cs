/*
 * Assembles the frame over the ruby shaft, its wheel and the equipment that upgrades add. The
 * frame is redrawn by tier through Draw, and the equipment takes its colour from that same tier
 * through FindInk. The wheel is a separate object, so it can turn while the frame stands still;
 * IsWinding only passes its switch on.
 */
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Holds the wheel over a shaft.</summary>
public sealed class HeadFrame : SceneObject
{
    private const float Height = 5.2f;

    private readonly WindingWheel wheel = new(Paint.Charcoal);

    public HeadFrame()
        : base("HeadFrame")
    {
        var frame = new TierPart("Frame", Draw, Palette.Ruby, isStanding: true);
        Add(frame);
        Add(wheel.At(0, Height + 0.9f, 0.2f));
        this.EquipFor(Line.Ruby.Mine.GemChance, Equipment.Piece(1, FindInk, DrawHut, new Vector3(-2.9f, 0, 0.8f), 0.8f));
        Add(Equipment.Chimneys(2, FindInk, new Vector3(2.6f, 0, -1.5f)));
        Add(Equipment.Crown(new Vector3(0, Height + 0.5f, 0), new Vector2(2.2f, 1.2f)));

        // Handed over as a function, so the tier is read when a colour is needed and not once in
        // the constructor.
        Ink FindInk() => Palette.Ruby.OfGear(frame.Tier);
    }

    /// <summary>Whether the wheel turns.</summary>
    public bool IsWinding
    {
        get => wheel.IsWinding;
        set => wheel.IsWinding = value;
    }

    /// <summary>There they sort out gems.</summary>
    private static void DrawHut(MeshBuilder mesh, MachineCoat coat)
    {
        mesh.Cab(1.8f, 1.8f, 2.1f, coat.Ink);
        GemSetting.Draw(mesh.At(0, 1.9f, 0), coat);
    }

    private static void Draw(MeshBuilder mesh, Palette palette, int tier)
    {
        var ink = Paint.White;

        // Tier 1 is the bare white frame. From tier 2 on a house stands behind it and grows by 1 a
        // tier: its walls are 4.4 high at tier 2 and 5.4 at tier 3, with band and roof moving
        // along.
        if (tier > 1)
        {
            ink = palette.OfTier(tier);
            mesh.At(0, 0, -1.8f).Box(4.4f, 2.4f + tier, 2.6f, ink, 0.2f);
            mesh.At(0, 1.4f + tier, -1.8f).Box(4.5f, 0.5f, 2.7f, Paint.White, 0);
            mesh.At(0, 2.4f + tier, -1.8f).Box(5, 0.6f, 3.2f, Paint.Gold, 0.14f);
        }

        foreach (var side in mesh.BothSides())
        {
            side.At(1.5f, 0, 0, roll: 6).Box(0.42f, Height, 0.42f, ink, 0.08f);
            // The rear struts lean by 26 degrees, which leaves about 0.9 of their length as
            // height; the factor 1.12 makes up for that, so they still reach the top.
            side.At(1.3f, 0, -3.2f, pitch: 26, roll: 4).Box(0.34f, Height * 1.12f, 0.34f, ink.Shade(0.9f), 0);
        }

        for (var i = 1; i < 4; i++)
        {
            // Height comes first to keep this in floats, as i / 4 alone would be 0. The bars get
            // shorter upwards because the legs lean inwards: 2.75, 2.5, 2.25.
            mesh.At(0, Height * i / 4, 0).Box(3 - (i * 0.25f), 0.26f, 0.3f, ink.Shade(1.1f), 0);
        }

        mesh.At(0, Height - 0.1f, 0).Box(2.6f, 0.5f, 1.6f, Paint.White, 0.1f);
        mesh.At(0, 0.3f, 0.2f).Cylinder(0.07f, Height, Paint.Charcoal, segments: 5);
    }
}
