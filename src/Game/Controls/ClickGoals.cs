using Game.Battle;
using Game.Buildings;
using Game.Goods;
using Game.Harvest;
using Game.Units;
using Game.Workshops;
using Game.World;

namespace Game.Controls;

/// <param name="Place">Destination of the hero.</param>
/// <param name="LookAt">Position that the hero looks at when he has arrived.</param>
/// <param name="Chosen">Object that the hero uses there, even if others are closer.</param>
internal readonly record struct ClickGoal(Vector3 Place, Vector3? LookAt = null, SceneComponent? Chosen = null);

/// <summary>Finds out where the hero goes for what the player has clicked.</summary>
internal sealed class ClickGoals(GameLoop loop)
{
    /// <summary>Distance from which the hero picks up objects that he can't stand on.</summary>
    private const float PickupDistance = 0.9f;

    /// <summary>Maximum distance between a building and the free ground in front of it, and step length to find it.</summary>
    private const float MaxBuildingDepth = 6, BuildingStep = 0.5f;

    /// <summary>
    /// Height of the strip at the lower edge of the screen where clicks on the ground mean a direction, as a fraction of the
    /// screen height, and how far the hero goes beyond the clicked position. So little ground is visible in front of him that
    /// he would otherwise need many clicks to get anywhere.
    /// </summary>
    private const float EdgeHeight = 0.08f, MaxDistanceBeyondEdge = 8;

    /// <summary>Length from which a path around an obstacle is a detour. Paths around a bush or well are shorter.</summary>
    private const float MinDetour = 6;

    /// <summary>Step size for finding the shore in front of a distant target, as a fraction of the distance.</summary>
    private const float ShoreStep = 0.05f;

    private static readonly int Walkable = CharactersHelper.GetPathMaskWalkable;

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();

    /// <summary>Position of the hero. While there is none, the player's clicks have no effect.</summary>
    private Vector3 Hero => loop.Module<HeroLocator>().Hero!.Transform.Position;

    public ClickGoal? For(ClickTarget? target) =>
        target is null ? null : target.Zone is { } zone ? For(zone) : ForPickup(target.Target);

    /// <summary>Clicks on the guide arrow send the hero to its target.</summary>
    public ClickGoal ForArrow(TargetIndicatorBase arrow, CameraView view)
    {
        var goal = arrow.Goal.Exists() ? arrow.Goal : arrow;
        return goal.Object.GetInParents<TriggerZone>() is { } zone
            ? For(zone)
            : ForPart(goal, view) ?? new ClickGoal(goal.Transform.Position);
    }

    /// <summary>Sends the hero to what the camera shows instead of him.</summary>
    public ClickGoal? ForShown(ViewSnapshot view) => view.Shown is not { } place ? null
        : loop.Stage.FindAll<TriggerZone>().Find(zone => zone.ReactsToStoppingHero && IsAt(zone, place)) is { } zone ? For(zone)
        : view.Arrow.Exists() && IsAt(view.Arrow, place) ? ForArrow(view.Arrow, view.View) : new ClickGoal(place);

    /// <returns>Null if the hero can't do anything there.</returns>
    public ClickGoal? ForPart(SceneComponent part, CameraView view)
    {
        if (ForResource(part, view) is { } resource)
            return resource;
        if (part.Object.GetInParents<StockZone>() is { } heap
            && loop.Stage.FindAll<OcCollectionZone>().Find(pile => pile.StockZone == heap) is { CollectTriggerZone: { } zone })
        {
            return For(zone);
        }

        if (part.Object.GetInParents<CollectableObject>() is { } tool)
            return ForPickup(tool);
        if (part.Object.GetInParents<JourneyShip>() is not null)
            return loop.Stage.Find<StartBattleTriggerZone>() is { TriggerZone: var pier } ? For(pier) : null;

        return part.Object.GetInParents<BuildingView>() is { } building ? ForBuilding(building, view) : null;
    }

    public ClickGoal? ForResource(SceneComponent? part, CameraView view) =>
        part?.Object.GetInParents<CollectedResource>() is { } resource
            ? new ClickGoal(HarvestPosition.Find(resource, Hero, view, _ground), resource.Transform.Position, resource)
            : null;

    /// <summary>
    /// At the lower edge of the screen, the hero goes straight on from the clicked position. He doesn't stop at a trigger
    /// zone, which the player may not even see.
    /// </summary>
    public ClickGoal ForOpenGround(Vector3 clicked, ClickedView view)
    {
        if (view.Pointer.Y >= EdgeHeight * view.Camera.ScreenSize.Y)
            return new ClickGoal(clicked);

        var path = clicked - Hero;
        for (var distance = MaxDistanceBeyondEdge; distance > -path.Length(); distance--)
        {
            var place = clicked + Vector3.Normalize(path) * distance;
            if (!CharactersHelper.IsAtTriggerZone(place) && _ground.IsLineWalkable(clicked, place, Walkable))
                return new ClickGoal(place);
        }

        return new ClickGoal(clicked);
    }

    /// <summary>
    /// Sends the hero to the obstacle in front of the ground, unless he would have to take a long detour around it. An example
    /// is a parapet, over which the player clicks on the ground beyond.
    /// </summary>
    public ClickGoal ForCoveredGround(ClickedGround ground, ClickedView view)
    {
        if (ground.Obstacle is not { } obstacle)
            return ForOpenGround(ground.Place, view);

        var path = new NavigationPath();
        _ground.FindPath(Hero, obstacle, Walkable, path);
        var isSeparated = _ground.IsOnGround(ground.Place, Walkable) && path.Corners is [.., var end]
            && _ground.PathLength(end, ground.Place, Walkable) > MinDetour;
        return isSeparated ? new ClickGoal(ground.Place) : new ClickGoal(obstacle, ground.Place);
    }

    /// <summary>
    /// Handles clicks on something that can't be reached, such as a treetop, an islet or the open sea. The hero goes as far
    /// as he can in that direction, and looks there.
    /// </summary>
    public ClickGoal? ForUnreachable(ClickedView view)
    {
        var eye = view.Camera.Position;
        var direction = view.Direction;
        var (mesh, distance) = view.FindMesh();
        if (mesh is null ? direction.Y >= 0 : mesh.Transform.Position.Y > eye.Y)
            return null;

        var place = eye + direction * (mesh is null ? eye.Y / -direction.Y : distance);
        for (var fraction = 1f; fraction > 0; fraction -= ShoreStep)
        {
            if (_ground.TryNearest(Vector3.Lerp(Hero, place, fraction), WalkableGround.MaxEndDistance, Walkable, out var shore))
                return new ClickGoal(shore, place);
        }

        return null;
    }

    private static ClickGoal For(TriggerZone zone) => new(zone.Transform.Position, Chosen: zone);

    private static bool IsAt(SceneComponent component, Vector3 place) =>
        Vector3.DistanceSquared(component.Transform.Position, place) < 1;

    /// <summary>
    /// Sends the hero to the near side of an object that he can't stand on. Otherwise, he would walk around it and pick it up
    /// from behind.
    /// </summary>
    private ClickGoal ForPickup(SceneComponent target)
    {
        var place = target.Transform.Position;
        var offset = (Hero - place) with { Y = 0 };
        var nearSide = place + offset * (PickupDistance / MathF.Max(offset.Length(), PickupDistance));
        var isNearSide = !_ground.IsOnGround(place, Walkable) && _ground.IsOnGround(nearSide, Walkable);
        return new ClickGoal(isNearSide ? nearSide : place, place, target);
    }

    /// <summary>
    /// Sends the hero to the useful zone of a building, or else in front of it, as seen from the camera. Behind it he would be
    /// hidden, or seem to stand on the counter of a stall.
    /// </summary>
    private ClickGoal ForBuilding(BuildingView building, CameraView view)
    {
        if (building.FindUsefulZone() is { } zone)
            return For(zone);

        var foot = building.Transform.Position;
        var place = foot;
        var step = Vector3.Transform(new Vector3(0, 0, -BuildingStep), view.Heading);
        for (var distance = 0f; distance < MaxBuildingDepth && !building.IsEnemy; distance += BuildingStep, place += step)
        {
            if (_ground.IsOnGround(place, Walkable))
                return new ClickGoal(place, foot, building);
        }

        return new ClickGoal(foot, foot, building);
    }
}
