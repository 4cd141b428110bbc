using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>Asks the player how he likes the game, and thanks him.</summary>
public interface IUiRateUsPresenter : IUiPresenter
{
    void Open();
}
