using Game.Ui;

namespace Game.Buildings;

/// <summary>Asks the player to rate the game, and says thanks.</summary>
public interface IUiRateUsPresenter : IUiPresenter
{
    void Open();
}
