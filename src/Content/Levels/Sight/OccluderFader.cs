using Content.Units;
using Engine.Diagnostics;
using Game.Buildings;
using Game.Trade;
using Game.Units;
using Game.World;

namespace Content.Levels;

/// <summary>
/// Keeps the hero, his opponent and whatever else the camera shows visible. Most objects that hide them are cut open.
/// Objects are only hidden completely if they fill the lower part of the screen, or if they aren't buildings and stand in
/// front of another place that the camera shows. <see cref="OcclusionKind"/> lists the rules.
/// </summary>
/// <param name="isHome">Whether this is the home island. Fewer objects are hidden there, since there are no fights.</param>
internal sealed class OccluderFader(Landscape land, bool isHome) : SceneComponent
{
    /// <summary>Opacity of objects where they are cut open. They can still be recognised.</summary>
    private const float OccluderOpacity = 0.22f;

    /// <summary>
    /// Seconds in which an object fades out. This is nearly instant, since half-transparent objects look like a rendering
    /// error.
    /// </summary>
    private const float FadeOutSeconds = 0.05f;

    /// <summary>Seconds in which a completely hidden object fades in again.</summary>
    private const float FadeInSeconds = 0.9f;

    /// <summary>Seconds for which an object has to be out of the way before it returns.</summary>
    private const double ShortReturnDelay = 0.1;

    /// <summary>The same delay for trees, and for objects that hid a place.</summary>
    private const double LongReturnDelay = 3;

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
    /// Distance of an object's base from the lower edge at which the object is hidden (below the edge) or returns
    /// (above it), as a fraction of the screen height. Otherwise, objects would flicker while the camera comes to rest.
    /// </summary>
    private const float EdgeTolerance = 0.05f;

    /// <summary>
    /// A building that returns is fully opaque when its base is this far above the lower edge, as a fraction of the screen
    /// height.
    /// </summary>
    private const float FullReturnHeight = 0.1f;

    /// <summary>Maximum distance between the hero and his opponent, in world units.</summary>
    private const float MaxOpponentDistance = 8;

    /// <summary>Maximum distance between an object and the point that the camera shows, in world units.</summary>
    private const float FocusTolerance = 1;

    /// <summary>Width of a building as a multiple of a person's width.</summary>
    private const float BuildingWidth = 4;

    private readonly OcclusionTarget _hero = new();
    private readonly OcclusionTarget _opponent = new();
    private readonly Dictionary<MeshRenderer, (OcclusionKind Reason, double Until)> _occluders = [];
    private readonly Dictionary<MeshRenderer, bool> _isWalkable = [];
    private readonly List<IFades> _parts = [];
    private List<OcBuildingInfo> _infoCards = [];
    private TargetCameraView? _camera;
    private OcBuildingTarget? _attackedBuilding;

    /// <summary>Whether the camera is moving between the hero and another place.</summary>
    private bool _isFlying;

    private bool _isAnyCutOpen;

    protected override void OnLateUpdate()
    {
        if (Loop.Module<HeroLocator>().Hero is not { } hero)
            return;

        // Other cameras, such as those of cutscenes, show everything as it is, unless a building's info card is open.
        var isActive = FindShownPosition() is not null
            || Loop.Module<CameraDirector>().Live?.Object.Get<ShotComposer>() is not null;
        if (!isActive)
            ClearTargets();
        // PERF: occluders aren't searched in every frame, but always after a long one. Otherwise, hidden objects would
        // flash before the next search.
        else if (Clock.EveryThirtieths(1))
            FindOccluders(hero, hero.Get<CharacterView>()?.AttackedUnit);
        Loop.Module<Cutaways>().First = _hero.Area;
        Loop.Module<Cutaways>().Second = _opponent.Area;
        _hero.ShowThrough();
        _opponent.ShowThrough();
        foreach (var (renderer, (reason, until)) in _occluders)
        {
            if (renderer.Exists() && !IsParentFaded(renderer))
                Fade(renderer, Clock.UnscaledTime >= until || !isActive ? 1 : OpacityFor(reason), reason);
            if (!renderer.Exists() || (renderer.Visibility >= 1 && Clock.UnscaledTime >= until))
                _occluders.Remove(renderer);
        }
    }

    protected override void OnStart() => _infoCards = Object.Stage.FindAll<OcBuildingInfo>();

    protected override void OnEnabled() => Loop.Module<DebugOverlay>().Notes = ListReasons;

    protected override void OnDisabled()
    {
        // The next level may have set its own notes already.
        if (Loop.Module<DebugOverlay>().Notes == ListReasons)
            Loop.Module<DebugOverlay>().Notes = null;
    }

    private static float OpacityFor(OcclusionKind reason) => reason switch
    {
        OcclusionKind.FillsScreen or OcclusionKind.HidesPlace => 0,
        OcclusionKind.IsCutOpen => OccluderOpacity,
        _ => 1,
    };

    private bool IsParentFaded(MeshRenderer renderer)
    {
        for (var parent = renderer.Object.Parent?.GetInParents<MeshRenderer>(); parent is not null;
            parent = parent.Object.Parent?.GetInParents<MeshRenderer>())
        {
            if (_occluders.TryGetValue(parent, out var occlusion) && Clock.UnscaledTime < occlusion.Until
                && OpacityFor(occlusion.Reason) < 1)
            {
                return true;
            }
        }

        return false;
    }

    private void Fade(MeshRenderer renderer, float opacity, OcclusionKind reason)
    {
        if (opacity == renderer.Visibility)
            return;

        var isCutOpen = OpacityFor(reason) > 0;
        var isReturning = !isCutOpen && opacity > renderer.Visibility;
        var fadeSeconds = isReturning ? FadeInSeconds : FadeOutSeconds;
        var step = IsOnScreen(renderer) ? Clock.UnscaledDelta / fadeSeconds : 1;
        var visibility = Math.Clamp(opacity, renderer.Visibility - step, renderer.Visibility + step);

        // Even if the hero is running, buildings have to be fully visible as soon as their base is well inside the screen.
        if (isReturning && reason == OcclusionKind.FillsScreen && !IsHarvestable(renderer))
        {
            var view = Loop.Module<MainCamera>().View;
            var footOnScreen = BoundsInView.Of(renderer).GetFootOnScreen(view);
            if (footOnScreen.Z > 0)
                visibility = Math.Clamp(footOnScreen.Y / (FullReturnHeight * view.ScreenSize.Y), visibility, 1);
        }

        // Child objects fade as well, such as the smoke of a house or the flame of a brazier.
        _parts.Clear();
        renderer.Object.GetAllInChildren(_parts);
        foreach (var part in _parts)
        {
            part.Visibility = visibility;
            if (part is MeshRenderer mesh)
                mesh.IsCutOpen = isCutOpen && visibility < 1;
        }

        FadeGoodsAndGuards(renderer, isCutOpen ? 1 : visibility);
    }

    /// <summary>Hides goods and guards with the building that they are on. Otherwise they would float in the air.</summary>
    private void FadeGoodsAndGuards(MeshRenderer renderer, float visibility)
    {
        foreach (var stockFormation in renderer.Object.GetInParents<OcShopBase>()?.StockFormations ?? [])
            stockFormation.Object.Active = visibility > 0;
        _parts.Clear();
        foreach (var guard in renderer.Object.GetInParents<OcBuildingTarget>()?.CharactersTower ?? [])
        {
            if (guard.Exists())
                guard.Object.GetAllInChildren(_parts);
        }

        foreach (var part in _parts)
            part.Visibility = visibility;
    }

    private IEnumerable<(Vector3 Position, string Text)> ListReasons() => _occluders
        .Select(static occlusion => (BoundsInView.Of(occlusion.Key).Center, $"{occlusion.Value.Reason}"));

    private void ClearTargets()
    {
        _hero.Begin(null, default);
        _opponent.Begin(null, default);
    }

    private void FindOccluders(SceneObject hero, CharacterView? opponent)
    {
        var view = Loop.Module<MainCamera>().View;
        var shownPosition = FindShownPosition();
        _attackedBuilding = hero.Get<CharacterView>()?.AttackedBuilding;
        _isFlying = shownPosition is null && _camera is { IsFlying: true };

        // The hero isn't kept visible while the camera is moving.
        _hero.Begin(_isFlying ? null : hero, view, shownPosition, shownPosition is null ? 1 : BuildingWidth);
        var isNear = opponent is not null
            && Vector3.Distance(opponent.Transform.Position, hero.Transform.Position) < MaxOpponentDistance;
        _opponent.Begin(isNear ? opponent!.Object : null, view);
        _isAnyCutOpen = _occluders.Values.Any(static occlusion => occlusion.Reason == OcclusionKind.IsCutOpen);
        foreach (var renderer in Loop.Module<Occluders>().All)
        {
            if (!renderer.Exists() || !renderer.IsRunning)
                continue;

            var reason = Classify(renderer, shownPosition);
            if (reason == OcclusionKind.Harmless)
            {
                if (renderer.Visibility < 1 && (_isFlying || !IsOnScreen(renderer)))
                    _occluders[renderer] = (reason, Clock.UnscaledTime);
                continue;
            }

            // A hidden object doesn't return before its time because it now hides less.
            if (_occluders.TryGetValue(renderer, out var occlusion) && Clock.UnscaledTime < occlusion.Until
                && OpacityFor(occlusion.Reason) < OpacityFor(reason))
            {
                continue;
            }

            // A tree may stay hidden for a while, but a missing building or lamp is noticed.
            var isSoonMissed = OpacityFor(reason) > 0 || (reason == OcclusionKind.FillsScreen && !IsHarvestable(renderer));
            _occluders[renderer] = (reason, Clock.UnscaledTime + (isSoonMissed ? ShortReturnDelay : LongReturnDelay));
        }

        _hero.IsAmongPeople = shownPosition is null && Loop.Module<HeroClearance>().IsCovered(_hero.IsAmongPeople);
    }

    private OcclusionKind Classify(MeshRenderer renderer, Vector3? shownPosition)
    {
        // A place is often no larger than a ring on the ground, so no part of it may be hidden.
        // A fence consists of many objects. If only one of them were cut open, the hero would be drawn over the next one.
        var maxHidden = renderer.Visibility < 1 || _isAnyCutOpen || shownPosition is not null ? 0 : MaxHiddenPoints;
        var hiddenHeroPoints = _hero.CountBehind(renderer);
        var hiddenOpponentPoints = _opponent.CountBehind(renderer);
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

        _hero.IsCovered |= shownPosition is null && hiddenHeroPoints > 0;
        _opponent.IsCovered |= hiddenOpponentPoints > 0;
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
        _attackedBuilding is not null && renderer.Object.GetInParents<OcBuildingTarget>() == _attackedBuilding;

    /// <returns>
    /// The place that the camera shows instead of the hero: for a while, or as long as the info card of a new building is
    /// open.
    /// </returns>
    private Vector3? FindShownPosition()
    {
        var openCard = _infoCards.Find(static card => card is { IsShowInfo: true });
        if (openCard is not null)
            return openCard.Transform.Position;

        _camera ??= Object.Stage.Find<TargetCameraView>();
        return _camera?.VisibleGoal;
    }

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
        ref readonly var view = ref _hero.View;
        if (Vector3.Distance(renderer.Transform.Position, view.Position) > Vector3.Distance(_hero.Feet, view.Position)
            || !IsOnScreen(renderer))
        {
            return false;
        }

        var bounds = BoundsInView.Of(renderer);
        if (bounds.ContainsCamera(view.Position))
            return true;

        var isHidden = renderer.Visibility < OccluderOpacity;
        var edgeBeforeHiding = isHome ? -EdgeTolerance : 0;
        var edge = isHidden ? EdgeTolerance : edgeBeforeHiding;
        if (bounds.GetFootOnScreen(view) is not { Z: > 0 } footOnScreen || footOnScreen.Y >= edge * view.ScreenSize.Y)
            return false;
        if (IsInSea(renderer) && (isHome || !isHiding))
            return false;
        if (isHidden || _isFlying)
            return isHidden;

        var isInTheWay = isHome ? IsBuilding(renderer) && _hero.IsGroundHidden(renderer) : isHiding;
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
    private static bool IsHarvestable(MeshRenderer renderer) =>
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

    private bool IsOnScreen(MeshRenderer renderer)
    {
        var bounds = BoundsInView.Of(renderer);
        return Loop.Module<MainCamera>().Sees(bounds.Center, bounds.Size.Length() / 2);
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
