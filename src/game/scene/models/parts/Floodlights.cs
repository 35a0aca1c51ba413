namespace Shaftwell.Scene;

/// <summary>A mast with lamps, for drivers who have to find their place.</summary>
internal static class Floodlights
{
    /// <param name="foot">On the ground. They shine ahead.</param>
    /// <param name="coat">How high they hang; every other time there are more of them.</param>
    public static void Draw(MeshBuilder foot, MachineCoat coat)
    {
        var height = 2.6f + (0.7f * coat.Storeys);
        foot.Box(0.9f, 0.4f, 0.9f, Paint.DarkSteel, 0.1f);
        foot.Box(0.36f, height, 0.36f, coat.Ink, 0);
        var rows = coat.IsCrowned ? 2 : 1;

        for (var row = 0; row < rows; row++)
        {
            var head = foot.At(0, height + (row * 0.95f), 0.1f, pitch: -20);
            head.Box(2.4f, 0.85f, 0.5f, coat.Ink, 0.1f);

            foreach (var lamp in head.At(0, 0.12f, 0.26f).Row(2, 1.1f))
            {
                lamp.Box(0.95f, 0.6f, 0.14f, Paint.Lamp, 0);
            }
        }
    }
}
