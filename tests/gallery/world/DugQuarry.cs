using System.Numerics;
using Engine;
using Engine.Scene;
using Shaftwell.Scene;
using Shaftwell.Site;
using SkiaSharp;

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
                Dig(quarry.Binder.Levels[i].Plane, Quarry.Gold.LayerRadius(i));
                quarry.Binder.NextLevel();
            }

            // A ring that is half done shows how the layers are dug.
            quarry.Controller.Shoulder.Position = new Vector3(0, 0, quarry.Controller.MaxLength * rings / 3);
            quarry.Controller.Speed = 150;
        }

        private static void Dig(RocksPlane plane, float radius)
        {
            var pixels = plane.Map.Pixels.ToArray();
            var middle = new Vector2(RocksPlane.MapSize / 2f);

            for (var i = 0; i < pixels.Length; i++)
            {
                var way = new Vector2(i % RocksPlane.MapSize, i / RocksPlane.MapSize) - middle;

                var outwards = way.Length() - (radius * RocksPlane.MapSize / plane.Size);
                pixels[i] = SKColors.Red.WithAlpha((byte)(255 * Math.Clamp((outwards / 9) + 0.5f, 0, 1)));
            }

            plane.Map.Write(pixels);
        }
    }
}
