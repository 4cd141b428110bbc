namespace Game.Trade;

/// <summary>The market, where goods are sold and bought.</summary>
public interface IUIExchangePresenter
{
    void Open(GameEntity entity);
}
