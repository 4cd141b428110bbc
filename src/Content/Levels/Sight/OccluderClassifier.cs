using Game.Buildings;
using Game.Units;

namespace Content.Levels;

/// <summary>
/// Decides how an object is treated that may hide the hero, his opponent, or another place that the camera shows.
/// <see cref="OcclusionKind"/> lists the possible results.
/// </summary>
/// <param name="isHome">Whether this is the home island. Fewer objects are hidden there, since there are no fights.</param>
internal sealed class OccluderClassifier(Landscape land, bool isHome)
{
    /// <summary>Sample points of a body that may be hidden before the object in front counts as an occluder.</summary>
    private const int MaxHiddenPoints = 5;

    /// <summary>
    /// Fraction of the screen that an object may cover at home while its base is below the lower edge. A building mustn't hide
    /// the ground on which the hero stands.
    /// </summary>
    private const float MaxHomeFraction = 0.25f;

    /// <summary>
    /// The same on islands, and at home for objects that hide the hero. On islands, objects mustn't hide him or his opponent at
    /// all.
    /// </summary>
    private const float MaxFightFraction = 0.1f;

    /// <summary>
    /// Distance of an object's base from the lower edge at which the object is hidden (below the edge) or returns (above
    /// it), as a fraction of the screen height. Otherwise, objects would flicker while the camera comes to rest. On
    /// islands, objects are hidden as soon as their base is below the edge.
    /// </summary>
    private const float EdgeTolerance = 0.05f;

    /// <summary>Maximum distance between an object and the point that the camera shows, in world units.</summary>
    private const float FocusTolerance = 1;

    private readonly Dictionary<MeshRenderer, bool> _isWalkable = [];

    public OcclusionTarget Hero { get; } = new();

    public OcclusionTarget Opponent { get; } = new();

    /// <summary>The building that the hero attacks, if any.</summary>
    public OcBuildingTarget? AttackedBuilding { get; set; }

    /// <summary>Whether the camera is moving between the hero and another place.</summary>
    public bool IsFlying { get; set; }

    /// <summary>Whether any object is cut open at the moment.</summary>
    public bool IsAnyCutOpen { get; set; }

    /// <summary>Returns how an object has to be treated, and marks the hero and his opponent as covered if they are.</summary>
    /// <param name="shownPosition">The place that the camera shows instead of the hero, if any.</param>
    public OcclusionKind Classify(MeshRenderer renderer, Vector3? shownPosition)
    {
        // A place is often no larger than a ring on the ground, so no part of it may be hidden.
        // A fence consists of many objects. If only one of them were cut open, the hero would be drawn over the next one.
        var isStrict = renderer.Visibility < 1 || IsAnyCutOpen || shownPosition is not null;
        var maxHidden = isStrict ? 0 : MaxHiddenPoints;
        var hiddenHeroPoints = Hero.CountBehind(renderer);
        var hiddenOpponentPoints = Opponent.CountBehind(renderer);
        var isHiding = hiddenHeroPoints > maxHidden || hiddenOpponentPoints > maxHidden;
        OcclusionKind reason;
        if (FillsScreen(renderer, isHiding) && !IsAttacked(renderer))
            reason = OcclusionKind.FillsScreen;
        else if (isHiding && CanBeCutOpen(renderer, isInFrontOfHero: shownPosition is null && hiddenHeroPoints > maxHidden))
            reason = OcclusionKind.IsCutOpen;
        else if (shownPosition is null && hiddenHeroPoints + hiddenOpponentPoints > 0 && !IsBuilding(renderer))
            reason = OcclusionKind.ShowsThrough;
        else if (isHiding)
            reason = OcclusionKind.HidesPlace;
        else
            return OcclusionKind.Harmless;

        if (shownPosition is { } position && IsAtFocus(renderer, position))
            return OcclusionKind.IsShown;

        Hero.IsCovered |= shownPosition is null && hiddenHeroPoints > 0;
        Opponent.IsCovered |= hiddenOpponentPoints > 0;
        return IsWalkable(renderer) ? OcclusionKind.ShowsThrough : reason;
    }

    /// <summary>
    /// Whether an object may be cut open. Buildings always may, and objects such as tents and fences only in front of
    /// the hero.
    /// </summary>
    private static bool CanBeCutOpen(MeshRenderer renderer, bool isInFrontOfHero) =>
        IsBuilding(renderer) || (isInFrontOfHero && !IsPlantOrRock(renderer));

    /// <summary>Whether the hero is attacking this object. If it were hidden, he would seem to hit the air.</summary>
    private bool IsAttacked(MeshRenderer renderer) =>
        AttackedBuilding is not null && renderer.Object.GetInParents<OcBuildingTarget>() == AttackedBuilding;

    /// <summary>Whether the camera shows this object. Trees that belong to a building are shown on their own.</summary>
    private static bool IsAtFocus(MeshRenderer renderer, Vector3 position)
    {
        var transform = IsBuilding(renderer) ? renderer.Object.GetInParents<BuildingView>()!.Transform : renderer.Transform;
        return Vector3.Distance(position, transform.Position) < FocusTolerance;
    }

    /// <summary>
    /// Whether the base of the object is below the screen while the rest covers much of it. During a camera movement, the
    /// object stays, since all of it will soon be visible.
    /// </summary>
    private bool FillsScreen(MeshRenderer renderer, bool isHiding)
    {
        ref readonly var view = ref Hero.View;
        if (Vector3.Distance(renderer.Transform.Position, view.Position) > Vector3.Distance(Hero.Feet, view.Position)
            || !BoundsInView.Of(renderer).IsOnScreen(renderer.Loop.Module<MainCamera>()))
        {
            return false;
        }

        var bounds = BoundsInView.Of(renderer);
        if (bounds.ContainsCamera(view.Position))
            return true;

        var isHidden = renderer.Visibility < OccluderFader.OccluderOpacity;
        var edgeBeforeHiding = isHome ? -EdgeTolerance : 0;
        var edge = isHidden ? EdgeTolerance : edgeBeforeHiding;
        if (bounds.GetFootOnScreen(view) is not { Z: > 0 } footOnScreen || footOnScreen.Y >= edge * view.ScreenSize.Y)
            return false;
        if (IsInSea(renderer) && (isHome || !isHiding))
            return false;
        if (isHidden)
            return true;
        if (IsFlying)
            return false;

        var isInTheWay = isHome ? IsBuilding(renderer) && Hero.IsGroundHidden(renderer) : isHiding;
        var maxFraction = isHome && !isHiding ? MaxHomeFraction : MaxFightFraction;
        return bounds.GetScreenFraction(view) > (isInTheWay ? 0 : maxFraction);
    }

    /// <summary>
    /// Whether the object is a building. Units behind it are never drawn over it, since they would seem to stand on its
    /// roof.
    /// </summary>
    private static bool IsBuilding(MeshRenderer renderer) =>
        renderer.Object.GetInParents<BuildingView>() is not null && !IsHarvestable(renderer);

    /// <summary>Whether the object can be harvested, such as the trees of a woodcutter's hut.</summary>
    public static bool IsHarvestable(MeshRenderer renderer) =>
        renderer.Object.GetInParents<CollectedResource>() is not null;

    /// <summary>
    /// Whether the object is a plant or a rock, even if it can't be harvested. All plants sway in the wind.
    /// </summary>
    private static bool IsPlantOrRock(MeshRenderer renderer) => renderer.Material.Sway > 0 || IsHarvestable(renderer);

    /// <summary>
    /// Whether the object is in the sea. Ships and rocks there hide little but water, and the hero may be on his way to
    /// them.
    /// </summary>
    private bool IsInSea(MeshRenderer renderer)
    {
        var position = renderer.Transform.Position;
        return land.Shore.At(position.X, position.Z) < 0;
    }

    private bool IsWalkable(MeshRenderer renderer)
    {
        if (!_isWalkable.TryGetValue(renderer, out var isWalkable))
        {
            isWalkable = BoundsInView.Of(renderer).CarriesPeople(land);
            _isWalkable[renderer] = isWalkable;
        }

        return isWalkable;
    }
}
