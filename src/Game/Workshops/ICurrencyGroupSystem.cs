using Game.Tables;

namespace Game.Workshops;

/// <summary>Manages the goods on the shelves of shops.</summary>
public interface ICurrencyGroupSystem
{
    bool HasAnyCurrencyAmount(GameEntity entity);

    /// <summary>Removes goods that a customer has bought.</summary>
    void TakeCurrencyAmount(GameEntity entity, CurrencyAmount currencyAmount);
}
