using Game.World;

namespace Game.Units;

/// <summary>What is nearest, in sight, on the ground or on the way. A list it returns is good until the next
/// search.</summary>
public static class CharactersHelper
{
    public const string MainPlayerTag = TriggerZone.HeroTag;

    public static readonly Layer PlayerLayer = Layer.Named("Player");
    public static readonly Layer EnemyLayer = Layer.Named("Enemy");

    public static readonly Predicate<CharacterView> CharacterNonTower = static unit => !unit.IsTowerCharacter;
    public static readonly Predicate<CharacterView> CharacterTower = static unit => unit.IsTowerCharacter;

    private const float NavMeshRayCastLimit = 10;

    /// <summary>Longer than any way on an island.</summary>
    private const float BehindWall = 1000;

    private static readonly List<CharacterView> _charactersCache = [];

    public static int GetPathMaskWalkable { get; } = WalkableGround.AreaMask("Walkable");

    public static int GetPathMaskWalkableFormation { get; } = WalkableGround.AreaMask("WalkableFormation");

    private static WalkableGround Ground => GameLoop.Current.Module<WalkableGround>();

    /// <summary>All within reach over the ground plan; <paramref name="nearest"/> is also in sight.</summary>
    public static List<CharacterView> GetNearestTargets(CharacterView character, float maxDistance,
        IReadOnlyList<CharacterView> characters, out CharacterView? nearest, Predicate<CharacterView>? predicate = null)
    {
        _charactersCache.Clear();
        nearest = null;
        var best = float.MaxValue;
        var ignoresWalls = character.ShouldIgnoreRaycastToTarget;
        for (var i = 0; i < characters.Count; i++)
        {
            var candidate = characters[i];
            if (!candidate.Exists() || !candidate.CanBeAttacked())
                continue;
            var distance = FlatDistance(character.Transform.Position, candidate.TargetGo!.Transform.Position);
            if (distance > maxDistance || predicate?.Invoke(candidate) == false)
                continue;
            // Sight is tested only where it decides something.
            if (distance < best)
            {
                if (!candidate.IsTowerCharacter && !ignoresWalls && HasBlocking(character, candidate))
                    continue;
                (nearest, best) = (candidate, distance);
            }

            _charactersCache.Add(candidate);
        }

        return _charactersCache;
    }

    /// <summary>Whoever was found last would keep his whole level in memory.</summary>
    public static void Forget() => _charactersCache.Clear();

    public static bool HasBlocking(ITargetDamage source, ITargetDamage target) => GameLoop.Current
        .Module<CollisionSpace>().IsBlocked(source.GetTargetPoint(), target.GetTargetPoint(), Layer.Default.Mask);

    /// <summary>Of several equally near ones the last.</summary>
    /// <param name="needUsePathRemainingDistance">On foot; without any way the last one counts as nearest.</param>
    public static T? GetNearestTarget<T>(Vector3 position, IReadOnlyList<T> targets, Predicate<T>? predicate = null,
        bool needUsePathRemainingDistance = false) where T : SceneComponent
    {
        T? nearest = null;
        var best = float.MaxValue;
        for (var i = 0; i < targets.Count; i++)
        {
            var target = targets[i];
            if (!target.Exists() || target is CharacterView unit && !unit.CanBeAttacked()
                || predicate?.Invoke(target) == false)
                continue;
            var distance = needUsePathRemainingDistance
                ? GetPathRemainingDistance(position, target)
                : Vector3.Distance(position, target.Transform.Position);
            if (distance <= best)
                (nearest, best) = (target, distance);
        }

        return nearest;
    }

    /// <summary>From how far an enemy notices the hero.</summary>
    public static float GetAgroDistanceToMainPlayer(bool lastStateIsIdle, float idleAgroDistance,
        float battleAgroDistance, float attackDistance, float vornikAgroRadiusMult)
    {
        var distance = MathF.Max(lastStateIsIdle ? idleAgroDistance : battleAgroDistance, attackDistance);
        return lastStateIsIdle ? distance * vornikAgroRadiusMult : distance;
    }

    /// <summary>At once, and onto the ground there.</summary>
    public static void SetAt(CharacterView? character, Transform place)
    {
        if (character is null || !character.Exists())
            return;
        character.Transform.Position = place.Position;
        SetOnNavMeshPosition(character.Transform);
    }

    public static bool SetOnNavMeshPosition(Transform transform)
    {
        var isFound = HasPositionOnNavMesh(transform.Position, out var place);
        transform.Position = place;
        return isFound;
    }

    /// <param name="positionOnNavMesh">The position itself if there is no ground near it.</param>
    public static bool HasPositionOnNavMesh(Vector3 position, out Vector3 positionOnNavMesh,
        int areaMask = WalkableGround.AllAreas) =>
        Ground.TryNearest(position, NavMeshRayCastLimit, areaMask, out positionOnNavMesh);

    public static bool CanApproach(Vector3 sourcePosition, Vector3 targetPosition) =>
        Ground.CanApproach(sourcePosition, targetPosition, GetPathMaskWalkable);

    public static bool HasPath(Vector3 sourcePosition, Vector3 targetPosition, int mask) =>
        Ground.HasPath(sourcePosition, targetPosition, mask);

    /// <summary>
    /// On foot and with room for a whole squad; the greatest number if there is no way. What stands behind a wall is
    /// farther than all that can be reached, or an army would wait before the wall instead of breaking it down.
    /// </summary>
    public static float GetPathRemainingDistance(Vector3 sourcePosition, SceneComponent target)
    {
        var isOpen = CanMeet(sourcePosition, target, GetPathMaskWalkable);
        return Ground.PathLength(sourcePosition, target.Transform.Position, GetPathMaskWalkableFormation) + (isOpen ? 0 : BehindWall);
    }

    /// <summary>Whoever stands on a wall comes down with it. Others are met only on their own ground.</summary>
    public static bool CanMeet(Vector3 sourcePosition, SceneComponent target, int mask) =>
        target is CharacterView { IsTowerCharacter: false }
            ? HasPath(sourcePosition, target.Transform.Position, mask)
            : Ground.CanApproach(sourcePosition, target.Transform.Position, mask);

    /// <summary>False as long as the agent has no way, or looks for one.</summary>
    public static bool GetPathRemainingDistance(NavigationAgent agent, out float remainingDistance)
    {
        var hasPath = !agent.IsPathPending && agent.HasPath;
        remainingDistance = hasPath ? agent.RemainingDistance : 0;
        return hasPath;
    }

    /// <summary>Something happens to the hero who stops there.</summary>
    public static bool IsAtMark(Vector3 place) => GameLoop.Current.Module<Roster<TriggerZone>>().Active.Any(mark =>
        mark.IsForHeroWhoStops && Vector3.Distance(mark.Transform.Position, place) < ClickedWay.Clear);

    /// <summary>How many of the available things still fit; below zero if there are too many already.</summary>
    public static int GetDropCount(int available, int maxResourceAmount, int capacity) =>
        Math.Min(available, Math.Min(maxResourceAmount, maxResourceAmount - capacity));

    /// <param name="degrees">From one side of the cone to the other. What lies at its tip is in it.</param>
    public static bool IsInCone(Vector3 forward, Vector3 way, float degrees)
    {
        var lengths = forward.Length() * way.Length();
        var apart = lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(forward, way) / lengths, -1, 1));
        return float.RadiansToDegrees(apart) < degrees / 2;
    }

    public static float FlatDistance(Vector3 from, Vector3 to) =>
        Vector2.Distance(new Vector2(from.X, from.Z), new Vector2(to.X, to.Z));
}
