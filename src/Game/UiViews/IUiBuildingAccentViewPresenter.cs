namespace Game.UiViews;

/// <summary>The card that presents a building.</summary>
public interface IUiBuildingAccentViewPresenter
{
    /// <param name="close">Called when the player has closed it.</param>
    void Open(GameEntity entity, Action? close);
}
