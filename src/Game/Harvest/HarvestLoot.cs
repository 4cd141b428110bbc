using Game.Goods;
using Game.Tables;
using Game.Units;
using Game.World;

namespace Game.Harvest;

/// <summary>Delivers the yield of a harvestable object to the unit that has hit it.</summary>
internal sealed class HarvestLoot(
    InteractiveObject owner,
    ICurrencyController currencyController,
    CurrencyFlights flights,
    ICharactersController charactersController,
    SignalBus signalBus,
    Random random)
{
    /// <summary>Maximum random offset between the start positions of the items, in world units.</summary>
    private const float SpawnSpread = 0.3f;

    /// <param name="harvester">Null if the unit no longer exists.</param>
    /// <param name="isLast">
    /// Whether it was the last hit. It yields more than the others, and is divided into several items on the ground.
    /// </param>
    public void Give(CurrencyAmount yield, CharacterView? harvester, bool isLast)
    {
        var from = GetSpawnPoint();
        if (harvester.Exists() && harvester is { HasEntity: true, Entity.HasCharacterResourceHarvest: true })
            flights.DropInCharacterStack(yield, from, harvester);
        else if (owner.DropOnTheGround)
            DropOnTheGround(yield, from, harvester, isLast);
        else
            FlyToHero(yield, from);
    }

    /// <summary>
    /// Gives the additional reward for removing the object permanently. On the ground, it isn't reserved for the harvester.
    /// </summary>
    public void GiveForRemoval(CurrencyAmount extra, CharacterView? harvester) =>
        Give(extra, owner.DropOnTheGround ? null : harvester, isLast: true);

    private void DropOnTheGround(CurrencyAmount yield, Vector3 from, CharacterView? harvester, bool isLast)
    {
        var shouldStack = yield.Currency!.ShouldPlayerStack;
        flights.DropLootInGround(yield, from, shouldStack, isLast ? CollectedResource.MaxInDrop : 1,
            shouldStack && harvester.Exists() ? harvester : null);
    }

    private void FlyToHero(CurrencyAmount yield, Vector3 from)
    {
        if (charactersController.PlayerMain is not { } hero || !hero.Exists())
        {
            currencyController.AddCurrency(yield);
            return;
        }

        currencyController.AddTransaction(yield);
        var indicatorPoint = GetIndicatorPoint();
        flights.PlayerMainAddCurrency(yield, from, hero.Transform, () => currencyController.CompleteTransaction(yield),
            item => signalBus.Fire(SignalShowItemIndicator.Currency(currencyController.GetConverted(item), indicatorPoint)));
    }

    private Vector3 GetSpawnPoint() => owner.Transform.Position + InteractiveObject.LootSpawnOffset
        + new Vector3(random.NextSingle() * SpawnSpread, 0, random.NextSingle() * SpawnSpread);

    private Vector3 GetIndicatorPoint() => owner.IndicatorSpawnPoint is { } point
        ? point.Position + random.OnDisc(owner.IndicatorRandomOffsetRadius)
        : owner.Transform.Position;
}
