/*
 * Builds the loading screen's truck from a shadow, dust, a picture and pieces of gold, added from
 * back to front. The inner component holds the same objects and sets their places anew from one
 * running time, on waking and at each update. The shadow is not handed to it, so that stays on the
 * ground while the truck hops.
 */
namespace Shaftwell.Ui;

/// <summary>A truck on a bumpy road. The gold on it hops, and dust flies from its wheels.</summary>
internal sealed class GoldTruck : Element
{
    private const int Puffs = 9;

    // Where each piece lies above the truck's foot, how large it is and how far it is turned.
    private static readonly (float X, float Y, float Size, float Turn)[] Pieces =
    [
        (-250, 710, 74, 20), (-110, 820, 92, -15), (70, 790, 64, -40), (210, 700, 80, 30), (330, 580, 54, -10),
        (-370, 560, 58, -30),
    ];

    public GoldTruck()
    {
        var shadow = new Graphic
        {
            Look = new GroundShadowLook(((Colour)0x1E1838).WithAlpha(0.5f), 20),
            Size = new Vector2(808, 108),
            Offset = new Vector2(10, 42),
        };
        var truck = new StandingPicture("truck", 800);
        // Sizes above 70 become coins (74, 92 and 80), the other three bars. The order must stay
        // that of Pieces, for Shake pairs the two by index.
        Image[] gold = [.. Pieces.Select(piece => new Image
        {
            Sprite = piece.Size > 70 ? Icons.Coin : Icons.GoldBar, Size = new Vector2(piece.Size),
        })];
        Graphic[] dust = [.. Enumerable.Range(0, Puffs).Select(_ => new Graphic
        {
            Look = new BoxLook { Radius = BoxLook.Round, Face = (Colour)0xFFF0D8 }, Size = new Vector2(140),
        })];

        Add(shadow);
        Array.ForEach(dust, Add);
        Add(truck);
        Array.ForEach(gold, Add);
        Add(new Bumps(truck, gold, dust));
    }

    private sealed class Bumps(Element truck, Element[] gold, Element[] dust) : Component, IUpdate
    {
        private float time;

        public void Update()
        {
            time += Host.Current.Clock.Delta;
            Shake();
        }

        /// <summary>
        /// Puts everything in its place for time 0, before the first update.
        /// </summary>
        protected override void Wake() => Shake();

        private void Shake()
        {
            // The absolute sine lifts the truck by 0 to 13 and never sinks it; it lands about
            // every 0.51 seconds.
            truck.Offset = new Vector2(0, MathF.Abs(MathF.Sin(time * 6.2f)) * 13);
            truck.Roll = MathF.Sin(time * 3.1f) * 1.3f;

            for (var i = 0; i < gold.Length; i++)
            {
                var (x, y, _, turn) = Pieces[i];
                // Runs from 0 to 1 in about 1.1 seconds, shifted by 0.27 per piece so that they
                // don't hop together. The half sine below is 0 at both ends, so the height doesn't
                // jump when this wraps.
                var hop = (time * 0.9f + i * 0.27f) % 1;
                gold[i].Offset = new Vector2(x, y + MathF.Sin(hop * MathF.PI) * 70);
                gold[i].Roll = turn - hop * 80;
            }

            for (var i = 0; i < dust.Length; i++)
            {
                // At age 1 a puff is wholly transparent, so nobody sees it leave the far end for
                // the wheel.
                var age = (time * 1.3f + i * 0.37f) % 1;
                var side = i % 2 == 0 ? -1 : 1;
                dust[i].Offset = new Vector2(side * (330 + age * 190), 30 + age * 80);
                dust[i].Scale = new Vector3(0.34f + age * 0.66f);
                dust[i].Alpha = 0.75f * (1 - age);
            }
        }
    }
}
