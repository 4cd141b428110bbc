using Game.Entities;
using Game.Units;
using Game.World;
using R3;

namespace Game.Goods;

/// <summary>The hero leaves his load behind when he goes out, and finds it again when he comes back.</summary>
public sealed class LootDropTriggerZone : InjectedSceneComponent
{
    private ICharactersController _charactersController = null!;
    private SignalBus _signals = null!;
    private IDisposable? _late;

    /// <summary>Several make one large zone.</summary>
    public IReadOnlyList<TriggerZone> TriggerZones { get; init; } = [];

    public IReadOnlyList<Transform> LootDropPoints { get; init; } = [];

    public void Construct(ICharactersController charactersController, SignalBus signals)
    {
        (_charactersController, _signals) = (charactersController, signals);
        foreach (var zone in TriggerZones)
        {
            zone.OnActivate.Subscribe(_ => Enter()).EndWith(zone);
            zone.OnDeactivate.Subscribe(Leave).EndWith(zone);
        }
    }

    private void Enter()
    {
        _late?.Dispose();
        if (_charactersController.PlayerMain is { } hero)
            hero.HasDropTriggerZoneActive = true;
    }

    /// <param name="visitor">Null if he has only vanished, as he does while something else is shown.</param>
    private void Leave(Collider? visitor)
    {
        if (visitor is null || TriggerZones.Any(static zone => zone.IsActive)
            || _charactersController.PlayerMain is not { } hero)
            return;
        // Or he could reach over the fence for what he has left here.
        hero.HasDropTriggerZoneActive = false;
        if (!hero.IsEmptyStack())
            _signals.Fire<SignalLoadLeft>();
        PutDown(hero);
        // What was still flying to his back.
        _late?.Dispose();
        _late = hero.OnStack.Subscribe(_ => PutDown(hero)).EndWith(this);
    }

    private void PutDown(CharacterView hero)
    {
        if (!hero.IsEmptyStack() && GetNearestLootDropPoint(hero.Transform.Position) is { } point)
            hero.DropLoot(point.Position);
    }

    private Transform? GetNearestLootDropPoint(Vector3 position) =>
        LootDropPoints.MinBy(point => Vector3.DistanceSquared(point.Position, position));
}
