using Wicker.Models;

namespace Wicker.Grades;

/// <summary>How far a place has come.</summary>
public enum PlaceState
{
    Unsupported = 0,
    Locked = 2,
    Unlocked = 4,
    Empty = 8,
    Build = 16,
}

/// <summary>A thing that grows in its place, grade by grade.</summary>
public interface IComponentModel : IModel
{
    /// <summary>Told when something was bought.</summary>
    const string Config = "Config";

    PlaceState State { get; }

    AvailableConfig AvailableConfig { get; }

    /// <summary>The grade that stands there, or nothing.</summary>
    ComponentConfig? Component { get; }

    /// <summary>The last step that was taken inside the grade.</summary>
    MicroGradeConfig? MicroGrade { get; set; }

    /// <summary>The price of the next grade or step, or -1 after the last.</summary>
    int UpgradeCost { get; }

    bool IsMax { get; }

    /// <summary>Buys the next step or grade, if there is one that the player can pay.</summary>
    void Upgrade();

    /// <summary>Whether a change of this name can bring a place further, or its next grade within reach.</summary>
    static bool ChangesState(string name) => name is nameof(IPlayerModel.Level) or nameof(IPlayerModel.Coins) or Config;
}
