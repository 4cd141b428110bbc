using Game.Units;
using Game.World;

namespace Content.Units;

/// <summary>
/// The movement of companions, who walk where the player can see them beside the hero. They don't collide with anyone.
/// </summary>
/// <param name="fastest">Maximum speed, in world units per second.</param>
internal sealed class CompanionMovement(SceneObject body, float fastest)
{
    /// <summary>Distance to the goal above which the companion runs at maximum speed, in world units.</summary>
    private const float RunningDistance = 2.8f;

    /// <summary>Minimum speed, as a fraction of the maximum.</summary>
    private const float MinSpeed = 0.15f;

    /// <summary>How quickly the companion turns. Higher is faster.</summary>
    private const float TurnSpeed = 8;

    /// <summary>Distance to the goal in world units at which a companion starts to walk, and at which he stops.</summary>
    private const float StartDistance = 0.5f, StopDistance = 0.1f;

    /// <summary>
    /// Within this distance to the hero, in world units, the companion doesn't walk around him to reach a position.
    /// </summary>
    private const float MinHeroDistance = 1.2f;

    private static readonly int Ground = CharactersHelper.GetPathMaskWalkable;

    /// <summary>Half the width and the height of a companion, in world units.</summary>
    private const float HalfWidth = 0.35f, Height = 1.2f;

    /// <summary>
    /// Where the companion is easy to see, in world units relative to the hero: the range to the side, and that away from
    /// the camera.
    /// </summary>
    private const float MinSide = 1.3f, MaxSide = 3, MinDepth = -0.6f, MaxDepth = 2;

    /// <summary>PERF: harvestable objects farther away than this aren't checked. In world units.</summary>
    private const float MaxHarvestableRadius = 3;

    private readonly NavigationPath _path = new();

    /// <summary>
    /// Whether to avoid positions where the companion would overlap other people or signs on the ground, and those where a
    /// tree or rock will grow again.
    /// </summary>
    public bool KeepsClear { get; init; }

    public bool IsWalking { get; private set; }

    private Vector3 Place => body.Transform.Position;

    /// <summary>Whether the companion can stay where he is, although the hero has moved a little.</summary>
    public bool StandsWell(Vector3 hero)
    {
        var direction = body.Stage.Loop.Module<MainCamera>().View.ToViewDirection(Place - hero);
        return !IsWalking && MathF.Abs(direction.X) is > MinSide and < MaxSide && direction.Z is > MinDepth and < MaxDepth && IsClear(Place);
    }

    /// <param name="side">Distance to the right of the hero as seen by the camera, in world units.</param>
    /// <param name="room">
    /// Positions to try, in this order: the fraction of the distance to the side, and the distance away from the camera.
    /// </param>
    public Vector3? FindSpot(Vector3 hero, float side, ReadOnlySpan<(float Share, float Away)> room)
    {
        var ground = body.Stage.Loop.Module<WalkableGround>();
        var heading = body.Stage.Loop.Module<MainCamera>().View.Heading;
        var isFar = Vector3.Distance(Place, hero) > MinHeroDistance;
        foreach (var (fraction, away) in room)
        {
            var spot = hero + Vector3.Transform(new Vector3(side * fraction, 0, away), heading);
            if (ground.IsLineWalkable(hero, spot, Ground) && (isFar || ground.IsLineWalkable(Place, spot, Ground))
                && IsClear(spot))
            {
                return spot;
            }
        }

        return null;
    }

    /// <param name="isBeside">
    /// Whether the spot moves with the hero. The companion then aims ahead of it, since he would otherwise overlap the hero.
    /// </param>
    public void GoTo(Vector3 spot, bool isBeside)
    {
        var ground = body.Stage.Loop.Module<WalkableGround>();
        var seconds = body.Stage.Loop.Clock.Delta;
        var ahead = isBeside ? spot + body.Stage.Loop.Module<HeroClearance>().HeroVelocity * (RunningDistance / fastest) : spot;
        ground.FindPath(Place, ground.IsLineWalkable(spot, ahead, Ground) ? ahead : spot, Ground, _path);

        // A tree or rock may have grown around the companion.
        var wayOut = ground.FindWayOut(Place, Ground);

        // While the hero moves, the companion may pass the goal without having arrived, for example if the hero turns around.
        IsWalking = wayOut != default || (IsWalking && ahead != spot)
            || _path.Length > (IsWalking ? StopDistance : StartDistance);
        var speed = IsWalking ? Math.Clamp(_path.Length / RunningDistance, MinSpeed, 1) : 0;
        body.Get<StateAnimator>()!.SetFloat(FigureAnimator.Speed, speed);
        if (!IsWalking || (wayOut == default && _path.Length == 0))
            return;

        var direction = (wayOut == default ? _path.Corners[1] - Place : wayOut) with { Y = 0 };
        var step = Place + direction * MathF.Min(1, speed * fastest * seconds / direction.Length());
        body.Transform.Position = step with { Y = ground.HeightAt(step) };
        TurnTo(direction);
    }

    public void TurnTo(Vector3 direction) => Turning.Towards(body.Transform, direction, TurnSpeed * body.Stage.Loop.Clock.Delta);

    private bool IsClear(Vector3 spot)
    {
        var others = body.Stage.Loop.Module<HeroClearance>();
        return !KeepsClear || others.HeroVelocity != default
            || !(others.IsTaken(spot, body) || IsBeforeSign(spot) || IsOnHarvestable(spot));
    }

    /// <summary>Includes objects that still have to grow again. Otherwise, they would grow around the companion.</summary>
    private bool IsOnHarvestable(Vector3 spot) => body.Stage.Loop.Module<ComponentRegistry<CollectedResource>>().Active
        .Any(one => Vector3.Distance(one.Transform.Position, spot) < MaxHarvestableRadius
            && one.Object.GetInChildren<NavigationObstacle>(withInactive: true)?.DistanceTo(spot) < HalfWidth);

    private bool IsBeforeSign(Vector3 spot)
    {
        var view = body.Stage.Loop.Module<MainCamera>().View;
        var elbow = Vector3.Transform(new Vector3(HalfWidth, 0, 0), view.Heading);
        return body.Stage.Loop.Module<GroundSigns>().Overlap(Rect.FromCorners(view.WorldToScreen(spot - elbow),
            view.WorldToScreen(spot + elbow + new Vector3(0, Height, 0))));
    }
}
