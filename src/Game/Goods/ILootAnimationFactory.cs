namespace Game.Goods;

public interface ILootAnimationFactory
{
    LootAnimation Create(CurrencyData currencyData);
}
