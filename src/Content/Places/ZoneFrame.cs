using System.Numerics;
using Content.Levels;
using Content.Theme;
using Engine.Animation;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Physics;
using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Content.Places;

/// <summary>
/// The stone of a zone. A ring wakes up round it when the hero walks in, and it lights up when he stands, so that the
/// player learns what zones want from him. What is written there rises over his hat, lest he hide it; a mere picture goes
/// until he has left.
/// </summary>
/// <param name="ring">Closes round the stone before the zone takes anything.</param>
/// <param name="text">None for mere pictures, which nobody reads twice.</param>
/// <param name="picture">That picture, if it goes.</param>
internal sealed class ZoneFrame(TriggerZone zone, Tone tone, MeshRenderer stone, Image frame, Image? ring, PlateText? text,
    SceneObject? picture, Transform writing, ShownWhole view) : SceneComponent
{
    private const float Seconds = 0.18f;

    /// <summary>Units of the world: a bare stone lies there only for a hero who may step on it soon.</summary>
    private const float Close = 6;

    /// <summary>
    /// Units to each side of the middle, before and behind it: there the hero hides what is written or is hidden by it, though he
    /// isn't on the stone yet.
    /// </summary>
    private const float Aside = 0.9f, Before = 3.2f, Behind = 2.2f;

    /// <summary>Of the light on a stone that is in use.</summary>
    private const float Shine = 0.25f;

    /// <summary>Leans back like a camera that heads north, its lower edge at the front of the stone.</summary>
    private static readonly Vector3 AtFront = new Vector3(0, 0, -0.7f)
        + Vector3.Transform(Vector3.UnitY, Rotations.Euler(PlayCameras.Pitch, 0, 0)) * (ZoneKinds.Size / 2 * Tags.Scale);

    /// <summary>From there to the camera: on slopes it would sink in, and nobody sees the difference.</summary>
    private const float Nearer = 1;

    /// <summary>From the hero's feet.</summary>
    private static readonly Vector3 OverHero = new(0, 3.6f, 0);

    /// <summary>The hero, while he is here.</summary>
    private Collider? _visitor;

    /// <summary>The hero, if he was here before the zone and hasn't moved yet.</summary>
    private Collider? _found;

    private Vector3 OnGround => Vector3.Transform(AtFront, Loop.Module<MainCamera>().View.Heading);

    protected override void OnCreated()
    {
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
        (_visitor, view.IsInUse, view.IsRaised) = (null, false, false);
        Transform.LocalScale = new Vector3(Canvas.WorldScale);
        (frame.RestColor, stone.Glow) = (Color.Clear, tone.Light.WithAlpha(0));
        writing.LocalPosition = OnGround;
        writing.LocalScale = new Vector3(Canvas.WorldScale * Tags.Scale);
    }

    protected override void OnDisabled()
    {
        Tween.KillAll(this);
        writing.KillTweens();
    }

    protected override void OnUpdate()
    {
        if (picture is not null)
            picture.Active = !_visitor.Exists();
        if (view.IsAwaited && !zone.IsUnasked && _found.Exists())
            HeroComes(_found, true);
        if (ring is not null)
            ShowRing(ring);
        if (text is null)
            return;
        view.HasNews = text.HasNews;
        ShowStone(text.IsSeenFromAfar || _visitor.Exists() || IsHeroClose());
        var isOpen = _visitor.Exists() || view.IsNear;
        if (isOpen != text.IsOpen)
        {
            text.IsOpen = isOpen;
            Pop();
        }

        view.IsBlank = text.IsBlank;
        var hero = _visitor.Exists() ? _visitor.Object : isOpen ? Loop.Module<HeroOnStage>().Hero : null;
        if (hero is not null)
            view.Hero = hero.Transform.Position with { Y = Transform.Position.Y };
        var isHidden = _visitor.Exists() || (hero is not null && IsInLine(hero.Transform.Position - Transform.Position));
        if (isHidden == view.IsRaised)
            return;
        view.IsRaised = text.IsRaised = isHidden;
        // It swells where it is needed: on the way there it would cross the hero's face and sink into the ground.
        writing.LocalPosition = OnGround;
        Pop();
    }

    protected override void OnLateUpdate()
    {
        if (!view.IsSeen)
        {
            // From where the camera was it would never find back.
            if (writing.LocalPosition != OnGround)
                writing.LocalPosition = OnGround;
            return;
        }

        if (view.IsRaised && text is not null)
            (writing.LocalPosition, view.BesideRaised) = (view.Hero - zone.Transform.Position + OverHero, text.Beside);
        else
            writing.LocalPosition = OnGround + Nearer * Vector3.Normalize(Loop.Module<MainCamera>().View.Position - Transform.Position);
    }

    private bool IsInLine(Vector3 way)
    {
        var seen = Loop.Module<MainCamera>().View.Seen(way);
        return MathF.Abs(seen.X) < Aside && seen.Z is < Behind and > -Before;
    }

    private void Pop()
    {
        writing.KillTweens();
        writing.PopTo(Canvas.WorldScale * Tags.Scale).Unscaled();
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
        Change.Value(() => frame.RestColor, isNear ? Tone.Reward.Light : Color.Clear, Seconds,
            color => frame.RestColor = color)
            .Unscaled().For(this).EndWith(this);
        Transform.ScaleTo(Canvas.WorldScale * (isNear ? 1.06f : 1), Seconds).Eased(Ease.OutBack).Unscaled().For(this);
    }

    private bool IsHeroClose() => Loop.Module<HeroOnStage>().Hero is { } hero
        && Vector3.DistanceSquared(hero.Transform.Position, Transform.Position) < Close * Close;

    private void ShowStone(bool value)
    {
        if (stone.Presence != (value ? 1 : 0))
            stone.Presence = Math.Clamp(stone.Presence + (value ? Clock.UnscaledDelta : -Clock.UnscaledDelta) / Seconds, 0, 1);
    }

    private void ShowRing(Image ring)
    {
        ring.Enabled = zone.Consideration > 0 && _visitor.Exists() && zone.HasUseFor?.Invoke() != false;
        ring.Fill = zone.Consideration;
    }

    private void Light(bool isActive) => Change
        .Value(() => stone.Glow, tone.Light.WithAlpha(isActive ? Shine : 0), Seconds, color => stone.Glow = color)
        .Unscaled().For(this).EndWith(this);
}
