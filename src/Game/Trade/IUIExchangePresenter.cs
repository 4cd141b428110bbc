namespace Game.Trade;

/// <summary>The market window, in which the player sells and buys goods.</summary>
public interface IUIExchangePresenter
{
    void Open(GameEntity entity);
}
