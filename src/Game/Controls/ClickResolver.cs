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

/// <summary>
/// Finds out what a click means: the object under the pointer that is closest to the camera, or else the ground.
/// </summary>
internal sealed class ClickResolver(GameLoop loop)
{
    /// <summary>
    /// Height of objects on non-walkable ground. A view ray that passes over such ground below this height hits the object
    /// there. Otherwise, clicks on low objects, such as bushes, would mostly hit the ground behind them.
    /// </summary>
    private const float ObstacleHeight = 0.5f;

    /// <summary>Tolerance for clicks beside an object: in world units, and as a fraction of the screen height.</summary>
    private const float Margin = 0.2f, ScreenMargin = 0.012f;

    /// <summary>
    /// Tolerance for clicks beside something that the player has asked to see, as a fraction of the screen height. It is
    /// large, since nothing else is as likely to be meant.
    /// </summary>
    private const float ShownMargin = 0.1f;

    /// <summary>
    /// Height of the strip at the lower edge of the screen where clicks on the ground mean a direction, as a fraction of the
    /// screen height, and how far the hero goes beyond the clicked position, in world units. So little ground is visible in
    /// front of him that he would otherwise need many clicks to get anywhere.
    /// </summary>
    private const float EdgeHeight = 0.08f, MaxDistanceBeyondEdge = 8;

    /// <summary>Distance from which the hero picks up objects that he can't stand on.</summary>
    private const float PickupDistance = 0.9f;

    /// <summary>Objects up to this height don't cover the ground.</summary>
    private const float MinCoverHeight = 0.1f;

    /// <summary>
    /// Maximum distance between the center of a building and the free ground in front of it, and the step length for finding
    /// it.
    /// </summary>
    private const float MaxBuildingDepth = 6, BuildingStep = 0.5f;

    /// <summary>
    /// Step length on the ground plane along the view ray, and the height at which the ray ends. There is nothing below the
    /// sea.
    /// </summary>
    private const float RayStep = 0.1f, MinRayHeight = -3;

    /// <summary>Step size for finding the shore in front of a distant target, as a fraction of the distance.</summary>
    private const float ShoreStep = 0.05f;

    /// <summary>
    /// Length of a path around an obstacle from which it separates two positions. Paths around a bush or well are shorter.
    /// </summary>
    private const float MinDetour = 6;

    /// <summary>Tolerance in world units. Without it, objects would cover themselves.</summary>
    private const float Epsilon = 0.01f;

    private static readonly int Walkable = CharactersHelper.GetPathMaskWalkable;

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();

    /// <summary>
    /// Whether the click is inside an opening that makes the hero visible. Objects that are cut open there are ignored.
    /// </summary>
    private bool _isInOpening;

    /// <param name="seen">What was visible while the player aimed, the latest view first.</param>
    public ClickGoal? Find(Vector2 screen, ReadOnlySpan<ViewSnapshot> seen, List<TriggerZone> zones)
    {
        _isInOpening = loop.Module<Cutaways>().Contain(screen, seen[0].View);
        List<ClickTarget> targets = [.. loop.Stage.FindAll<IClickable>().Select(ClickTarget.Of).OfType<ClickTarget>()];
        var (cover, aimed) = (FindCover(), targets);
        // The arrow moves. A click right on it in an earlier view takes priority over one next to it in a later view.
        foreach (var glimpse in seen)
        {
            if (FindArrow(glimpse, margin: 0) is { } arrow)
                return FindSmall(glimpse) ?? arrow;
        }

        foreach (var glimpse in seen)
        {
            if (FindArrow(glimpse, 2 * ScreenMargin) is { } arrow)
            {
                return glimpse.IsPast ? arrow
                    : FindSmall(glimpse) ?? FindNextToArrow(targets, cover, glimpse.View, screen) ?? arrow;
            }

            if (glimpse.Shown is { } place && glimpse.View.WorldToScreen(place) is { Z: > 0 } middle
                && Vector2.Distance(screen, new Vector2(middle.X, middle.Y)) < ShownMargin * glimpse.View.ScreenSize.Y)
                return GoalAt(place, glimpse, zones);
        }

        ClickGoal? awaited = seen[^1] is { IsAwaited: true, Shown: { } shown } ? GoalAt(shown, seen[^1], zones) : null;
        if (seen[0].IsPast)
            return awaited;
        foreach (var glimpse in seen)
        {
            if (!glimpse.IsPast && FindExactly(aimed, cover, glimpse.View, screen) is { } target)
                return GoalOf(target);
            // Earlier views don't count for units. The player may mean the ground where an enemy was a moment ago.
            aimed = targets.FindAll(static target => target.Target is not CharacterView);
        }

        if (awaited is not null)
            return awaited;
        var view = seen[0].View;
        var sight = view.DirectionThrough(screen);
        var (ground, isOpen) = FindGround(view, sight);
        var (found, nearest) = isOpen ? (null, float.MaxValue) : FindVisible(screen, view);
        var goal = found ?? ground ?? FindUnreachable(view, sight);
        foreach (var target in targets)
        {
            var distance = target.DistanceFrom(view, sight);
            if (distance < nearest)
                (goal, nearest) = (GoalOf(target), distance);
        }

        if (!isOpen || goal != ground || ground is not { Place: var clicked })
            return goal;
        // Clicks on the ground right next to the price of the mission mean the price, unless the hero already stands there.
        return zones.Find(static zone => !zone.IsActive && zone.IsNeededForMission?.Invoke() == true) is { } price
                && Vector3.Distance(price.Transform.Position, clicked) < CharactersHelper.ZoneClearance ? GoalOf(price)
            : screen.Y < EdgeHeight * view.ScreenSize.Y ? new ClickGoal(FindPlaceBeyond(clicked)) : goal;

        ClickGoal? FindArrow(ViewSnapshot view, float margin) =>
            view.Arrow.Exists() && view.ArrowPlace is { IsEmpty: false } place
            && place.Inset(-margin * view.View.ScreenSize.Y).Contains(screen) ? GoalOf(view.Arrow, view.View) : null;

        // The arrow covers small objects behind it. They take priority, or a click on a coin would send the hero to the
        // arrow's target, where he might pay for something.
        ClickGoal? FindSmall(ViewSnapshot view) =>
            !view.IsPast && FindAt(SmallOf(targets), cover, view.View, screen) is { } taken ? GoalOf(taken) : null;
    }

    /// <summary>
    /// Returns the position to which the hero gets if he goes straight on after the clicked one. He doesn't stop at a trigger
    /// zone, which the player may not even see.
    /// </summary>
    private Vector3 FindPlaceBeyond(Vector3 clicked)
    {
        if (loop.Module<HeroLocator>().Hero is not { } hero)
            return clicked;
        var path = clicked - hero.Transform.Position;
        for (var distance = MaxDistanceBeyondEdge; distance > -path.Length(); distance--)
        {
            var place = clicked + Vector3.Normalize(path) * distance;
            if (!CharactersHelper.IsAtTriggerZone(place) && _ground.IsLineWalkable(clicked, place, Walkable))
                return place;
        }

        return clicked;
    }

    /// <summary>Returns the object next to the guide arrow, but not the ground or a building.</summary>
    private ClickGoal? FindNextToArrow(List<ClickTarget> targets, List<MeshRenderer> cover, CameraView view, Vector2 screen)
    {
        var sight = view.DirectionThrough(screen);
        if (targets.MinBy(target => target.DistanceFrom(view, sight)) is { } target
            && target.DistanceFrom(view, sight) < float.MaxValue)
            return GoalOf(target);
        return FindHit(cover, view, sight, view.Far).Part is { } part && part.Object.GetInParents<CollectedResource>() is not null
            ? GoalOf(part, view) : null;
    }

    /// <summary>
    /// Returns the object right under the pointer, which takes priority over anything next to it. Small objects, such as
    /// chests and coins, may be distant or partly covered, so a click close to them is enough. Neighbours come last, since
    /// they often walk in front of something else.
    /// </summary>
    private ClickTarget? FindExactly(List<ClickTarget> targets, List<MeshRenderer> cover, CameraView view, Vector2 screen)
    {
        var small = SmallOf(targets);
        return FindPileOfSign(screen)
            ?? FindAt(small, cover, view, screen)
            ?? FindAt(targets.FindAll(static target => target.Target is not CharacterView { IsBot: true }), cover, view, screen)
            ?? FindAt(targets, cover, view, screen) ?? FindSign(targets, view, screen)
            ?? FindBeside(Vector2.UnitX) ?? FindBeside(-Vector2.UnitX) ?? FindBeside(Vector2.UnitY) ?? FindBeside(-Vector2.UnitY);

        ClickTarget? FindBeside(Vector2 direction) =>
            FindAt(small, cover, view, screen + direction * ScreenMargin * view.ScreenSize.Y);
    }

    private static List<ClickTarget> SmallOf(List<ClickTarget> targets) => targets.FindAll(static target => target.IsSmall);

    private static ClickTarget? FindAt(List<ClickTarget> among, List<MeshRenderer> cover, CameraView view, Vector2 screen)
    {
        var sight = view.DirectionThrough(screen);
        var (seen, distance) = FindHit(among.SelectMany(static target => target.Meshes), view, sight, view.Far);
        return seen is null || FindHit(cover, view, sight, distance - Epsilon).Part is not null ? null
            : among.Find(target => target.Meshes.Contains(seen));
    }

    /// <summary>
    /// Returns the pile whose sign in the air is under the pointer. The sign is drawn on top of everything behind it.
    /// </summary>
    private ClickTarget? FindPileOfSign(Vector2 screen)
    {
        foreach (var sign in loop.Module<HangingSigns>().All)
        {
            if (sign.Bounds is { IsEmpty: false } place && place.Contains(screen) && loop.Stage.FindAll<OcCollectionZone>()
                    .Find(pile => pile.UiBuildingFullWarningView?.Object.Parent == ((SceneComponent)sign).Object) is { } pile)
                return ClickTarget.Of(pile);
        }

        return null;
    }

    /// <summary>
    /// Returns the trigger zone whose sign is under the pointer. The sign can be above or beside the zone. It is small from
    /// a distance, so a click close to it is enough if nothing else is there.
    /// </summary>
    private ClickTarget? FindSign(List<ClickTarget> targets, CameraView view, Vector2 screen)
    {
        var isAlone = !targets.Exists(target => target.DistanceFrom(view, view.DirectionThrough(screen)) < float.MaxValue);
        var margin = isAlone ? ScreenMargin * view.ScreenSize.Y : 0;
        foreach (var sign in loop.Module<GroundSigns>().All)
        {
            if (sign.Bounds is { IsEmpty: false } place && place.Inset(-margin).Contains(screen)
                && ((SceneComponent)sign).Object.GetInParents<TriggerZone>() is { } zone
                && !IsCovered(zone.Transform.Position, view))
                return targets.Find(target => target.Target == zone);
        }

        return null;
    }

    /// <summary>
    /// Returns what is visible under the pointer. Objects right next to it, flags on building plots, and transparent objects
    /// only count if there is nothing else.
    /// </summary>
    private (ClickGoal? Goal, float Distance) FindVisible(Vector2 screen, CameraView view)
    {
        var (goal, distance) = FindVisible(screen, view, FindCover());
        return goal is null ? FindVisible(screen, view, FindCover(isFaded: true)) with { Distance = float.MaxValue } : (goal, distance);
    }

    private (ClickGoal? Goal, float Distance) FindVisible(Vector2 screen, CameraView view, List<MeshRenderer> parts)
    {
        foreach (var offset in (ReadOnlySpan<float>)[0, -ScreenMargin, ScreenMargin])
        {
            var sight = view.DirectionThrough(screen + new Vector2(offset * view.ScreenSize.Y, 0));
            var (seen, nearest) = FindHit(parts, view, sight, view.Far);
            var building = seen?.Object.GetInParents<BuildingView>();
            // Buildings are large enough to be clicked exactly. A click beside one means what is behind it.
            if (seen is null || (offset != 0 && building is { Level: > 0 }) || GoalOf(seen, view) is not { } goal)
                continue;
            var isMeant = offset == 0 && building is not { Level: 0 };
            return (goal, isMeant ? nearest : float.MaxValue);
        }

        return (null, float.MaxValue);
    }

    private static (MeshRenderer? Part, float Distance) FindHit(IEnumerable<MeshRenderer> parts, CameraView view,
        Vector3 sight, float nearest)
    {
        MeshRenderer? seen = null;
        foreach (var part in parts)
        {
            var distance = part.DistanceFrom(view.Position, sight, nearest);
            if (distance < nearest)
                (seen, nearest) = (part, distance);
        }

        return (seen, nearest);
    }

    private bool IsCovered(Vector3 place, CameraView view)
    {
        var offset = Vector3.Transform(new Vector3(Margin, 0, 0), view.Heading);
        return FindCover().Exists(part => part.MarkHidden(
            stackalloc bool[3], [place - offset, place, place + offset], new SeenPlace(place, 1), view.Position) > 0);
    }

    private ClickGoal GoalAt(Vector3 shown, ViewSnapshot glimpse, List<TriggerZone> zones) =>
        zones.Find(zone => IsAt(zone, shown)) is { } zone ? GoalOf(zone)
            : IsAt(glimpse.Arrow, shown) ? GoalOf(glimpse.Arrow!, glimpse.View) : new ClickGoal(shown);

    private static bool IsAt(SceneComponent? component, Vector3 place) =>
        component.Exists() && Vector3.DistanceSquared(component.Transform.Position, place) < 1;

    /// <summary>Clicks on the guide arrow send the hero to its target.</summary>
    private ClickGoal GoalOf(TargetIndicatorBase arrow, CameraView view)
    {
        var goal = arrow.Goal.Exists() ? arrow.Goal : arrow;
        return goal.Object.GetInParents<TriggerZone>() is { } zone ? GoalOf(zone)
            : GoalOf(goal, view) ?? new ClickGoal(goal.Transform.Position);
    }

    /// <returns>Null if the hero can't do anything there.</returns>
    private ClickGoal? GoalOf(SceneComponent part, CameraView view)
    {
        if (part.Object.GetInParents<CollectedResource>() is { } resource)
            return new ClickGoal(FindWorkPlace(resource, view), resource.Transform.Position, resource);
        if (part.Object.GetInParents<StockZone>() is { } heap
            && loop.Stage.FindAll<OcCollectionZone>().Find(pile => pile.StockZone == heap) is { CollectTriggerZone: { } place })
            return GoalOf(place);
        if (part.Object.GetInParents<CollectableObject>() is { } tool)
            return new ClickGoal(FindNearSide(tool.Transform.Position), tool.Transform.Position, tool);
        if (part.Object.GetInParents<JourneyShip>() is not null)
            return loop.Stage.Find<StartBattleTriggerZone>() is { TriggerZone: var pier } ? GoalOf(pier) : null;
        if (part.Object.GetInParents<BuildingView>() is not { } building)
            return null;
        if (building.FindUsefulZone() is { } zone)
            return GoalOf(zone);
        var foot = building.Transform.Position;
        return new ClickGoal(building.IsEnemy ? foot : FindPlaceInFront(building, view), foot, building);
    }

    private ClickGoal GoalOf(ClickTarget target) => target.Zone is { } zone ? GoalOf(zone)
        : new ClickGoal(FindNearSide(target.Target.Transform.Position), target.Target.Transform.Position, target.Target);

    /// <summary>
    /// Returns the near side of an object that the hero can't stand on. Otherwise, he would walk around it and pick it up
    /// from behind.
    /// </summary>
    private Vector3 FindNearSide(Vector3 target)
    {
        if (_ground.IsOnGround(target, Walkable) || loop.Module<HeroLocator>().Hero is not { } hero)
            return target;
        var offset = (hero.Transform.Position - target) with { Y = 0 };
        var place = target + offset * (PickupDistance / MathF.Max(offset.Length(), PickupDistance));
        return _ground.IsOnGround(place, Walkable) ? place : target;
    }

    private static ClickGoal GoalOf(TriggerZone zone) => new(zone.Transform.Position, Chosen: zone);

    /// <summary>
    /// Returns a position in front of a building, as seen from the camera. Behind it the hero would be hidden, or seem to
    /// stand on the counter of a stall.
    /// </summary>
    private Vector3 FindPlaceInFront(SceneComponent building, CameraView view)
    {
        var foot = building.Transform.Position;
        var step = Vector3.Transform(new Vector3(0, 0, -BuildingStep), view.Heading);
        for (var (place, gone) = (foot, 0f); gone < MaxBuildingDepth; (place, gone) = (place + step, gone + BuildingStep))
        {
            if (_ground.IsOnGround(place, Walkable))
                return place;
        }

        return foot;
    }

    private Vector3 FindWorkPlace(CollectedResource resource, CameraView view) => loop.Module<HeroLocator>().Hero is { } hero
        ? HarvestPosition.Find(resource, hero.Transform.Position, view, _ground)
        : resource.Transform.Position;

    /// <returns>
    /// The destination, and whether the ground there is visible and walkable. If so, the click means the ground itself.
    /// Otherwise, it means the object in front of it.
    /// </returns>
    private (ClickGoal? Goal, bool IsOpen) FindGround(CameraView view, Vector3 sight)
    {
        if (sight.Y >= 0)
            return default;
        var step = sight * (RayStep / new Vector2(sight.X, sight.Z).Length());
        Vector3? target = null;
        for (var point = view.Position; point.Y > MinRayHeight; point += step)
        {
            var height = point.Y - _ground.HeightAt(point);
            var isWalkable = height >= ObstacleHeight || _ground.IsOnGround(point, Walkable);
            if (!isWalkable)
                target ??= point;
            if (height >= 0)
                continue;
            if (!_ground.TryNearest(target ?? point, WalkableGround.MaxEndDistance, Walkable, out _))
                return default;
            var isOpen = isWalkable && !IsCovered(point with { Y = point.Y - height + MinCoverHeight }, view);
            return (isOpen || target is null || (isWalkable && IsSeparated(target.Value, point)) ? new ClickGoal(point)
                : new ClickGoal(target.Value, point), isOpen);
        }

        return default;
    }

    /// <summary>
    /// Handles clicks on something that can't be reached, such as a treetop, an islet or the open sea. The hero goes as far
    /// as he can in that direction, and looks there.
    /// </summary>
    private ClickGoal? FindUnreachable(CameraView view, Vector3 sight)
    {
        var (seen, distance) = FindHit(FindCover(), view, sight, view.Far);
        if (loop.Module<HeroLocator>().Hero is not { } hero
            || (seen is null ? sight.Y >= 0 : seen.Transform.Position.Y > view.Position.Y))
            return null;
        var away = seen is null ? view.Position.Y / -sight.Y : distance;
        var (from, place) = (hero.Transform.Position, view.Position + sight * away);
        for (var fraction = 1f; fraction > 0; fraction -= ShoreStep)
        {
            if (_ground.TryNearest(Vector3.Lerp(from, place, fraction), WalkableGround.MaxEndDistance, Walkable, out var shore))
                return new ClickGoal(shore, place);
        }

        return null;
    }

    /// <summary>
    /// Whether an obstacle separates the hero from the ground behind it, so that he would have to take a long detour. An
    /// example is a parapet, over which the player clicks on the ground beyond.
    /// </summary>
    private bool IsSeparated(Vector3 target, Vector3 beyond)
    {
        var path = new NavigationPath();
        return loop.Module<HeroLocator>().Hero is { } hero
            && _ground.FindPath(hero.Transform.Position, target, Walkable, path) != PathStatus.None
            && _ground.PathLength(path.Corners[^1], beyond, Walkable) > MinDetour;
    }

    /// <summary>
    /// Returns the meshes that cover what is behind them. Transparent objects don't, and neither do people and animals that
    /// move around. Resources, such as sheep, and items in piles do, as they can be clicked.
    /// </summary>
    private List<MeshRenderer> FindCover(bool isFaded = false) => loop.Stage.FindAll<MeshRenderer>().FindAll(part =>
        part is { Visibility: > 0, Ground: GroundPart.None } && (part.IsThere || (part.IsCutOpen && !_isInOpening)) != isFaded && (!part.IsDynamic
            || part.Object.GetInParents<CollectedResource>() is not null || part.Object.GetInParents<LootAnimation>() is not null));
}
