using Game.Goods;

namespace Game.Workshops;

/// <summary>The shelves of shops.</summary>
public interface ICurrencyGroupSystem
{
    bool HasAnyCurrencyAmount(GameEntity entity);

    /// <summary>Somebody has bought it.</summary>
    void TakeCurrencyAmount(GameEntity entity, CurrencyAmount currencyAmount);
}
