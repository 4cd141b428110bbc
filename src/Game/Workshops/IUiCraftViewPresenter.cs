using R3;

namespace Game.Workshops;

/// <summary>The recipes of a building.</summary>
public interface IUiCraftViewPresenter
{
    void Open(GameEntity entity);
}
