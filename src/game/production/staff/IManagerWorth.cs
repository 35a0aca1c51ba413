namespace Shaftwell.Production;

/// <summary>Knows what the work of managers is worth.</summary>
public interface IManagerWorth
{
    /// <summary>How many more coins a minute come with his next level.</summary>
    double GainOf(PersonModel manager);

    /// <summary>How many coins of a minute there are only because he works.</summary>
    double ShareOf(PersonModel manager);

    /// <summary>
    /// The coins per minute that somebody's work seems to bring, or would bring if he is not at work: a little also if it helps only once
    /// others have done more.
    /// </summary>
    double CoinsOf(PersonModel manager);
}
