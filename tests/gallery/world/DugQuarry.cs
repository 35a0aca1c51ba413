using System.Numerics;
using Engine;
using Engine.Scene;
using Shaftwell.Site;

namespace Gallery;

/// <summary>The gold quarry as if it had been dug for hours.</summary>
internal sealed class DugQuarry : SceneObject
{
    /// <param name="layer">The layer that is dug now.</param>
    /// <param name="rings">How many of its rings are done, from 0 to 3.</param>
    public DugQuarry(int layer, int rings)
        : base("Quarry")
    {
        var quarry = new GoldQuarry();
        Add(quarry);
        Add(new Past(quarry, layer, rings));
    }

    private sealed class Past(GoldQuarry quarry, int layer, int rings) : Component, IUpdate
    {
        private const double QuickSeconds = 1.2;

        private bool isDug;

        public void Update()
        {
            if (!isDug)
            {
                isDug = true;
                Dig();
            }
            else if (Host.Current.Clock.Time > QuickSeconds)
            {
                quarry.Controller.Speed = 1;
                Enabled = false;
            }
        }

        private void Dig()
        {
            for (var i = 0; i < layer; i++)
            {
                // What is drawn on the present layer would cover it.
                quarry.Binder.NextLevel();
                quarry.Binder.Levels[i].Plane.DigOut();
            }

            // A ring that is half done shows how the layers are dug.
            quarry.Controller.Shoulder.Position = new Vector3(0, 0, quarry.Controller.MaxLength * rings / 3);
            quarry.Controller.Speed = 150;
        }
    }
}
