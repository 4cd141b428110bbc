using Game.Ui;

namespace Game.Rewards;

/// <summary>Asks the player to rate the game, and says thanks.</summary>
public interface IUiRateUsPresenter : IUiPresenter
{
    void Open();
}
