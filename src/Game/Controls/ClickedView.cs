using Game.Buildings;
using Game.Units;
using Game.Workshops;
using Game.World;

namespace Game.Controls;

/// <param name="Place">Position where the view ray hits the ground.</param>
/// <param name="Obstacle">Position before it where the ray passes closely over non-walkable ground.</param>
/// <param name="IsOpen">Whether the ground is visible and walkable there.</param>
internal readonly record struct ClickedGround(Vector3 Place, Vector3? Obstacle, bool IsOpen);

/// <summary>What the player saw, and where he clicked in it. Finds what is under the pointer.</summary>
/// <param name="Targets">Objects that can be clicked. There are none in past views, and no cover either.</param>
/// <param name="Cover">Meshes that cover what is behind them.</param>
internal sealed record ClickedView(
    GameLoop Loop,
    ViewSnapshot Seen,
    Vector2 Pointer,
    List<ClickTarget> Targets,
    List<MeshRenderer> Cover)
{
    /// <summary>
    /// Height of objects on non-walkable ground. A view ray that passes over such ground below this height hits the object
    /// there. Otherwise, clicks on low objects, such as bushes, would mostly hit the ground behind them.
    /// </summary>
    private const float ObstacleHeight = 0.5f;

    /// <summary>
    /// Players click on the ground right behind low objects, such as parapets, and hit the object. Above this height, they
    /// mean the object itself.
    /// </summary>
    private const float MaxParapetHeight = 1.5f;

    /// <summary>Step length along the view ray, seen from above, and the height below the sea at which the ray ends.</summary>
    private const float RayStep = 0.1f, MinRayHeight = -3;

    /// <summary>Objects up to this height don't cover the ground. Higher ones do if they hide any of it within this radius.</summary>
    private const float MinCoverHeight = 0.1f, PlaceRadius = 0.2f;

    /// <summary>Tolerance in world units. Without it, objects would cover themselves.</summary>
    private const float Epsilon = 0.01f;

    public CameraView Camera => Seen.View;

    /// <summary>Direction from the camera through the pointer.</summary>
    public Vector3 Direction => Camera.DirectionThrough(Pointer);

    public static ClickedView[] All(GameLoop loop, Vector2 pointer, ViewSnapshot[] seen)
    {
        List<ClickTarget> targets = [.. loop.Stage.FindAll<IClickable>().Select(ClickTarget.Of).OfType<ClickTarget>()];
        var cover = FindCover(loop, pointer, seen[0].View, isTransparent: false);
        return Array.ConvertAll(seen, view => view.IsPast
            ? new ClickedView(loop, view, pointer, [], [])
            : new ClickedView(loop, view, pointer, targets, cover));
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
        Seen.Arrow.Exists() && IsAt(Seen.ArrowPlace, margin) ? Seen.Arrow : null;

    /// <summary>Returns the object right under the pointer. If there are several, their priority decides.</summary>
    public ClickTarget? FindTarget() => Targets.Select(target => (Target: target, FindMesh(target.Meshes).Distance))
        .Where(hit => hit.Distance < Camera.Far).OrderBy(static hit => hit.Target.Priority).ThenBy(static hit => hit.Distance)
        .FirstOrDefault(hit => hit.Distance <= FindMesh().Distance + Epsilon).Target;

    public ClickTarget? FindSmallTarget() => FindTarget() is { IsSmall: true } target ? target : null;

    /// <summary>Returns the closest object whose clickable area is under the pointer. It is larger than the object.</summary>
    public ClickTarget? FindTargetAround(float maxDistance = float.MaxValue) =>
        Targets.FindAll(target => target.DistanceFrom(Camera, Direction) < maxDistance)
            .MinBy(target => target.DistanceFrom(Camera, Direction));

    /// <summary>
    /// Returns the pile, person or zone of a building whose sign in the air is under the pointer. Nothing covers these signs.
    /// </summary>
    public ClickTarget? FindOwnerOfHangingSign() => FindOwnerOfSign(Loop.Module<HangingSigns>(), 0, sign =>
        Loop.Stage.FindAll<OcCollectionZone>().Find(pile => pile.UiBuildingFullWarningView?.Object.Parent == sign.Object)?.StockZone
            ?? sign.Object.GetInParents<CharacterView>() ?? (SceneComponent?)sign.Object.GetInParents<BuildingView>()?.FindUsefulZone());

    /// <summary>
    /// Returns the trigger zone whose sign is under the pointer. The sign can be above or beside the zone. It is small from
    /// a distance, so a click close to it is enough if nothing else is there.
    /// </summary>
    public ClickTarget? FindZoneOfSign(float margin) => FindOwnerOfSign(Loop.Module<GroundSigns>(),
        FindTargetAround() is null ? margin : 0,
        sign => sign.Object.GetInParents<TriggerZone>() is { } zone && !IsCovered(zone.Transform.Position) ? zone : null);

    /// <summary>Returns the price of the mission if it is right next to this place, unless the hero already stands there.</summary>
    public ClickTarget? FindPriceBeside(Vector3 place) => Targets.Find(static target =>
            target.Target is TriggerZone { IsActive: false } zone && zone.IsNeededForMission?.Invoke() == true) is { } price
        && Vector3.Distance(price.Target.Transform.Position, place) < CharactersHelper.ZoneClearance ? price : null;

    /// <summary>Returns the closest mesh under the pointer, and its distance from the camera.</summary>
    /// <param name="among">By default, all that cover something.</param>
    public (MeshRenderer? Mesh, float Distance) FindMesh(List<MeshRenderer>? among = null)
    {
        var camera = Camera;
        var direction = Direction;
        var found = (MeshRenderer?)null;
        var nearest = camera.Far;
        foreach (var mesh in among ?? Cover)
        {
            var distance = mesh.DistanceFrom(camera.Position, direction, nearest);
            if (distance < nearest)
            {
                found = mesh;
                nearest = distance;
            }
        }

        return (found, nearest);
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
        return mesh is not null && hit.Y - ground.HeightAt(hit) > MaxParapetHeight
            && !ground.IsOnGround(hit, CharactersHelper.GetPathMaskWalkable) ? distance : float.MaxValue;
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

        // At the horizon, the ray is so level that it would never reach the sea.
        for (var point = Camera.Position; point.Y > MinRayHeight && Vector3.Distance(point, Camera.Position) < Camera.Far; point += step)
        {
            var height = point.Y - ground.HeightAt(point);
            var isWalkable = height >= ObstacleHeight || ground.IsOnGround(point, walkable);
            if (!isWalkable)
                obstacle ??= point;
            if (height < 0)
            {
                return !ground.TryNearest(obstacle ?? point, WalkableGround.MaxEndDistance, walkable, out _)
                    ? null
                    : new(point, obstacle, isWalkable && !IsCovered(point with { Y = point.Y - height + MinCoverHeight }));
            }
        }

        return null;
    }

    private ClickTarget? FindOwnerOfSign(WorldSignList signs, float margin, Func<SceneComponent, SceneComponent?> getOwner) =>
        signs.All.ToArray().Where(sign => IsAt(sign.Bounds, margin)).Select(sign => getOwner((SceneComponent)sign))
            .OfType<SceneComponent>().Select(owner => Targets.Find(target => target.Target == owner)).FirstOrDefault();

    private bool IsAt(Rect place, float margin) =>
        !place.IsEmpty && place.Inset(-margin * Camera.ScreenSize.Y).Contains(Pointer);

    /// <summary>Whether an object hides this place on the ground.</summary>
    private bool IsCovered(Vector3 place)
    {
        var offset = Vector3.Transform(new Vector3(PlaceRadius, 0, 0), Camera.Heading);
        var eye = Camera.Position;
        return Cover.Exists(mesh => mesh.MarkHidden(
            stackalloc bool[3], [place - offset, place, place + offset], new SeenPlace(place, 1), eye) > 0);
    }

    /// <summary>
    /// Returns the meshes that cover what is behind them. Transparent objects don't, and neither do people and animals that
    /// move around. Resources, such as sheep, items in piles, and guards on walls do, as they can be clicked.
    /// </summary>
    private static List<MeshRenderer> FindCover(GameLoop loop, Vector2 pointer, CameraView view, bool isTransparent)
    {
        // Objects that are cut open to make the hero visible are transparent inside the opening.
        var isInOpening = loop.Module<Cutaways>().Contain(pointer, view);
        return loop.Stage.FindAll<MeshRenderer>().FindAll(mesh => mesh is { Visibility: > 0, Ground: GroundPart.None }
            && (mesh.IsThere || (mesh.IsCutOpen && !isInOpening)) != isTransparent
            && (!mesh.IsDynamic || mesh.Object.GetInParents<IClickable>() is not (null or CharacterView)));
    }
}
