using Game.Goods;
using Game.Tables;
using Game.Units;
using Game.World;

namespace Game.Harvest;

/// <summary>Delivers the yield of a harvestable object to the unit that has hit it.</summary>
internal sealed class HarvestLoot(
    InteractiveObject owner,
    ICurrencyController currencyController,
    CurrencyFlights currencyFlights,
    ICharactersController charactersController,
    SignalBus signalBus,
    Random random)
{
    /// <summary>Maximum random offset between the start positions of the items, in world units.</summary>
    private const float SpawnSpread = 0.3f;

    /// <param name="harvester">Null if the unit no longer exists.</param>
    /// <param name="isLast">
    /// Whether this is for the last hit or the removal of the object. On the ground, it is divided into several items.
    /// </param>
    public void Give(CurrencyAmount amount, CharacterView? harvester, bool isLast)
    {
        var startPosition = GetSpawnPoint();
        if (harvester.Exists() && harvester is { HasEntity: true, Entity.HasCharacterResourceHarvest: true })
            currencyFlights.DropInCharacterStack(amount, startPosition, harvester);
        else if (owner.DropOnTheGround)
            DropOnTheGround(amount, startPosition, harvester, isLast);
        else
            FlyToHero(amount, startPosition);
    }

    /// <summary>
    /// Gives the additional reward for removing the object permanently. If the object drops its yield on the ground, the
    /// reward lies there for the hero, even if a worker has harvested it.
    /// </summary>
    public void GiveForRemoval(CurrencyAmount amount, CharacterView? harvester) =>
        Give(amount, owner.DropOnTheGround ? null : harvester, isLast: true);

    private void DropOnTheGround(CurrencyAmount amount, Vector3 startPosition, CharacterView? harvester, bool isLast)
    {
        var shouldStack = amount.Currency!.ShouldPlayerStack;
        var maxItems = isLast ? CollectedResource.MaxInDrop : 1;
        var collector = shouldStack && harvester.Exists() ? harvester : null;
        currencyFlights.DropLootInGround(amount, startPosition, shouldStack, maxItems, collector);
    }

    private void FlyToHero(CurrencyAmount amount, Vector3 startPosition)
    {
        if (charactersController.PlayerMain is not { } hero || !hero.Exists())
        {
            currencyController.AddCurrency(amount);
            return;
        }

        currencyController.AddTransaction(amount);
        var indicatorPoint = GetIndicatorPoint();
        currencyFlights.PlayerMainAddCurrency(amount, startPosition, hero.Transform,
            () => currencyController.CompleteTransaction(amount), ShowIndicator);

        void ShowIndicator(CurrencyAmount item) =>
            signalBus.Fire(SignalShowItemIndicator.Currency(currencyController.GetConverted(item), indicatorPoint));
    }

    private Vector3 GetSpawnPoint() => owner.Transform.Position + InteractiveObject.LootSpawnOffset
        + new Vector3(random.NextSingle() * SpawnSpread, 0, random.NextSingle() * SpawnSpread);

    private Vector3 GetIndicatorPoint() => owner.IndicatorSpawnPoint is { } point
        ? point.Position + random.OnDisc(owner.IndicatorRandomOffsetRadius)
        : owner.Transform.Position;
}
