namespace Wicker.Grades;

/// <summary>A row of a shop as <see cref="ComponentUpgradeView{TModel}"/> fills it.</summary>
public interface IUpgradeView
{
    string Title { get; set; }

    string Cost { get; set; }

    /// <summary>What can be said of it besides.</summary>
    string Properties { get; set; }

    /// <summary>The grade that stands there, or -1.</summary>
    int Level { get; set; }

    /// <summary>What its button does.</summary>
    Action? TriggerAction { get; set; }

    PlaceState State { get; set; }

    /// <summary>Whether its button can be pressed.</summary>
    bool Interactable { get; set; }
}
