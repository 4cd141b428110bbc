using R3;

namespace Game.Workshops;

/// <summary>The window with the recipes of a building.</summary>
public interface IUiCraftViewPresenter
{
    /// <summary>Raised with the id of the recipe when the player has started to craft.</summary>
    Observable<string> OnStartCraft { get; }

    void Open(GameEntity entity);
}
