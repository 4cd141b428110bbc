using Game.World;

namespace Game.Units;

/// <summary>Finds the nearest targets, walkable positions and paths. Returned lists are reused by the next search.</summary>
public static class CharactersHelper
{
    public const string MainPlayerTag = TriggerZone.HeroTag;

    public static readonly Layer PlayerLayer = Layer.Named("Player");
    public static readonly Layer EnemyLayer = Layer.Named("Enemy");

    public static readonly Predicate<CharacterView> CharacterNonTower = static unit => !unit.IsTowerCharacter;
    public static readonly Predicate<CharacterView> CharacterTower = static unit => unit.IsTowerCharacter;

    /// <summary>Distance from the center of a trigger zone at which the hero is clearly outside.</summary>
    internal const float ZoneClearance = 1.9f;

    /// <summary>Maximum distance at which a walkable position is searched, in world units.</summary>
    private const float NavMeshRayCastLimit = 10;

    /// <summary>Additional distance of targets behind a wall. It is longer than any path on an island.</summary>
    private const float WallPenalty = 1000;

    private static readonly List<CharacterView> _charactersCache = [];

    public static int GetPathMaskWalkable { get; } = WalkableGround.AreaMask("Walkable");

    public static int GetPathMaskWalkableFormation { get; } = WalkableGround.AreaMask("WalkableFormation");

    private static WalkableGround Ground => GameLoop.Current.Module<WalkableGround>();

    /// <summary>
    /// Returns all units within a horizontal distance. <paramref name="nearest"/> is the closest one that isn't behind a
    /// wall. Towers see over walls.
    /// </summary>
    public static List<CharacterView> GetNearestTargets(IAttacking attacking, float maxDistance,
        IReadOnlyList<CharacterView> characters, out CharacterView? nearest, Predicate<CharacterView>? predicate = null)
    {
        _charactersCache.Clear();
        nearest = null;

        // The attacker may have been destroyed.
        if (attacking.AttackingTransform is not { Position: var position })
            return _charactersCache;

        var nearestDistance = float.MaxValue;
        var source = attacking.ShouldIgnoreRaycastToTarget ? null : attacking as ITargetDamage;
        for (var i = 0; i < characters.Count; i++)
        {
            var candidate = characters[i];
            if (!candidate.Exists() || !candidate.CanBeAttacked())
                continue;

            var distance = FlatDistance(position, candidate.TargetGo!.Transform.Position);
            if (distance > maxDistance || predicate?.Invoke(candidate) == false)
                continue;

            // PERF: the line of sight is only tested if the unit could be the nearest one.
            if (distance < nearestDistance)
            {
                if (!candidate.IsTowerCharacter && source is not null && HasBlocking(source, candidate))
                    continue;

                nearest = candidate;
                nearestDistance = distance;
            }

            _charactersCache.Add(candidate);
        }

        return _charactersCache;
    }

    /// <summary>Clears the cached list, which would otherwise keep the whole level in memory.</summary>
    public static void ClearCache() => _charactersCache.Clear();

    public static bool HasBlocking(ITargetDamage source, ITargetDamage target) => GameLoop.Current
        .Module<CollisionSpace>().IsBlocked(source.GetTargetPoint(), target.GetTargetPoint(), Layer.Default.Mask);

    /// <summary>Returns the nearest target. If several are equally close, it is the last one.</summary>
    /// <param name="needUsePathRemainingDistance">
    /// Whether to compare path lengths instead of direct distances. If there are no paths, the last target counts as the
    /// nearest.
    /// </param>
    public static T? GetNearestTarget<T>(Vector3 position, IReadOnlyList<T> targets, Predicate<T>? predicate = null,
        bool needUsePathRemainingDistance = false) where T : SceneComponent
    {
        T? nearest = null;
        var nearestDistance = float.MaxValue;
        for (var i = 0; i < targets.Count; i++)
        {
            var target = targets[i];
            if (!target.Exists() || target is CharacterView unit && !unit.CanBeAttacked()
                || predicate?.Invoke(target) == false)
            {
                continue;
            }

            var distance = needUsePathRemainingDistance
                ? GetPathRemainingDistance(position, target)
                : Vector3.Distance(position, target.Transform.Position);
            if (distance <= nearestDistance)
            {
                nearest = target;
                nearestDistance = distance;
            }
        }

        return nearest;
    }

    /// <summary>Returns the distance at which an enemy notices the hero.</summary>
    public static float GetAgroDistanceToMainPlayer(bool lastStateIsIdle, float idleAgroDistance,
        float battleAgroDistance, float attackDistance, float vornikAgroRadiusMult)
    {
        var distance = MathF.Max(lastStateIsIdle ? idleAgroDistance : battleAgroDistance, attackDistance);
        return lastStateIsIdle ? distance * vornikAgroRadiusMult : distance;
    }

    /// <summary>Moves a unit to a position immediately, and places it on the ground.</summary>
    public static void SetAt(CharacterView? character, Transform target)
    {
        if (character is null || !character.Exists())
            return;

        character.Transform.Position = target.Position;
        SetOnNavMeshPosition(character.Transform);
    }

    public static bool SetOnNavMeshPosition(Transform transform)
    {
        var isFound = HasPositionOnNavMesh(transform.Position, out var walkablePosition);
        transform.Position = walkablePosition;
        return isFound;
    }

    /// <param name="positionOnNavMesh">The nearest walkable position, or the original one if there is none.</param>
    public static bool HasPositionOnNavMesh(Vector3 position, out Vector3 positionOnNavMesh,
        int areaMask = WalkableGround.AllAreas) =>
        Ground.TryFindNearest(position, NavMeshRayCastLimit, areaMask, out positionOnNavMesh);

    /// <summary>Returns the nearest position where a whole squad can march, or the original one if there is none.</summary>
    public static Vector3 GetSquadNavMeshPosition(Vector3 position)
    {
        HasPositionOnNavMesh(position, out var squadPosition, GetPathMaskWalkableFormation);
        return squadPosition;
    }

    public static bool HasPositionSquadOnNavMesh(Vector3 position, float maxDistance) =>
        Ground.TryFindNearest(position, maxDistance, GetPathMaskWalkableFormation, out _);

    public static bool CanApproach(Vector3 sourcePosition, Vector3 targetPosition) =>
        Ground.CanApproach(sourcePosition, targetPosition, GetPathMaskWalkable);

    public static bool HasPath(Vector3 sourcePosition, Vector3 targetPosition, int mask) =>
        Ground.HasPath(sourcePosition, targetPosition, mask);

    /// <summary>
    /// Returns the length of a path that is wide enough for a whole squad, or <see cref="float.MaxValue"/> if there is none.
    /// Targets behind a wall count as farther away than all others. Otherwise, an army would wait in front of the wall
    /// instead of breaking it down.
    /// </summary>
    public static float GetPathRemainingDistance(Vector3 sourcePosition, SceneComponent target)
    {
        var isReachable = CanMeet(sourcePosition, target, GetPathMaskWalkable);
        var pathLength = Ground.PathLength(sourcePosition, target.Transform.Position, GetPathMaskWalkableFormation);
        return pathLength + (isReachable ? 0 : WallPenalty);
    }

    /// <summary>
    /// Whether the target can be reached to fight it. Buildings and the units on them only have to be approached, while
    /// other units need a path to their exact position.
    /// </summary>
    public static bool CanMeet(Vector3 sourcePosition, SceneComponent target, int mask) =>
        target is CharacterView { IsTowerCharacter: false }
            ? HasPath(sourcePosition, target.Transform.Position, mask)
            : Ground.CanApproach(sourcePosition, target.Transform.Position, mask);

    /// <summary>Returns false while the agent has no path or is still searching for one.</summary>
    public static bool GetPathRemainingDistance(NavigationAgent agent, out float remainingDistance)
    {
        var hasPath = !agent.IsPathPending && agent.HasPath;
        remainingDistance = hasPath ? agent.RemainingDistance : 0;
        return hasPath;
    }

    /// <summary>Whether the position is so close to a trigger zone that stopping there could activate it.</summary>
    public static bool IsAtTriggerZone(Vector3 position) => GameLoop.Current.Module<ComponentRegistry<TriggerZone>>().Active
        .Any(zone => zone.ReactsToStoppingHero && Vector3.Distance(zone.Transform.Position, position) < ZoneClearance);

    /// <summary>Returns how many of the available items still fit. Negative if there are already too many.</summary>
    /// <param name="capacity">The amount that is already there.</param>
    public static int GetDropCount(int available, int maxResourceAmount, int capacity) =>
        Math.Min(available, Math.Min(maxResourceAmount, maxResourceAmount - capacity));

    /// <param name="degrees">Full angle of the cone. Its apex is inside.</param>
    public static bool IsInCone(Vector3 forward, Vector3 direction, float degrees)
    {
        var lengthProduct = forward.Length() * direction.Length();
        var cosine = lengthProduct < 1e-15f ? 1 : Math.Clamp(Vector3.Dot(forward, direction) / lengthProduct, -1, 1);
        var angle = float.RadiansToDegrees(MathF.Acos(cosine));
        return angle < degrees / 2;
    }

    public static float FlatDistance(Vector3 from, Vector3 to) =>
        Vector2.Distance(new Vector2(from.X, from.Z), new Vector2(to.X, to.Z));
}
