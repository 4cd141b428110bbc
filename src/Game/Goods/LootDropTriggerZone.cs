using Game.App;
using Game.Units;
using Game.World;
using R3;

namespace Game.Goods;

/// <summary>
/// An area in which the hero leaves the items that he carries when he goes out. He can pick them up when he returns.
/// </summary>
public sealed class LootDropTriggerZone : InjectedSceneComponent
{
    private ICharactersController _charactersController = null!;
    private SignalBus _signalBus = null!;
    private IDisposable? _lateItemsSubscription;

    /// <summary>The zones that form the area.</summary>
    public IReadOnlyList<TriggerZone> TriggerZones { get; init; } = [];

    public IReadOnlyList<Transform> LootDropPoints { get; init; } = [];

    public void Construct(ICharactersController charactersController, SignalBus signalBus)
    {
        _charactersController = charactersController;
        _signalBus = signalBus;
        foreach (var zone in TriggerZones)
        {
            zone.OnActivate.Subscribe(_ => Enter()).EndWith(zone);
            zone.OnDeactivate.Subscribe(Leave).EndWith(zone);
        }
    }

    private void Enter()
    {
        _lateItemsSubscription?.Dispose();
        _charactersController.PlayerMain?.HasDropTriggerZoneActive = true;
    }

    /// <param name="visitor">Null if the hero was only hidden, for example while the camera shows something else.</param>
    private void Leave(Collider? visitor)
    {
        if (visitor is null || TriggerZones.Any(static zone => zone.IsActive)
            || _charactersController.PlayerMain is not { } hero)
        {
            return;
        }

        // Otherwise he could pick up the items from outside, through the fence.
        hero.HasDropTriggerZoneActive = false;
        if (!hero.IsEmptyStack())
            _signalBus.Fire<SignalLoadLeft>();
        PutDown(hero);

        // Items that are still flying to his back have to be left, too.
        _lateItemsSubscription?.Dispose();
        _lateItemsSubscription = hero.OnStack.Subscribe(_ => PutDown(hero)).EndWith(this);
    }

    private void PutDown(CharacterView hero)
    {
        if (!hero.IsEmptyStack() && GetNearestLootDropPoint(hero.Transform.Position) is { } point)
            hero.DropLoot(point.Position);
    }

    private Transform? GetNearestLootDropPoint(Vector3 position) =>
        LootDropPoints.MinBy(point => Vector3.DistanceSquared(point.Position, position));
}
