namespace Shaftwell.Returning;

/// <summary>How the player has come to the guest's offer.</summary>
public enum PopUpTrigger
{
    /// <summary>By a tap on the helicopter.</summary>
    View = 0,

    /// <summary>By the button of the screen.</summary>
    Button = 1,
}

/// <summary>What became of the offer.</summary>
public enum PopUpResult
{
    Cancel = 0,

    /// <summary>The player watched a film, or it was a present.</summary>
    RV = 1,

    /// <summary>He took the coins without the film that brings more.</summary>
    Free = 2,

    RVFree = 3,
}

public sealed class PopUpShowEvent : Event<PopUpTrigger>;

public sealed class PopUpHideEvent : Event<PopUpResult>;
