using Game.Ui;

namespace Game.Rewards;

/// <summary>Asks the player how he likes the game, and thanks him.</summary>
public interface IUiRateUsPresenter : IUiPresenter
{
    void Open();
}
