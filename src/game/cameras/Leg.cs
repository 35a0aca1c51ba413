namespace Shaftwell.Cameras;

/// <summary>A part of a flight of the <see cref="CameraPilot"/>.</summary>
/// <param name="FindEnd">Tells what is seen then, as far as the shape of the window allows it.</param>
/// <param name="Seconds">How long it takes.</param>
public sealed record Leg(Func<Viewpoint> FindEnd, double Seconds)
{
    public Leg(Viewpoint end, double seconds)
        : this(() => end, seconds)
    {
    }

    public Viewpoint End => FindEnd();

    /// <summary>After so long it is there. For the rest of its time it keeps up with what it shows.</summary>
    public double SecondsToGo { get; private init; } = Seconds;

    /// <summary>Whether it shows something there, and is no mere way.</summary>
    public bool Stays => Seconds > SecondsToGo;

    /// <summary>Keeps it there beyond its time.</summary>
    public Func<bool>? Lasts { get; init; }

    /// <summary>So many seconds from its beginning the player wants to look there, whatever he buys next.</summary>
    public double Holds { get; init; }

    /// <summary>What it shows even behind a house, which ducks for that.</summary>
    public SceneObject? Subject { get; init; }

    /// <summary>Whether it may end over the sea, because a window covers that.</summary>
    public bool IsExact { get; private init; }

    /// <param name="seconds">Since it began.</param>
    public bool IsOver(double seconds) => seconds >= Seconds && Lasts?.Invoke() != true;

    /// <summary>Goes there in any case, and stays for a while.</summary>
    public static Leg Exactly(Viewpoint end, double secondsToGo, double secondsToStay = 0) =>
        With(() => end, secondsToGo, secondsToStay);

    /// <summary>Goes to something that moves, and on with it.</summary>
    public static Leg With(Func<Viewpoint> thing, double secondsToGo, double secondsToStay) =>
        new(thing, secondsToGo + secondsToStay) { SecondsToGo = secondsToGo, IsExact = true };
}
