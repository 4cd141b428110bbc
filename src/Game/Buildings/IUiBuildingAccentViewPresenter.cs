namespace Game.Buildings;

/// <summary>The card that presents a building. Buildings wait for each other.</summary>
public interface IUiBuildingAccentViewPresenter
{
    /// <param name="show">Called when it is the building's turn.</param>
    /// <param name="close">Called when the player has closed the card.</param>
    void Open(GameEntity entity, Action show, Action close);
}
