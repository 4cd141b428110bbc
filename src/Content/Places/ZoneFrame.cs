using Content.Levels;
using Content.Theme;
using Game.Guide;
using Game.Units;
using Game.World;
using R3;

namespace Content.Places;

/// <summary>
/// The stone of a zone. A ring wakes up round it when the hero walks in, and it lights up when he stands, so that the
/// player learns what zones want from him. What is written there steps aside, lest he hide it.
/// </summary>
/// <param name="ring">Closes round the stone before the zone takes anything.</param>
/// <param name="text">None where a picture stays, whoever comes.</param>
internal sealed class ZoneFrame(TriggerZone zone, Tone tone, Image frame, Image? ring, PlateText? text, Canvas sheet,
    ShownWhole view) : SceneComponent
{
    private const float Seconds = 0.18f;

    /// <summary>Units of the world: a bare stone lies there only for a hero who is all but on it.</summary>
    private const float Close = 2.8f;

    /// <summary>Of the light on a stone that is in use.</summary>
    private const float Shine = 0.25f;

    /// <summary>Leans back like a camera that heads north, its lower edge at the front of the stone.</summary>
    private static readonly Vector3 AtFront = new Vector3(0, 0, -0.7f)
        + Vector3.Transform(Vector3.UnitY, Rotations.Euler(PlayCameras.Pitch, 0, 0)) * (ZoneKinds.Size / 2 * Tags.Scale);

    /// <summary>From there to the camera: on slopes it would sink in, and nobody sees the difference.</summary>
    private const float Nearer = 1;

    private readonly MeshRenderer _stone = zone.MeshRenderer!;

    private BoardSpot _spot = null!;

    /// <summary>The hero, while he is here.</summary>
    private Collider? _visitor;

    /// <summary>The hero, if he was here before the zone and hasn't moved yet.</summary>
    private Collider? _found;

    private Vector3 OnGround => Vector3.Transform(AtFront, Loop.Module<MainCamera>().View.Heading);

    protected override void OnCreated()
    {
        _spot = new BoardSpot(Loop, view, sheet.Transform);
        if (zone.BoxCollider is { } box)
        {
            box.Entered += visitor => HeroComes(visitor, true);
            box.Left += visitor => HeroComes(visitor, false);
        }

        zone.OnActivate.Subscribe(_ => Light(true)).EndWith(this);
        zone.OnDeactivate.Subscribe(_ => Light(false)).EndWith(this);
    }

    protected override void OnEnabled()
    {
        (_visitor, view.IsInUse, view.Aside) = (null, false, default);
        Loop.Module<MainCamera>().Updated += PlaceBoard;
        Transform.LocalScale = new Vector3(Canvas.WorldScale);
        (frame.RestColor, _stone.Glow) = (Color.Clear, tone.Light.WithAlpha(0));
        sheet.Transform.LocalPosition = OnGround;
        sheet.Transform.LocalScale = new Vector3(Canvas.WorldScale * Tags.Scale);
    }

    protected override void OnDisabled()
    {
        Loop.Module<MainCamera>().Updated -= PlaceBoard;
        Tween.KillAll(this);
        sheet.Transform.KillTweens();
    }

    protected override void OnUpdate()
    {
        if (view.IsAwaited && !zone.IsUnasked && _found.Exists())
            HeroComes(_found, true);
        if (ring is not null)
            ShowRing(ring);
        LightRim((_visitor.Exists() && _stone.Presence > 0) || Loop.Module<ArrowTurns>().Seen?.Object.Parent == zone.Object);
        if (text is null)
            return;
        view.HasNews = text.HasNews;
        ShowStone((!text.IsBlank && Loop.Module<Canvases>().WorldAlpha > 0) || IsMeant(text));
        // Whoever is sent there reads on the way what he will give.
        var isOpen = _visitor.Exists() || zone.IsChosen?.Invoke() == true
            || (view.IsNear && !text.IsForVisitors && !zone.HasJustAppeared);
        if (isOpen != text.IsOpen)
        {
            text.IsOpen = sheet.IsBeforeAll = isOpen;
            (text.IsAside, view.Aside) = (false, default);
            _spot.Begin();
            Pop();
        }

        view.IsBlank = text.IsBlank;
    }

    private void PlaceBoard()
    {
        var place = OnGround;
        // From where the camera was it would never find back.
        if (view.IsSeen)
            place += Nearer * Vector3.Normalize(Loop.Module<MainCamera>().View.Position - Transform.Position);
        // A place that has just appeared grows from nothing, and on that nothing can be measured.
        if (text is { IsOpen: true } && sheet.Transform.WorldScale.X > 0
            && Writing.On(text.Object, sheet.Transform) is { } area)
            place += FindSpot(text, area, place);
        if (sheet.Transform.LocalPosition != place)
            sheet.Transform.LocalPosition = place;
    }

    /// <param name="middle">Of the sheet, seen from the stone.</param>
    /// <returns>From there.</returns>
    private Vector3 FindSpot(PlateText board, Rect area, Vector3 middle)
    {
        var way = _spot.Find(zone.Transform.Position + middle, area, _visitor.Exists() ? zone.Transform.Position : null);
        view.Aside = _spot.IsOnStone ? default : _spot.Place;
        if (board.IsAside == _spot.IsOnStone)
        {
            // It swells where it is needed: on the way there it would cross the hero.
            board.IsAside = !_spot.IsOnStone;
            Pop();
        }

        return Vector3.Transform(new Vector3(way, 0) * Canvas.WorldScale * Tags.Scale, sheet.Transform.Rotation);
    }

    private void Pop()
    {
        sheet.Transform.KillTweens();
        sheet.Transform.PopTo(Canvas.WorldScale * Tags.Scale).Unscaled();
    }

    private void HeroComes(Collider visitor, bool isNear)
    {
        if (visitor.Tag != zone.ActivateTag)
            return;
        view.IsAwaited = isNear && zone.IsUnasked;
        _found = view.IsAwaited ? visitor : null;
        if (view.IsInUse == isNear || view.IsAwaited)
            return;
        (_visitor, view.IsInUse) = (isNear ? visitor : null, isNear);
        Transform.ScaleTo(Canvas.WorldScale * (isNear ? 1.06f : 1), Seconds).Eased(Ease.OutBack).Unscaled().For(this);
    }

    /// <summary>
    /// Nobody knows what a bare stone is for, unless something lies there or an arrow tells. Under his feet it stays.
    /// </summary>
    private bool IsMeant(PlateText text) => (_visitor.Exists() && _stone.Presence > 0)
        || (text.HasNews && IsClose(Loop.Module<HeroOnStage>().Hero)) || IsClose(Loop.Module<ArrowTurns>().Seen?.Object);

    private bool IsClose(SceneObject? one) => one is not null
        && Vector3.DistanceSquared(one.Transform.Position, Transform.Position) < Close * Close;

    private void ShowStone(bool value)
    {
        if (_stone.Presence != (value ? 1 : 0))
            _stone.Presence = Fade(_stone.Presence, value);
    }

    /// <summary>Where he stands, and where he is to go.</summary>
    private void LightRim(bool value)
    {
        if (frame.RestColor.A != (value ? 1 : 0))
            frame.RestColor = Tone.Reward.Color.WithAlpha(Fade(frame.RestColor.A, value));
    }

    private float Fade(float share, bool isIn) => Math.Clamp(share + Clock.UnscaledDelta / (isIn ? Seconds : -Seconds), 0, 1);

    private void ShowRing(Image ring)
    {
        ring.Enabled = zone.Consideration > 0 && _visitor.Exists() && zone.HasUseFor?.Invoke() != false;
        ring.Fill = zone.Consideration;
    }

    private void Light(bool isActive) => Change
        .Value(() => _stone.Glow, tone.Light.WithAlpha(isActive ? Shine : 0), Seconds, color => _stone.Glow = color)
        .Unscaled().For(this).EndWith(this);
}
