/*
 * Makes the visible piece of loot for a given currency.
 */
using Game.Models.Currency;

namespace Game.Models.Loot;

public interface ILootAnimationFactory
{
    LootAnimation Create(CurrencyData currencyData);
}
