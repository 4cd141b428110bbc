using Content.Units;
using Engine.Diagnostics;
using Game.Buildings;
using Game.Harvest;
using Game.Trade;
using Game.Units;
using Game.World;

namespace Content.Levels;

/// <summary>
/// Nothing hides the hero, his rival, or what a camera shows, by the rules of <see cref="SightReason"/>. Nothing vanishes but
/// trees and poles before a fight or before what a camera shows, and what stands before the picture's lower edge: there one
/// would see no house in a pane of glass.
/// </summary>
internal sealed class LooksThrough(Landscape land) : SceneComponent
{
    /// <summary>How much is left of what one looks through: enough to know a house.</summary>
    private const float Glass = 0.22f;

    /// <summary>A blink: half there, a thing looks like a fault. Unless it comes back beside somebody who stands there.</summary>
    private const float FadeSeconds = 0.05f, ReturnSeconds = 0.9f;

    /// <summary>
    /// Seconds for which a thing has to be in nobody's way before it is whole, or even there, again. What stood before the lower
    /// edge comes back with its place, unless it is a tree.
    /// </summary>
    private const double Glimpse = 0.1, Calm = 3;

    /// <summary>Points of a body that one thing may hide: as far as its belt.</summary>
    private const int Much = 5;

    /// <summary>Share of the picture that a roof or a crown may take if one doesn't see on what it stands.</summary>
    private const float Most = 0.1f;

    /// <summary>Share of the picture's height over which a thing comes back from its lower edge.</summary>
    private const float Entrance = 0.1f;

    /// <summary>Units between the hero and his rival, and between what a camera shows and the middle of that.</summary>
    private const float Near = 8, Same = 1;

    /// <summary>Times the width of a man that a house takes.</summary>
    private const float House = 4;

    /// <summary>PERF: all things are looked at once in so many frames.</summary>
    private const int Turns = 2;

    private readonly SeenFigure _hero = new();
    private readonly SeenFigure _rival = new();
    private readonly SeenFigure _scene = new();
    private readonly Dictionary<MeshRenderer, (SightReason Reason, double Until)> _known = [];
    private readonly Dictionary<MeshRenderer, bool> _walkedOn = [];
    private readonly List<IFades> _parts = [];
    private List<OcBuildingInfo> _cards = [];
    private TargetCameraView? _camera;
    private OcBuildingTarget? _struck;

    /// <summary>The camera is on its way from him to what it shows, or back.</summary>
    private bool _isFlying;

    /// <summary>When all have made their steps.</summary>
    protected override void OnLateUpdate()
    {
        if (Loop.Module<HeroOnStage>().Hero is not { } hero)
            return;
        // A camera with a way of its own shows all as it stands, unless it has come for a house.
        var isLooking = Shown() is not null || Loop.Module<CameraDirector>().Live?.Object.Get<ShotComposer>() is not null;
        if (!isLooking)
            LookForNobody();
        else if (Clock.Frame % Turns == 0)
            Look(hero, hero.Get<CharacterView>()?.Rival);
        (Loop.Module<CutOpenings>().First, Loop.Module<CutOpenings>().Second) = (_hero.Place, _rival.Place);
        _hero.ShowThrough(Clock.UnscaledDelta);
        _rival.ShowThrough(Clock.UnscaledDelta);
        foreach (var (thing, (reason, until)) in _known)
        {
            if (thing.Exists() && !GoesWithAnother(thing))
                Fade(thing, Clock.UnscaledTime >= until || !isLooking ? 1 : Rest(reason), reason);
            if (!thing.Exists() || (thing.Presence >= 1 && Clock.UnscaledTime >= until))
                _known.Remove(thing);
        }
    }

    protected override void OnStart() => _cards = Object.Stage.FindAll<OcBuildingInfo>();

    protected override void OnEnabled() => Loop.Module<DebugOverlay>().Notes = TellReasons;

    protected override void OnDisabled()
    {
        // The next level may tell its own already.
        if (Loop.Module<DebugOverlay>().Notes == TellReasons)
            Loop.Module<DebugOverlay>().Notes = null;
    }

    /// <returns>How much is left of a thing.</returns>
    private static float Rest(SightReason reason) => reason switch
    {
        SightReason.FillsPicture or SightReason.HidesScene => 0,
        SightReason.HidesHero => Glass,
        _ => 1,
    };

    /// <summary>It hangs on a thing that one looks through already.</summary>
    private bool GoesWithAnother(MeshRenderer thing)
    {
        for (var at = thing.Object.Parent?.GetInParents<MeshRenderer>(); at is not null; at = at.Object.Parent?.GetInParents<MeshRenderer>())
        {
            if (_known.TryGetValue(at, out var known) && Clock.UnscaledTime < known.Until && Rest(known.Reason) < 1)
                return true;
        }

        return false;
    }

    private void Fade(MeshRenderer thing, float rest, SightReason reason)
    {
        if (rest == thing.Presence)
            return;
        var isCutOpen = Rest(reason) > 0;
        var isReturning = !isCutOpen && rest > thing.Presence;
        var step = IsInPicture(thing) ? Clock.UnscaledDelta / (isReturning ? ReturnSeconds : FadeSeconds) : 1;
        var presence = Math.Clamp(rest, thing.Presence - step, thing.Presence + step);
        // However fast he runs towards a place, what stands there is whole as soon as it is well in the picture.
        if (isReturning && reason == SightReason.FillsPicture && !IsTree(thing) && Loop.Module<MainCamera>().View is var view)
            presence = Math.Clamp(BoundsInView.Of(thing).Foot(view).Y / (Entrance * view.ScreenSize.Y), presence, 1);
        // Smoke goes with its house, a flame with its brazier.
        _parts.Clear();
        thing.Object.GetAllInChildren(_parts);
        foreach (var part in _parts)
        {
            part.Presence = presence;
            if (part is MeshRenderer mesh)
                mesh.IsCutOpen = isCutOpen && presence < 1;
        }

        // Nor does anything or anybody float where it stood.
        foreach (var shelf in thing.Object.GetInParents<OcShopBase>()?.StockFormations ?? [])
            shelf.Object.Active = isCutOpen || presence > 0;
        _parts.Clear();
        foreach (var guard in thing.Object.GetInParents<OcBuildingTarget>()?.CharactersTower ?? [])
        {
            if (guard.Exists())
                guard.Object.GetAllInChildren(_parts);
        }

        foreach (var part in _parts)
            part.Presence = isCutOpen ? 1 : presence;
    }

    private IEnumerable<(Vector3 Place, string Text)> TellReasons() => _known
        .Select(static known => (BoundsInView.Of(known.Key).Center, $"{known.Value.Reason}"));

    private void LookForNobody()
    {
        _hero.Begin(null, default);
        _rival.Begin(null, default);
    }

    private void Look(SceneObject hero, CharacterView? rival)
    {
        var view = Loop.Module<MainCamera>().View;
        var shown = Shown();
        _struck = hero.Get<CharacterView>()?.Stormed;
        _isFlying = shown is null && _camera is { IsFlying: true };
        // Nobody looks for him then.
        _hero.Begin(_isFlying ? null : hero, view, shown, shown is null ? 1 : House);
        var isNear = rival is not null && Vector3.Distance(rival.Transform.Position, hero.Transform.Position) < Near;
        _rival.Begin(isNear ? rival!.Object : null, view);
        _scene.Begin(shown is not null || hero.Get<CharacterView>() is { IsFighting: true } ? hero : null, view,
            shown ?? (isNear ? (rival!.Transform.Position + hero.Transform.Position) / 2 : null), House);
        foreach (var thing in Loop.Module<ThingsInTheWay>().All)
        {
            if (!thing.Exists() || !thing.IsRunning)
                continue;
            var reason = Judge(thing, shown);
            // Nobody misses a tree for a while, but a lamp beside his way, or a hill without its castle.
            var isMissed = Rest(reason) > 0 || (reason == SightReason.FillsPicture && !IsTree(thing));
            if (reason != SightReason.Harmless)
                _known[thing] = (reason, Clock.UnscaledTime + (isMissed ? Glimpse : Calm));
            else if (thing.Presence < 1 && (_isFlying || !IsInPicture(thing)))
                _known[thing] = (reason, Clock.UnscaledTime);
        }

        _hero.IsAmongPeople = shown is null && Loop.Module<RoomForHero>().IsCovered(_hero.IsAmongPeople);
    }

    private SightReason Judge(MeshRenderer thing, Vector3? shown)
    {
        var much = thing.Presence < 1 ? 0 : Much;
        var (ofHero, ofRival) = (_hero.CountBehind(thing), _rival.CountBehind(thing));
        var isHiding = ofHero > much || ofRival > much;
        var reason = FillsPicture(thing, isHiding ? 0 : IsAfloat(thing) ? 1 : Most) && !IsStruck(thing) ? SightReason.FillsPicture
            : _scene.CountBehind(thing) > much && !IsHouse(thing) ? SightReason.HidesScene
            : shown is null && ofHero + ofRival > 0 && !IsHouse(thing) ? SightReason.IsSlender
            : isHiding ? SightReason.HidesHero : SightReason.Harmless;
        if (reason == SightReason.Harmless)
            return reason;
        if (shown is { } place && IsAt(thing.Object, place))
            return SightReason.IsShown;
        if (!IsWalkedOn(thing))
        {
            _hero.IsCovered |= shown is null && ofHero > 0;
            _rival.IsCovered |= ofRival > 0;
            return reason;
        }

        if (ofHero > much)
            _hero.StaysBehind();
        if (ofRival > much)
            _rival.StaysBehind();
        return SightReason.CarriesPeople;
    }

    /// <summary>If it were gone, the hero would strike the air.</summary>
    private bool IsStruck(MeshRenderer thing) => _struck is not null && thing.Object.GetInParents<OcBuildingTarget>() == _struck;

    /// <returns>Where a camera shows something else than the hero: for a while, or as long as the card of a new house is open.</returns>
    private Vector3? Shown() => _cards.Find(static card => card is { IsShowInfo: true })?.Transform.Position
        ?? (_camera ??= Object.Stage.Find<TargetCameraView>())?.Shown;

    private static bool IsAt(SceneObject thing, Vector3 place) =>
        Vector3.Distance((thing.GetInParents<BuildingView>()?.Object ?? thing).Transform.Position, place) < Same;

    /// <summary>
    /// Its foot is below the picture, and the rest of it takes much of that. A camera that flies past it soon sees all of it:
    /// until then it stays.
    /// </summary>
    private bool FillsPicture(MeshRenderer thing, float most)
    {
        var view = _hero.View;
        if (Vector3.Distance(thing.Transform.Position, view.Position) > Vector3.Distance(_hero.Feet, view.Position)
            || !IsInPicture(thing))
            return false;
        var room = BoundsInView.Of(thing);
        return room.IsAround(view.Position)
            || (room.Foot(view) is { Z: > 0, Y: < 0 }
                && (thing.Presence < Glass || (!_isFlying && room.ShareOfPicture(view) > most)));
    }

    /// <summary>Whoever is drawn before it would seem to stand on its roof.</summary>
    private static bool IsHouse(MeshRenderer thing) => thing.Object.GetInParents<BuildingView>() is not null && !IsTree(thing);

    /// <summary>Also one that belongs to a woodcutter's hut.</summary>
    private static bool IsTree(MeshRenderer thing) => thing.Object.GetInParents<CollectedResource>() is not null;

    /// <summary>A ship or a rock hides only water, and he may be on his way to it.</summary>
    private bool IsAfloat(MeshRenderer thing) => thing.Transform.Position is var place && land.Shore.At(place.X, place.Z) < 0;

    private bool IsInPicture(MeshRenderer thing) =>
        BoundsInView.Of(thing) is var room && Loop.Module<MainCamera>().Sees(room.Center, room.Size.Length() / 2);

    private bool IsWalkedOn(MeshRenderer thing) => _walkedOn.TryGetValue(thing, out var known) ? known
        : _walkedOn[thing] = BoundsInView.Of(thing).CarriesPeople(land);
}
