namespace Shaftwell.Scene;

/// <summary>A bulldozer that levels the way for a road, to and fro.</summary>
internal sealed class Leveller : SceneObject
{
    public Leveller()
        : base("Leveller") => Add(new Bulldozer(Palette.Gold) { new Pushing() });

    private sealed class Pushing() : Rhythm(16)
    {
        private const float Way = 7;
        private const float Rest = 0.06f;

        /// <summary>It pushes slowly and comes back fast.</summary>
        private const float Turning = 0.66f;

        protected override void Move(float share)
        {
            var pushed = Smooth.Between(share, Rest, Turning - Rest) - Smooth.Between(share, Turning, 1);
            SceneObject.Position = Place + new Vector3(0, 0, Way * pushed);
        }
    }
}
