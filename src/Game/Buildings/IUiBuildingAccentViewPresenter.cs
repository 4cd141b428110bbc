namespace Game.Buildings;

/// <summary>The card that presents a building. If several are opened, they are shown one after the other.</summary>
public interface IUiBuildingAccentViewPresenter
{
    /// <param name="show">Called when the card appears.</param>
    /// <param name="close">Called when the player has closed the card.</param>
    void Open(GameEntity entity, Action show, Action close);
}
