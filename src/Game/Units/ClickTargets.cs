using Game.Battle;
using Game.Buildings;
using Game.Goods;
using Game.Guide;
using Game.Harvest;
using Game.Workshops;
using Game.World;

namespace Game.Units;

/// <param name="Place">Where he shall go.</param>
/// <param name="Thing">What he looks at there.</param>
/// <param name="Chosen">What he takes to there, whatever else is beside him.</param>
internal readonly record struct ClickGoal(Vector3 Place, Vector3? Thing = null, SceneComponent? Chosen = null);

/// <summary>What a click means: of all that lies under the pointer what is nearest to the eye, or else the ground.</summary>
internal sealed class ClickTargets(GameLoop loop)
{
    /// <summary>Whoever clicks on a bush, a log or an anvil mostly sees the ground behind it.</summary>
    private const float LowThing = 0.5f;

    /// <summary>So far beside a trunk one still clicks on it, and the same as a share of the picture's height.</summary>
    private const float Slip = 0.2f, Finger = 0.012f;

    /// <summary>So far from what he has asked to see one still means it. Nothing else is as likely.</summary>
    private const float Asked = 0.1f;

    /// <summary>From the middle of what he takes to him, if he can't stand on it.</summary>
    private const float Arm = 0.9f;

    /// <summary>What is so low covers no ground.</summary>
    private const float Grass = 0.1f;

    /// <summary>Units from the middle of a building within which there is room before it.</summary>
    private const float DeepestHouse = 6, HouseStep = 0.5f;

    /// <summary>Over the ground, while looking for what lies under the pointer. There is nothing below the sea.</summary>
    private const float SightStep = 0.1f, Deepest = -3;

    /// <summary>Share of the way to what lies off the coast, while looking for the shore before it.</summary>
    private const float Approach = 0.05f;

    /// <summary>Units: round a bush or a well it is nearer.</summary>
    private const float Detour = 6;

    /// <summary>Units: nothing covers itself.</summary>
    private const float Hair = 0.01f;

    private static readonly int Walkable = CharactersHelper.GetPathMaskWalkable;

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();

    /// <summary>He clicks through whatever is cut open for the hero's sake.</summary>
    private bool _isInOpening;

    /// <param name="seen">What the player saw as he aimed there, the newest first.</param>
    public ClickGoal? Find(Vector2 screen, ReadOnlySpan<Glimpse> seen, List<TriggerZone> marks)
    {
        _isInOpening = loop.Module<CutOpenings>().Contain(screen, seen[0].View);
        List<ClickTarget> targets = [.. loop.Stage.FindAll<IClickable>().Select(ClickTarget.Of).OfType<ClickTarget>()];
        var (cover, aimed) = (Cover(), targets);
        foreach (var glimpse in seen)
        {
            if (glimpse.Arrow.Exists() && glimpse.ArrowPlace is { IsEmpty: false } arrow
                && arrow.Inset(-2 * Finger * glimpse.View.ScreenSize.Y).Contains(screen))
            {
                // It hangs before the world: whoever clicks on a heap behind it would be led away, and pay there.
                return (glimpse.IsPast ? null : FindAt(SmallOf(targets), cover, glimpse.View, screen) is { } taken ? GoalOf(taken)
                    : arrow.Contains(screen) ? null : FindLying(targets, cover, glimpse.View, screen))
                    ?? GoalOf(glimpse.Arrow, glimpse.View);
            }

            if (glimpse.Shown is { } place && glimpse.View.WorldToScreen(place) is { Z: > 0 } middle
                && Vector2.Distance(screen, new Vector2(middle.X, middle.Y)) < Asked * glimpse.View.ScreenSize.Y)
                return GoalAt(place, glimpse, marks);
        }

        ClickGoal? awaited = seen[^1] is { IsAwaited: true, Shown: { } shown } ? GoalAt(shown, seen[^1], marks) : null;
        if (seen[0].IsPast)
            return awaited;
        foreach (var glimpse in seen)
        {
            if (!glimpse.IsPast && FindExactly(aimed, cover, glimpse.View, screen) is { } target)
                return GoalOf(target);
            // Where people were a moment ago he may mean the ground, and no raider.
            aimed = targets.FindAll(static target => target.Thing is not CharacterView);
        }

        if (awaited is not null)
            return awaited;
        var view = seen[0].View;
        var sight = view.DirectionThrough(screen);
        var (ground, isOpen) = FindGround(view, sight);
        var (thing, nearest) = isOpen ? (null, float.MaxValue) : FindThing(screen, view);
        var goal = thing ?? ground ?? FindAfar(view, sight);
        foreach (var target in targets)
        {
            var distance = target.DistanceFrom(view, sight);
            if (distance < nearest)
                (goal, nearest) = (GoalOf(target), distance);
        }

        // Who clicks on the ground close beside a mark means the mark, unless he stands there and wants to go on.
        return isOpen && goal == ground && ground is not null
            && marks.Where(static mark => !mark.IsActive).MinBy(DistanceTo) is { } close && DistanceTo(close) < ClickedWay.Clear
            ? GoalOf(close) : goal;

        float DistanceTo(TriggerZone mark) => Vector3.Distance(mark.Transform.Position, ground!.Value.Place);
    }

    /// <summary>What lies hard by an arrow, and isn't only ground or a house.</summary>
    private ClickGoal? FindLying(List<ClickTarget> targets, List<MeshRenderer> cover, CameraView view, Vector2 screen)
    {
        var sight = view.DirectionThrough(screen);
        if (targets.MinBy(target => target.DistanceFrom(view, sight)) is { } target
            && target.DistanceFrom(view, sight) < float.MaxValue)
            return GoalOf(target);
        return FindSeen(cover, view, sight, view.Far).Part is { } part && part.Object.GetInParents<CollectedResource>() is not null
            ? GoalOf(part, view) : null;
    }

    /// <summary>
    /// Whoever sees a chest, a coin, somebody or a mark right under the pointer means that, and not what stands beside it.
    /// Of chests and coins he sees little behind a raider or from afar: a finger's breadth beside them is enough.
    /// </summary>
    private ClickTarget? FindExactly(List<ClickTarget> targets, List<MeshRenderer> cover, CameraView view, Vector2 screen)
    {
        var small = SmallOf(targets);
        return FindAt(small, cover, view, screen) ?? FindAt(targets, cover, view, screen) ?? FindPicture(targets, view, screen)
            ?? FindBeside(Vector2.UnitX) ?? FindBeside(-Vector2.UnitX) ?? FindBeside(Vector2.UnitY) ?? FindBeside(-Vector2.UnitY);

        ClickTarget? FindBeside(Vector2 aside) => FindAt(small, cover, view, screen + aside * Finger * view.ScreenSize.Y);
    }

    private static List<ClickTarget> SmallOf(List<ClickTarget> targets) => targets.FindAll(static target => target.IsSmall);

    private static ClickTarget? FindAt(List<ClickTarget> among, List<MeshRenderer> cover, CameraView view, Vector2 screen)
    {
        var sight = view.DirectionThrough(screen);
        var (seen, distance) = FindSeen(among.SelectMany(static target => target.Looks), view, sight, view.Far);
        return seen is null || FindSeen(cover, view, sight, distance - Hair).Part is not null ? null
            : among.Find(target => target.Looks.Contains(seen));
    }

    /// <summary>
    /// What stands on a mark rises above it, or aside. From afar it is small: hard by it one means it too, where nothing else is.
    /// </summary>
    private ClickTarget? FindPicture(List<ClickTarget> targets, CameraView view, Vector2 screen)
    {
        var isAlone = !targets.Exists(target => target.DistanceFrom(view, view.DirectionThrough(screen)) < float.MaxValue);
        var rim = isAlone ? Finger * view.ScreenSize.Y : 0;
        foreach (var sign in loop.Module<GroundSigns>().All)
        {
            if (sign.Place is { IsEmpty: false } place && place.Inset(-rim).Contains(screen)
                && ((SceneComponent)sign).Object.GetInParents<TriggerZone>() is { } mark
                && !IsCovered(mark.Transform.Position, view))
                return targets.Find(target => target.Thing == mark);
        }

        return null;
    }

    /// <summary>
    /// What is seen there; or a finger's breadth beside it, which is meant if nothing else is. So is the flag of a plot, and
    /// what one looks through.
    /// </summary>
    private (ClickGoal? Goal, float Distance) FindThing(Vector2 screen, CameraView view)
    {
        var (goal, distance) = FindThing(screen, view, Cover());
        return goal is null ? FindThing(screen, view, Cover(isGlass: true)) with { Distance = float.MaxValue } : (goal, distance);
    }

    private (ClickGoal? Goal, float Distance) FindThing(Vector2 screen, CameraView view, List<MeshRenderer> parts)
    {
        foreach (var aside in (ReadOnlySpan<float>)[0, -Finger, Finger])
        {
            var sight = view.DirectionThrough(screen + new Vector2(aside * view.ScreenSize.Y, 0));
            var (seen, nearest) = FindSeen(parts, view, sight, view.Far);
            var house = seen?.Object.GetInParents<BuildingView>();
            // A house is large enough: whoever clicks past it means what lies behind.
            if (seen is null || (aside != 0 && house is { Level: > 0 }) || GoalOf(seen, view) is not { } goal)
                continue;
            var isMeant = aside == 0 && house is not { Level: 0 };
            return (goal, isMeant ? nearest : float.MaxValue);
        }

        return (null, float.MaxValue);
    }

    private static (MeshRenderer? Part, float Distance) FindSeen(IEnumerable<MeshRenderer> parts, CameraView view,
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
        var aside = Vector3.Transform(new Vector3(Slip, 0, 0), view.Heading);
        return Cover().Exists(part => part.MarkHidden(
            stackalloc bool[3], [place - aside, place, place + aside], new SeenPlace(place, 1), view.Position) > 0);
    }

    private ClickGoal GoalAt(Vector3 shown, Glimpse glimpse, List<TriggerZone> marks) =>
        marks.Find(mark => IsAt(mark, shown)) is { } mark ? GoalOf(mark)
            : IsAt(glimpse.Arrow, shown) ? GoalOf(glimpse.Arrow!, glimpse.View) : new ClickGoal(shown);

    private static bool IsAt(SceneComponent? thing, Vector3 place) =>
        thing.Exists() && Vector3.DistanceSquared(thing.Transform.Position, place) < 1;

    /// <summary>Whoever clicks on the arrow wants to go where it leads.</summary>
    private ClickGoal GoalOf(TargetIndicatorBase arrow, CameraView view)
    {
        var goal = arrow.Goal.Exists() ? arrow.Goal : arrow;
        return goal.Object.GetInParents<TriggerZone>() is { } mark ? GoalOf(mark)
            : GoalOf(goal, view) ?? new ClickGoal(goal.Transform.Position);
    }

    /// <returns>Null if there is nothing to do with it.</returns>
    private ClickGoal? GoalOf(SceneComponent part, CameraView view)
    {
        if (part.Object.GetInParents<CollectedResource>() is { } resource)
            return new ClickGoal(Beside(resource, view), resource.Transform.Position, resource);
        if (part.Object.GetInParents<StockZone>() is { } heap
            && loop.Stage.FindAll<OcCollectionZone>().Find(pile => pile.StockZone == heap) is { CollectTriggerZone: { } place })
            return new ClickGoal(place.Transform.Position);
        if (part.Object.GetInParents<CollectableObject>() is { } tool)
            return new ClickGoal(NearSide(tool.Transform.Position), tool.Transform.Position, tool);
        if (part.Object.GetInParents<JourneyShip>() is not null)
            return loop.Stage.Find<StartBattleTriggerZone>() is { TriggerZone: var pier } ? GoalOf(pier) : null;
        if (part.Object.GetInParents<BuildingView>() is not { } building)
            return null;
        if (building.FindUsefulMark() is { } mark)
            return new ClickGoal(mark.Transform.Position);
        if (building.Level == 0)
            return null;
        var foot = building.Transform.Position;
        return new ClickGoal(building.IsEnemy ? foot : Before(building, view), foot, building);
    }

    private ClickGoal GoalOf(ClickTarget target) => target.Thing == target.Mark ? GoalOf(target.Mark)
        : target.Mark is { } place ? new ClickGoal(place.Transform.Position)
        : new ClickGoal(NearSide(target.Thing.Transform.Position), target.Thing.Transform.Position, target.Thing);

    /// <summary>He would walk past what stands in his way, and take it from behind.</summary>
    private Vector3 NearSide(Vector3 thing)
    {
        if (_ground.IsOnGround(thing, Walkable) || loop.Module<HeroOnStage>().Hero is not { } hero)
            return thing;
        var way = (hero.Transform.Position - thing) with { Y = 0 };
        var place = thing + way * (Arm / MathF.Max(way.Length(), Arm));
        return _ground.IsOnGround(place, Walkable) ? place : thing;
    }

    private static ClickGoal GoalOf(TriggerZone mark) => new(mark.Transform.Position, Chosen: mark);

    /// <summary>Behind a stall he would seem to stand on its counter, and behind a house he can't be seen.</summary>
    private Vector3 Before(SceneComponent house, CameraView view)
    {
        var foot = house.Transform.Position;
        var step = Vector3.Transform(new Vector3(0, 0, -HouseStep), view.Heading);
        for (var (place, gone) = (foot, 0f); gone < DeepestHouse; (place, gone) = (place + step, gone + HouseStep))
        {
            if (_ground.IsOnGround(place, Walkable))
                return place;
        }

        return foot;
    }

    private Vector3 Beside(CollectedResource thing, CameraView view) => loop.Module<HeroOnStage>().Hero is { } hero
        ? PlaceAtWork.Find(thing, hero.Transform.Position, view, _ground)
        : thing.Transform.Position;

    /// <returns>
    /// Open is where one sees the ground itself and can stand on it: whoever clicks there means it. Elsewhere he goes to
    /// what stands before it.
    /// </returns>
    private (ClickGoal? Goal, bool IsOpen) FindGround(CameraView view, Vector3 sight)
    {
        if (sight.Y >= 0)
            return default;
        var step = sight * (SightStep / new Vector2(sight.X, sight.Z).Length());
        Vector3? thing = null;
        for (var point = view.Position; point.Y > Deepest; point += step)
        {
            var height = point.Y - _ground.HeightAt(point);
            var isWalkable = height >= LowThing || _ground.IsOnGround(point, Walkable);
            if (!isWalkable)
                thing ??= point;
            if (height >= 0)
                continue;
            if (!_ground.TryNearest(thing ?? point, WalkableGround.FarthestEnd, Walkable, out _))
                return default;
            var isOpen = isWalkable && !IsCovered(point with { Y = point.Y - height + Grass }, view);
            return (isOpen || thing is null || (isWalkable && IsParted(thing.Value, point)) ? new ClickGoal(point)
                : new ClickGoal(thing.Value, point), isOpen);
        }

        return default;
    }

    /// <summary>Towards a crown against the sky, an islet or the open sea he goes as far as he can, and looks at it.</summary>
    private ClickGoal? FindAfar(CameraView view, Vector3 sight)
    {
        var (seen, distance) = FindSeen(Cover(), view, sight, view.Far);
        if (loop.Module<HeroOnStage>().Hero is not { } hero
            || (seen is null ? sight.Y >= 0 : seen.Transform.Position.Y > view.Position.Y))
            return null;
        var away = seen is null ? view.Position.Y / -sight.Y : distance;
        var (from, place) = (hero.Transform.Position, view.Position + sight * away);
        for (var share = 1f; share > 0; share -= Approach)
        {
            if (_ground.TryNearest(Vector3.Lerp(from, place, share), WalkableGround.FarthestEnd, Walkable, out var shore))
                return new ClickGoal(shore, place);
        }

        return null;
    }

    /// <summary>Over a parapet one looks at what lies beyond: before it he would still have far to go.</summary>
    private bool IsParted(Vector3 thing, Vector3 beyond)
    {
        var path = new NavigationPath();
        return loop.Module<HeroOnStage>().Hero is { } hero
            && _ground.FindPath(hero.Transform.Position, thing, Walkable, path) != PathStatus.None
            && _ground.PathLength(path.Corners[^1], beyond, Walkable) > Detour;
    }

    /// <summary>
    /// What one looks through covers nothing. People and hens move on. A sheep is shorn, and what lies in a heap is
    /// fetched.
    /// </summary>
    private List<MeshRenderer> Cover(bool isGlass = false) => loop.Stage.FindAll<MeshRenderer>().FindAll(part =>
        part is { Presence: > 0, Ground: GroundPart.None } && (part.IsThere || (part.IsCutOpen && !_isInOpening)) != isGlass && (!part.Roams
            || part.Object.GetInParents<CollectedResource>() is not null || part.Object.GetInParents<LootAnimation>() is not null));
}
