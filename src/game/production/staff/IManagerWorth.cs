namespace Shaftwell.Production;

/// <summary>Knows what the work of managers is worth.</summary>
public interface IManagerWorth
{
    /// <summary>How many coins a minute somebody's work brings, or would bring if he is not at work.</summary>
    double CoinsOf(PersonModel manager);
}
