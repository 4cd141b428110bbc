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
/// front of another place that the camera shows. <see cref="OccluderClassifier"/> decides which rule applies to an object.
/// </summary>
/// <param name="isHome">Whether this is the home island. Fewer objects are hidden there, since there are no fights.</param>
internal sealed class OccluderFader(Landscape land, bool isHome) : SceneComponent
{
    /// <summary>Opacity of objects where they are cut open. They can still be recognised.</summary>
    public const float OccluderOpacity = 0.22f;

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

    /// <summary>
    /// A building that returns is fully opaque when its base is this far above the lower edge, as a fraction of the screen
    /// height.
    /// </summary>
    private const float FullReturnHeight = 0.1f;

    /// <summary>Maximum distance between the hero and his opponent, in world units.</summary>
    private const float MaxOpponentDistance = 8;

    /// <summary>Width of a building as a multiple of a person's width.</summary>
    private const float BuildingWidth = 4;

    private readonly OccluderClassifier _classifier = new(land, isHome);
    private readonly Dictionary<MeshRenderer, (OcclusionKind Reason, double Until)> _occluders = [];
    private readonly List<IFades> _parts = [];
    private List<OcBuildingInfo> _infoCards = [];
    private TargetCameraView? _camera;

    private OcclusionTarget Hero => _classifier.Hero;

    private OcclusionTarget Opponent => _classifier.Opponent;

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

        Loop.Module<Cutaways>().FirstTarget = Hero.Area;
        Loop.Module<Cutaways>().SecondTarget = Opponent.Area;
        Hero.ShowThrough();
        Opponent.ShowThrough();

        foreach (var (renderer, (reason, until)) in _occluders)
        {
            if (renderer.Exists() && !IsParentFaded(renderer))
            {
                var isReturning = Clock.UnscaledTime >= until || !isActive;
                Fade(renderer, isReturning ? 1 : OpacityFor(reason), reason);
            }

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
        if (isReturning && reason == OcclusionKind.FillsScreen && !OccluderClassifier.IsHarvestable(renderer))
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
        Hero.Begin(unit: null, view: default);
        Opponent.Begin(unit: null, view: default);
    }

    private void FindOccluders(SceneObject hero, CharacterView? opponent)
    {
        var view = Loop.Module<MainCamera>().View;
        var shownPosition = FindShownPosition();
        _classifier.AttackedBuilding = hero.Get<CharacterView>()?.AttackedBuilding;
        _classifier.IsFlying = shownPosition is null && _camera is { IsFlying: true };

        // The hero isn't kept visible while the camera is moving.
        Hero.Begin(_classifier.IsFlying ? null : hero, view, shownPosition, shownPosition is null ? 1 : BuildingWidth);
        var isNear = opponent is not null
            && Vector3.Distance(opponent.Transform.Position, hero.Transform.Position) < MaxOpponentDistance;
        Opponent.Begin(isNear ? opponent!.Object : null, view);
        _classifier.IsAnyCutOpen = _occluders.Values.Any(static occlusion => occlusion.Reason == OcclusionKind.IsCutOpen);
        foreach (var renderer in Loop.Module<Occluders>().All)
        {
            if (!renderer.Exists() || !renderer.IsRunning)
                continue;

            var reason = _classifier.Classify(renderer, shownPosition);
            if (reason == OcclusionKind.Harmless)
            {
                if (renderer.Visibility < 1 && (_classifier.IsFlying || !IsOnScreen(renderer)))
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
            var isSoonMissed = OpacityFor(reason) > 0
                || (reason == OcclusionKind.FillsScreen && !OccluderClassifier.IsHarvestable(renderer));
            _occluders[renderer] = (reason, Clock.UnscaledTime + (isSoonMissed ? ShortReturnDelay : LongReturnDelay));
        }

        Hero.IsAmongPeople = shownPosition is null && Loop.Module<HeroClearance>().IsCovered(Hero.IsAmongPeople);
    }

    private bool IsOnScreen(MeshRenderer renderer) => BoundsInView.Of(renderer).IsOnScreen(Loop.Module<MainCamera>());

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
}
