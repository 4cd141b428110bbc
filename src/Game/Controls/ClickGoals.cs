using Game.Battle;
using Game.Buildings;
using Game.Goods;
using Game.Harvest;
using Game.Units;
using Game.Workshops;
using Game.World;

namespace Game.Controls;

/// <param name="Position">Destination of the hero.</param>
/// <param name="LookAt">Position that the hero looks at when he has arrived.</param>
/// <param name="Chosen">Object that the hero uses there, even if others are closer.</param>
internal readonly record struct ClickGoal(Vector3 Position, Vector3? LookAt = null, SceneComponent? Chosen = null);

/// <summary>Finds out where the hero goes for what the player has clicked.</summary>
internal sealed class ClickGoals(GameLoop loop)
{
    /// <summary>Distance from which the hero picks up objects that he can't stand on, in world units.</summary>
    private const float PickupDistance = 0.9f;

    /// <summary>Maximum distance between a building and the free ground in front of it, in world units.</summary>
    private const float MaxBuildingDepth = 6;

    /// <summary>Step length for finding the free ground in front of a building, in world units.</summary>
    private const float BuildingStep = 0.5f;

    /// <summary>
    /// Height of the strip at the lower edge of the screen where clicks on the ground mean a direction, as a fraction of the
    /// screen height. So little ground is visible there that the hero would otherwise need many clicks to get anywhere.
    /// </summary>
    private const float EdgeHeight = 0.08f;

    /// <summary>Maximum distance that the hero goes beyond a position clicked in this strip, in world units.</summary>
    private const float MaxDistanceBeyondEdge = 8;

    /// <summary>
    /// Length from which a path around an obstacle is a detour, in world units. Paths around a bush or well are shorter.
    /// </summary>
    private const float MinDetour = 6;

    /// <summary>Step size for finding the shore in front of a distant target, as a fraction of the distance.</summary>
    private const float ShoreStep = 0.05f;

    private static readonly int Walkable = CharactersHelper.GetPathMaskWalkable;

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();

    /// <summary>Position of the hero. Only used while there is one, since clicks have no effect otherwise.</summary>
    private Vector3 HeroPosition => loop.Module<HeroLocator>().Hero!.Transform.Position;

    public ClickGoal? For(ClickTarget? target)
    {
        if (target is null)
            return null;

        return target.Zone is { } zone ? For(zone) : ForPickup(target.Target);
    }

    /// <summary>Clicks on the guide arrow send the hero to its target.</summary>
    public ClickGoal ForArrow(TargetIndicatorBase arrow, CameraView view)
    {
        var goal = arrow.Goal.Exists() ? arrow.Goal : arrow;
        if (goal.Object.GetInParents<TriggerZone>() is { } zone)
            return For(zone);

        return ForPart(goal, view) ?? new ClickGoal(goal.Transform.Position);
    }

    /// <summary>Sends the hero to what the camera shows instead of him.</summary>
    public ClickGoal? ForShownPlace(ViewSnapshot view)
    {
        if (view.ShownPlace is not { } position)
            return null;

        var shownZone = loop.Stage.FindAll<TriggerZone>()
            .Find(zone => zone.ReactsToStoppingHero && IsAt(zone, position));
        if (shownZone is not null)
            return For(shownZone);
        if (view.Arrow.Exists() && IsAt(view.Arrow, position))
            return ForArrow(view.Arrow, view.View);

        return new ClickGoal(position);
    }

    /// <returns>Null if the hero can't do anything there.</returns>
    public ClickGoal? ForPart(SceneComponent part, CameraView view)
    {
        if (ForResource(part, view) is { } resource)
            return resource;
        if (part.Object.GetInParents<StockZone>() is { } stockZone
            && FindCollectionZone(stockZone) is { CollectTriggerZone: { } zone })
        {
            return For(zone);
        }

        if (part.Object.GetInParents<CollectableObject>() is { } collectable)
            return ForPickup(collectable);
        if (part.Object.GetInParents<JourneyShip>() is not null)
            return loop.Stage.Find<StartBattleTriggerZone>() is { TriggerZone: var pier } ? For(pier) : null;

        return part.Object.GetInParents<BuildingView>() is { } building ? ForBuilding(building, view) : null;
    }

    public ClickGoal? ForResource(SceneComponent? part, CameraView view)
    {
        if (part?.Object.GetInParents<CollectedResource>() is not { } resource)
            return null;

        var harvestPosition = HarvestPosition.Find(resource, HeroPosition, view, _ground);
        return new ClickGoal(harvestPosition, resource.Transform.Position, resource);
    }

    /// <summary>
    /// At the lower edge of the screen, the hero goes straight on from the clicked position. He doesn't stop at a trigger
    /// zone, which the player may not even see.
    /// </summary>
    public ClickGoal ForOpenGround(Vector3 clickedPosition, ClickedView view)
    {
        if (view.Pointer.Y >= EdgeHeight * view.Camera.ScreenSize.Y)
            return new ClickGoal(clickedPosition);

        // Tries the farthest position first, then the next ones on the way back to the hero.
        var path = clickedPosition - HeroPosition;
        for (var distance = MaxDistanceBeyondEdge; distance > -path.Length(); distance--)
        {
            var position = clickedPosition + Vector3.Normalize(path) * distance;
            if (!CharactersHelper.IsAtTriggerZone(position) && _ground.IsLineWalkable(clickedPosition, position, Walkable))
                return new ClickGoal(position);
        }

        return new ClickGoal(clickedPosition);
    }

    /// <summary>
    /// Sends the hero to the obstacle in front of the ground, unless he would have to take a long detour around it. An example
    /// is a parapet, over which the player clicks on the ground beyond.
    /// </summary>
    public ClickGoal ForCoveredGround(ClickedGround ground, ClickedView view)
    {
        if (ground.Obstacle is not { } obstacle)
            return ForOpenGround(ground.Position, view);

        var path = new NavigationPath();
        _ground.FindPath(HeroPosition, obstacle, Walkable, path);
        var isSeparated = _ground.IsOnGround(ground.Position, Walkable) && path.Corners is [.., var end]
            && _ground.PathLength(end, ground.Position, Walkable) > MinDetour;
        return isSeparated ? new ClickGoal(ground.Position) : new ClickGoal(obstacle, ground.Position);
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
        var isAboveHorizon = mesh is null ? direction.Y >= 0 : mesh.Transform.Position.Y > eye.Y;
        if (isAboveHorizon)
            return null;

        // Without an object under the pointer, the player has clicked the sea, at height 0.
        var clickedDistance = mesh is null ? eye.Y / -direction.Y : distance;
        var clickedPosition = eye + direction * clickedDistance;
        for (var fraction = 1f; fraction > 0; fraction -= ShoreStep)
        {
            var position = Vector3.Lerp(HeroPosition, clickedPosition, fraction);
            if (_ground.TryFindNearest(position, WalkableGround.MaxEndDistance, Walkable, out var shore))
                return new ClickGoal(shore, clickedPosition);
        }

        return null;
    }

    private static ClickGoal For(TriggerZone zone) => new(zone.Transform.Position, Chosen: zone);

    private static bool IsAt(SceneComponent component, Vector3 position) =>
        Vector3.DistanceSquared(component.Transform.Position, position) < 1;

    /// <summary>Returns the zone in which the hero collects goods from the stock.</summary>
    private OcCollectionZone? FindCollectionZone(StockZone stockZone) =>
        loop.Stage.FindAll<OcCollectionZone>().Find(collectionZone => collectionZone.StockZone == stockZone);

    /// <summary>
    /// Sends the hero to the near side of an object that he can't stand on. Otherwise, he would walk around it and pick it up
    /// from behind.
    /// </summary>
    private ClickGoal ForPickup(SceneComponent target)
    {
        var position = target.Transform.Position;
        var offset = (HeroPosition - position) with { Y = 0 };
        var nearSide = position + offset * (PickupDistance / MathF.Max(offset.Length(), PickupDistance));
        var isNearSide = !_ground.IsOnGround(position, Walkable) && _ground.IsOnGround(nearSide, Walkable);
        return new ClickGoal(isNearSide ? nearSide : position, position, target);
    }

    /// <summary>
    /// Sends the hero to the useful zone of a building, or else in front of it, as seen from the camera. Behind it he would be
    /// hidden, or seem to stand on the counter of a stall. From a corner, he couldn't reach an enemy building.
    /// </summary>
    private ClickGoal ForBuilding(BuildingView building, CameraView view)
    {
        if (building.FindUsefulZone() is { } zone)
            return For(zone);

        var center = building.Transform.Position;
        var position = center;
        var step = Vector3.Transform(new Vector3(0, 0, -BuildingStep), view.Heading);
        for (var distance = 0f; distance < MaxBuildingDepth; distance += BuildingStep)
        {
            if (_ground.IsOnGround(position, Walkable))
                return new ClickGoal(position, center, building);

            position += step;
        }

        return new ClickGoal(center, center, building);
    }
}
