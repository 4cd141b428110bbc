/*
 * Supplies loot items by currency alone; amount and target are set separately.
 */
using Game.Tables;

namespace Game.Goods;

public interface ILootAnimationFactory
{
    LootAnimation Create(CurrencyData currencyData);
}
