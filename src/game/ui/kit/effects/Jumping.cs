using Shaftwell.Sound;

namespace Shaftwell.Ui;

/// <summary>How things on the screen answer that something has happened to them.</summary>
public static class Jumping
{
    private const float ShakeWidth = 22;
    private const double ShakeDuration = 0.4;

    /// <summary>Answers that the player can't have it yet.</summary>
    public static void Shake(this Element thing)
    {
        thing.ShakeSilently();
        Sounds.Denied.Play();
    }

    /// <summary>The same for what only joins in.</summary>
    public static void ShakeSilently(this Element thing)
    {
        thing.StopAnimations(complete: true);
        thing.AnimateOffset(thing.Offset + new Vector2(ShakeWidth, 0)).Over(ShakeDuration).With(Ease.Punch);
    }

    /// <summary>Lets a sign spring up, or nod if the player reads it already.</summary>
    public static void SpringOrNod(this Element sign, bool isNew) =>
        sign.AnimateScale(1).From(new Vector3(isNew ? 0.5f : 1.14f)).Over(isNew ? 0.3 : 0.12);

    /// <summary>Swells once, or ducks, and comes back to its size, also when one jump cuts the other short.</summary>
    /// <param name="thing">What jumps.</param>
    /// <param name="scale">That in the middle of the jump.</param>
    /// <param name="seconds">Until then; as many back.</param>
    public static ValueAnimation Jump(this SceneObject thing, float scale, double seconds) =>
        thing.AnimateScale(scale).From(Vector3.One).Over(seconds).BackAndForth(2);
}
