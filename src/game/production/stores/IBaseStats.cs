namespace Shaftwell.Production;

/// <summary>Begins again, empty, when the player reaches a new rank.</summary>
public interface IBaseStats
{
    void Restart();
}
