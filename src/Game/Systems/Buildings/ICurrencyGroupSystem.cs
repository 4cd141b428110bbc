using Game.Models.Currency;
using Game.Models.Loot;
using R3;

namespace Game.Systems.Buildings;

/// <summary>The shelves of shops.</summary>
public interface ICurrencyGroupSystem
{
    /// <summary>Something has landed on a shelf.</summary>
    Observable<EventDataLootAnimationFlyComplete> OnSpendGradualResources { get; }

    void SaveAccumulatedProgressAmount(GameEntity entity, long amount, string id);

    /// <summary>Lists what there is over the shop, while the hero is near.</summary>
    void ShowCurrencyNotZeroValue(GameEntity entity);

    void TakeCurrencyAmount(GameEntity entity, CurrencyAmount currencyAmount);
}

public readonly record struct EventDataLootAnimationFlyComplete(GameEntity Entity, LootAnimation LootAnimation);
