/*
 * Treats several trigger zones as one: each entry adds the visitor to a shared list, each exit
 * removes it, and the hero's load is dropped at the nearest point once the list is empty.
 * Construct has to run first, as it connects the zones to these two methods.
 */
using System.Numerics;
using Engine.Physics;
using Engine.Scenes;
using Game.Controllers.Characters;
using Game.ObjectComponents;
using R3;

namespace Game.Models.GameZones;

/// <summary>The hero leaves his load behind when he goes out, and finds it again when he comes back.</summary>
public sealed class LootDropTriggerZone : InjectedSceneComponent
{
    /// <summary>
    /// A visitor in two overlapping zones is listed twice, so leaving one of them drops nothing
    /// yet.
    /// </summary>
    private readonly List<Collider?> _activeTriggerZoneColliders = [];
    private ICharactersController _charactersController = null!;

    /// <summary>Several make one large zone.</summary>
    public IReadOnlyList<TriggerZone> TriggerZones { get; init; } = [];

    public IReadOnlyList<Transform> LootDropPoints { get; init; } = [];

    /// <summary>
    /// Call it once: a second call would subscribe again and list each visitor twice.
    /// </summary>
    public void Construct(ICharactersController charactersController)
    {
        _charactersController = charactersController;
        foreach (var zone in TriggerZones)
        {
            zone.OnActivate.Subscribe(ActivateTriggerZone).EndWith(zone);
            zone.OnDeactivate.Subscribe(DeactivateTriggerZone).EndWith(zone);
        }
    }

    public void ActivateTriggerZone(Collider? visitor)
    {
        _activeTriggerZoneColliders.Add(visitor);
        if (_charactersController.PlayerMain is { } hero)
            hero.HasDropTriggerZoneActive = true;
    }

    public void DeactivateTriggerZone(Collider? visitor)
    {
        _activeTriggerZoneColliders.Remove(visitor);
        if (_activeTriggerZoneColliders.Count > 0 || _charactersController.PlayerMain is not { Stack.Count: > 0 } hero
            || GetNearestLootDropPoint(hero.Transform.Position) is not { } point)
            return;
        hero.DropLoot(point.Position);
        hero.HasDropTriggerZoneActive = false;
    }

    /// <summary>
    /// Null if there are no points, and then nothing is dropped. Squared distances give the same
    /// order without the root.
    /// </summary>
    public Transform? GetNearestLootDropPoint(Vector3 position) =>
        LootDropPoints.MinBy(point => Vector3.DistanceSquared(point.Position, position));
}
