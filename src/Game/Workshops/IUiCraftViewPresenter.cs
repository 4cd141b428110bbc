using R3;

namespace Game.Workshops;

/// <summary>The recipes of a building.</summary>
public interface IUiCraftViewPresenter
{
    /// <summary>The id of a recipe whose ingredients are in the pot.</summary>
    Observable<string> OnStartCraft { get; }

    void Open(GameEntity entity);
}
