using Game.Buildings;
using Game.Units;
using Game.Workshops;
using Game.World;

namespace Game.Controls;

/// <param name="Position">Position where the view ray hits the ground.</param>
/// <param name="Obstacle">Position before it where the ray passes closely over non-walkable ground.</param>
/// <param name="IsOpen">Whether the ground is visible and walkable there.</param>
internal readonly record struct ClickedGround(Vector3 Position, Vector3? Obstacle, bool IsOpen);

/// <summary>What the player saw, and where he clicked in it. Finds what is under the pointer.</summary>
/// <param name="Targets">Objects that can be clicked. There are none in past views, and no cover either.</param>
/// <param name="Cover">Meshes that cover what is behind them.</param>
internal sealed record ClickedView(
    GameLoop Loop,
    ViewSnapshot Snapshot,
    Vector2 Pointer,
    List<ClickTarget> Targets,
    List<MeshRenderer> Cover)
{
    /// <summary>
    /// Assumed height of objects on non-walkable ground, in world units. A view ray that passes lower over it hits the object
    /// there. Otherwise, clicks on low objects, such as bushes, would mostly hit the ground behind them.
    /// </summary>
    private const float ObstacleHeight = 0.5f;

    /// <summary>
    /// Maximum height of low objects, such as parapets, in world units. Players who click on them often mean the ground right
    /// behind. On anything higher, they mean the object itself.
    /// </summary>
    private const float MaxParapetHeight = 1.5f;

    /// <summary>Step length along the view ray, seen from above, in world units.</summary>
    private const float RayStep = 0.1f;

    /// <summary>Height below the sea at which the view ray ends, in world units.</summary>
    private const float MinRayHeight = -3;

    /// <summary>Objects up to this height don't cover the ground, in world units.</summary>
    private const float MinCoverHeight = 0.1f;

    /// <summary>Objects cover a position if they hide any of the ground within this radius, in world units.</summary>
    private const float PlaceRadius = 0.2f;

    /// <summary>Tolerance in world units. Without it, objects would cover themselves.</summary>
    private const float Epsilon = 0.01f;

    public CameraView Camera => Snapshot.View;

    /// <summary>Direction from the camera through the pointer.</summary>
    public Vector3 Direction => Camera.DirectionThrough(Pointer);

    public static ClickedView[] All(GameLoop loop, Vector2 pointer, ViewSnapshot[] snapshots)
    {
        List<ClickTarget> targets = [.. loop.Stage.FindAll<IClickable>().Select(ClickTarget.Of).OfType<ClickTarget>()];
        var cover = FindCover(loop, pointer, snapshots[0].View, isTransparent: false);
        return Array.ConvertAll(snapshots, snapshot => snapshot.IsPast
            ? new ClickedView(loop, snapshot, pointer, Targets: [], Cover: [])
            : new ClickedView(loop, snapshot, pointer, targets, cover));
    }

    /// <summary>Returns the same view with the pointer moved by these fractions of the screen height.</summary>
    public ClickedView Beside(float right, float up) =>
        this with { Pointer = Pointer + new Vector2(right, up) * Camera.ScreenSize.Y };

    public ClickedView WithoutUnits() =>
        this with { Targets = Targets.FindAll(static target => target.Target is not CharacterView) };

    /// <summary>Returns the same view, but only with those objects that normally cover nothing.</summary>
    public ClickedView WithTransparentObjects() =>
        this with { Cover = FindCover(Loop, Pointer, Camera, isTransparent: true) };

    /// <param name="margin">Tolerance as a fraction of the screen height.</param>
    public TargetIndicatorBase? FindArrow(float margin) =>
        Snapshot.Arrow.Exists() && IsAt(Snapshot.ArrowArea, margin) ? Snapshot.Arrow : null;

    /// <summary>Returns the object right under the pointer. If there are several, their priority decides.</summary>
    public ClickTarget? FindTarget()
    {
        var coverDistance = FindMesh().Distance + Epsilon;
        return Targets.Select(target => (Target: target, FindMesh(target.Meshes).Distance))
            .Where(hit => hit.Distance < Camera.Far && hit.Distance <= coverDistance)
            .OrderBy(static hit => hit.Target.Priority)
            .ThenBy(static hit => hit.Distance)
            .FirstOrDefault().Target;
    }

    public ClickTarget? FindSmallTarget() => FindTarget() is { IsSmall: true } target ? target : null;

    /// <summary>Returns the closest object whose clickable area is under the pointer. It is larger than the object.</summary>
    public ClickTarget? FindTargetAround(float maxDistance = float.MaxValue) =>
        Targets.FindAll(target => target.DistanceFrom(Camera, Direction) < maxDistance)
            .MinBy(target => target.DistanceFrom(Camera, Direction));

    /// <summary>
    /// Returns the pile, person or zone of a building whose sign in the air is under the pointer. Nothing covers these signs.
    /// </summary>
    public ClickTarget? FindOwnerOfHangingSign() =>
        FindOwnerOfSign(Loop.Module<HangingSigns>(), margin: 0, GetOwnerOfHangingSign);

    /// <summary>
    /// Returns the trigger zone whose sign is under the pointer. The sign can be above or beside the zone. It is small from
    /// a distance, so a click close to it is enough if nothing else is there.
    /// </summary>
    public ClickTarget? FindZoneOfSign(float margin)
    {
        return FindOwnerOfSign(Loop.Module<GroundSigns>(), FindTargetAround() is null ? margin : 0, GetVisibleZone);

        TriggerZone? GetVisibleZone(SceneComponent sign) =>
            sign.Object.GetInParents<TriggerZone>() is { } zone && !IsCovered(zone.Transform.Position) ? zone : null;
    }

    /// <summary>Returns the price of the mission if it is next to this place, unless the hero already stands there.</summary>
    public ClickTarget? FindPriceBeside(Vector3 position)
    {
        var price = Targets.Find(static target =>
            target.Target is TriggerZone { IsActive: false } zone && zone.IsNeededForMission?.Invoke() == true);
        if (price is null)
            return null;

        var isBeside = Vector3.Distance(price.Target.Transform.Position, position) < CharactersHelper.ZoneClearance;
        return isBeside ? price : null;
    }

    /// <summary>Returns the closest mesh under the pointer, and its distance from the camera.</summary>
    /// <param name="meshes">The candidates. By default, all meshes that cover something.</param>
    public (MeshRenderer? Mesh, float Distance) FindMesh(List<MeshRenderer>? meshes = null)
    {
        var camera = Camera;
        var direction = Direction;
        MeshRenderer? nearestMesh = null;
        var nearestDistance = camera.Far;
        foreach (var mesh in meshes ?? Cover)
        {
            var distance = mesh.DistanceFrom(camera.Position, direction, nearestDistance);
            if (distance < nearestDistance)
            {
                nearestMesh = mesh;
                nearestDistance = distance;
            }
        }

        return (nearestMesh, nearestDistance);
    }

    /// <returns>
    /// Distance from the camera to what is under the pointer, or <see cref="float.MaxValue"/> if that isn't tall, or if the hero
    /// can walk below it.
    /// </returns>
    public float DistanceToTallObject()
    {
        var ground = Loop.Module<WalkableGround>();
        var (mesh, distance) = FindMesh();
        var hit = Camera.Position + Direction * distance;
        var isTall = mesh is not null && hit.Y - ground.HeightAt(hit) > MaxParapetHeight
            && !ground.IsOnGround(hit, CharactersHelper.GetPathMaskWalkable);
        return isTall ? distance : float.MaxValue;
    }

    /// <returns>Null if the pointer is in the sky, on a tall object, or far from all walkable ground.</returns>
    public ClickedGround? FindGround()
    {
        var ground = Loop.Module<WalkableGround>();
        var walkable = CharactersHelper.GetPathMaskWalkable;
        var direction = Direction;
        if (direction.Y >= 0 || DistanceToTallObject() < Camera.Far)
            return null;

        var step = direction * (RayStep / new Vector2(direction.X, direction.Z).Length());
        Vector3? obstacle = null;

        for (var point = Camera.Position; IsWithinView(point); point += step)
        {
            var height = point.Y - ground.HeightAt(point);
            var isWalkable = height >= ObstacleHeight || ground.IsOnGround(point, walkable);
            if (!isWalkable)
                obstacle ??= point;
            if (height >= 0)
                continue;

            if (!ground.TryFindNearest(obstacle ?? point, WalkableGround.MaxEndDistance, walkable, out _))
                return null;

            var isOpen = isWalkable && !IsCovered(point with { Y = point.Y - height + MinCoverHeight });
            return new ClickedGround(point, obstacle, isOpen);
        }

        return null;

        // At the horizon, the ray is so level that it would never reach the sea.
        bool IsWithinView(Vector3 point) =>
            point.Y > MinRayHeight && Vector3.Distance(point, Camera.Position) < Camera.Far;
    }

    private SceneComponent? GetOwnerOfHangingSign(SceneComponent sign)
    {
        var collectionZone = Loop.Stage.FindAll<OcCollectionZone>()
            .Find(zone => zone.UiBuildingFullWarningView?.Object.Parent == sign.Object);
        return collectionZone?.StockZone
            ?? sign.Object.GetInParents<CharacterView>()
            ?? (SceneComponent?)sign.Object.GetInParents<BuildingView>()?.FindUsefulZone();
    }

    /// <summary>Returns the owner of the first sign under the pointer that has one. Null if it can't be clicked.</summary>
    private ClickTarget? FindOwnerOfSign(WorldSignList signs, float margin, Func<SceneComponent, SceneComponent?> getOwner)
    {
        foreach (var sign in signs.All)
        {
            if (IsAt(sign.Bounds, margin) && getOwner((SceneComponent)sign) is { } owner)
                return Targets.Find(target => target.Target == owner);
        }

        return null;
    }

    private bool IsAt(Rect area, float margin) =>
        !area.IsEmpty && area.Inset(-margin * Camera.ScreenSize.Y).Contains(Pointer);

    /// <summary>Whether an object hides this position on the ground.</summary>
    private bool IsCovered(Vector3 position)
    {
        var offset = Vector3.Transform(new Vector3(PlaceRadius, 0, 0), Camera.Heading);
        ReadOnlySpan<Vector3> points = [position - offset, position, position + offset];
        Span<bool> isHidden = stackalloc bool[points.Length];
        var surroundings = new ViewTarget(position, HalfWidth: 1);
        var eye = Camera.Position;
        foreach (var mesh in Cover)
        {
            if (mesh.MarkHidden(isHidden, points, surroundings, eye) > 0)
                return true;
        }

        return false;
    }

    /// <summary>
    /// Returns the meshes that cover what is behind them. Transparent objects don't, and neither do people and animals that
    /// move around. Resources, such as sheep, items in piles, and guards on walls do, as they can be clicked.
    /// </summary>
    private static List<MeshRenderer> FindCover(GameLoop loop, Vector2 pointer, CameraView view, bool isTransparent)
    {
        // Objects that are cut open to make the hero visible are transparent inside the opening.
        var isInOpening = loop.Module<Cutaways>().Contain(pointer, view);
        return loop.Stage.FindAll<MeshRenderer>().FindAll(IsCover);

        bool IsCover(MeshRenderer mesh)
        {
            if (mesh is not { Visibility: > 0, Ground: GroundPart.None })
                return false;

            var isOpaque = mesh.IsMostlyVisible || (mesh.IsCutOpen && !isInOpening);
            if (isOpaque == isTransparent)
                return false;

            return !mesh.IsDynamic || mesh.Object.GetInParents<IClickable>() is not (null or CharacterView);
        }
    }
}
