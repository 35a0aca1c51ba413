namespace Shaftwell.Production;

/// <summary>A part of the site that begins again, empty, when the player reaches a new rank.</summary>
public interface IBaseStats
{
    RestartOrder RestartOrder => RestartOrder.Stores;

    void Restart();
}
