namespace Shaftwell.Production;

/// <summary>Knows what the work of managers is worth.</summary>
public interface IManagerWorth
{
    /// <summary>
    /// The coins per minute that somebody's work seems to bring, or would bring if he is not at work: a little also if it helps only once
    /// others have done more.
    /// </summary>
    double CoinsOf(PersonModel manager);
}
