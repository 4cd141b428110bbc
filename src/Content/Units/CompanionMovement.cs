using Game.Units;
using Game.World;

namespace Content.Units;

/// <summary>
/// The movement of companions, who walk where the player can see them beside the hero. They don't collide with anyone.
/// </summary>
/// <param name="maxSpeed">Maximum speed, in world units per second.</param>
internal sealed class CompanionMovement(SceneObject body, float maxSpeed)
{
    /// <summary>Distance to the goal above which the companion runs at maximum speed, in world units.</summary>
    private const float RunningDistance = 2.8f;

    /// <summary>Minimum speed, as a fraction of the maximum.</summary>
    private const float MinSpeed = 0.15f;

    /// <summary>How quickly the companion turns. Higher is faster.</summary>
    private const float TurnSpeed = 8;

    /// <summary>Distance to the goal above which the companion starts to walk, in world units.</summary>
    private const float StartDistance = 0.5f;

    /// <summary>Distance to the goal at which the companion stops, in world units.</summary>
    private const float StopDistance = 0.1f;

    /// <summary>
    /// Within this distance to the hero, in world units, the companion doesn't walk around him to reach a position.
    /// </summary>
    private const float MinHeroDistance = 1.2f;

    private static readonly int GroundMask = CharactersHelper.GetPathMaskWalkable;

    /// <summary>Half the width of a companion, in world units.</summary>
    private const float HalfWidth = 0.35f;

    /// <summary>Height of a companion, in world units.</summary>
    private const float Height = 1.2f;

    /// <summary>Minimum distance to the side of the hero at which the companion is easy to see, in world units.</summary>
    private const float MinSide = 1.3f;

    private const float MaxSide = 3;

    /// <summary>
    /// Minimum distance behind the hero, as seen by the camera, at which the companion is easy to see, in world units. It is
    /// negative, since he may also stand slightly in front of the hero.
    /// </summary>
    private const float MinDepth = -0.6f;

    private const float MaxDepth = 2;

    /// <summary>PERF: harvestable objects farther away than this aren't checked. In world units.</summary>
    private const float MaxHarvestableRadius = 3;

    private readonly NavigationPath _path = new();

    /// <summary>
    /// Whether to avoid positions where the companion would overlap other people or signs on the ground, and those where
    /// a tree or rock will grow again. While the hero moves, this is ignored.
    /// </summary>
    public bool KeepsClear { get; init; }

    public bool IsWalking { get; private set; }

    private Vector3 Position => body.Transform.Position;

    /// <summary>Whether the companion can stay where he is, although the hero has moved a little.</summary>
    public bool CanStay(Vector3 heroPosition)
    {
        var direction = body.Stage.Loop.Module<MainCamera>().View.ToViewDirection(Position - heroPosition);
        var isEasyToSee = MathF.Abs(direction.X) is > MinSide and < MaxSide && direction.Z is > MinDepth and < MaxDepth;
        return !IsWalking && isEasyToSee && IsClear(Position);
    }

    /// <param name="side">Distance to the right of the hero as seen by the camera, in world units.</param>
    /// <param name="candidates">
    /// Positions to try, in this order: the fraction of the distance to the side, and the distance away from the camera.
    /// </param>
    public Vector3? FindSpot(Vector3 heroPosition, float side, ReadOnlySpan<(float Fraction, float Away)> candidates)
    {
        var ground = body.Stage.Loop.Module<WalkableGround>();
        var heading = body.Stage.Loop.Module<MainCamera>().View.Heading;
        var isFar = Vector3.Distance(Position, heroPosition) > MinHeroDistance;
        foreach (var (fraction, away) in candidates)
        {
            var position = heroPosition + Vector3.Transform(new Vector3(side * fraction, 0, away), heading);
            var isReachable = ground.IsLineWalkable(heroPosition, position, GroundMask)
                && (isFar || ground.IsLineWalkable(Position, position, GroundMask));
            if (isReachable && IsClear(position))
                return position;
        }

        return null;
    }

    /// <param name="isBeside">
    /// Whether the spot moves with the hero. The companion then aims ahead of it, since he would otherwise overlap the hero.
    /// </param>
    public void GoTo(Vector3 position, bool isBeside)
    {
        var ground = body.Stage.Loop.Module<WalkableGround>();
        var seconds = body.Stage.Loop.Clock.Delta;
        var aimedPosition = position;
        if (isBeside)
        {
            // The companion arrives at a moving position with this delay.
            var delaySeconds = RunningDistance / maxSpeed;
            aimedPosition += body.Stage.Loop.Module<HeroClearance>().HeroVelocity * delaySeconds;
        }

        var isAimWalkable = ground.IsLineWalkable(position, aimedPosition, GroundMask);
        ground.FindPath(Position, isAimWalkable ? aimedPosition : position, GroundMask, _path);

        // A tree or rock may have grown around the companion.
        var wayOut = ground.FindWayOut(Position, GroundMask);

        // While the hero moves, the companion may pass the goal without having arrived, for example if the hero turns around.
        var isFollowing = IsWalking && aimedPosition != position;
        var toleratedDistance = IsWalking ? StopDistance : StartDistance;
        IsWalking = wayOut != default || isFollowing || _path.Length > toleratedDistance;

        var speed = IsWalking ? Math.Clamp(_path.Length / RunningDistance, MinSpeed, 1) : 0;
        body.Get<StateAnimator>()!.SetFloat(FigureAnimator.Speed, speed);
        if (!IsWalking || (wayOut == default && _path.Length == 0))
            return;

        var direction = (wayOut == default ? _path.Corners[1] - Position : wayOut) with { Y = 0 };
        var step = Position + direction * MathF.Min(1, speed * maxSpeed * seconds / direction.Length());
        body.Transform.Position = step with { Y = ground.HeightAt(step) };
        TurnTo(direction);
    }

    public void TurnTo(Vector3 direction) => Turning.Towards(body.Transform, direction, TurnSpeed * body.Stage.Loop.Clock.Delta);

    private bool IsClear(Vector3 position)
    {
        var heroClearance = body.Stage.Loop.Module<HeroClearance>();
        if (!KeepsClear || heroClearance.HeroVelocity != default)
            return true;

        return !heroClearance.IsTaken(position, body) && !IsBeforeSign(position) && !IsOnHarvestable(position);
    }

    /// <summary>
    /// Whether there is a harvestable object at the position. This includes objects that still have to grow again, since
    /// they would grow around the companion.
    /// </summary>
    private bool IsOnHarvestable(Vector3 position) => body.Stage.Loop.Module<ComponentRegistry<CollectedResource>>().Active
        .Any(harvestable => Vector3.Distance(harvestable.Transform.Position, position) < MaxHarvestableRadius
            && harvestable.Object.GetInChildren<NavigationObstacle>(withInactive: true)?.DistanceTo(position) < HalfWidth);

    private bool IsBeforeSign(Vector3 position)
    {
        var view = body.Stage.Loop.Module<MainCamera>().View;
        var halfBody = Vector3.Transform(new Vector3(HalfWidth, 0, 0), view.Heading);
        var bodyRect = Rect.FromCorners(
            view.WorldToScreen(position - halfBody), view.WorldToScreen(position + halfBody + new Vector3(0, Height, 0)));
        return body.Stage.Loop.Module<GroundSigns>().Overlaps(bodyRect);
    }
}
