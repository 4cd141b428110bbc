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
using Game.Models.GameZones;
using R3;

namespace Content.Places;

/// <summary>
/// The stone of a zone. A ring wakes up round it when the hero walks in, and it lights up when he stands, so that the
/// player learns what zones want from him. What is written there rises over his hat, lest he hide it; a mere picture goes
/// until he has left.
/// </summary>
/// <param name="text">None for mere pictures, which nobody reads twice.</param>
/// <param name="picture">That picture, if it goes.</param>
internal sealed class ZoneFrame(TriggerZone zone, Tone tone, MeshRenderer stone, Image frame, PlateText? text,
    SceneObject? picture, Transform writing, ShownWhole view) : SceneComponent
{
    private const float Seconds = 0.18f;

    /// <summary>Units to each side of the middle: from there the hero hides what is written on the ground.</summary>
    private const float Hides = 0.85f;

    /// <summary>As above: so far he has to go until it comes down again.</summary>
    private const float Frees = 1;

    /// <summary>Of the middle of what is written, above the stone.</summary>
    private const float Height = 0.5f;

    /// <summary>Of the light on a stone that is in use.</summary>
    private const float Shine = 0.25f;

    /// <summary>Leans back like the camera, its lower edge on the front of the stone.</summary>
    private static readonly Vector3 OnGround = new(0, 0.88f, 0.06f);

    /// <summary>From the hero's feet.</summary>
    private static readonly Vector3 OverHero = new(0, 3.6f, 0);
    private static readonly Vector3 ToCamera = new(PlayCameras.Pitch, 0, 0);

    /// <summary>The hero, while he is here.</summary>
    private Collider? _visitor;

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
        (writing.LocalPosition, writing.LocalEulerAngles) = (OnGround, ToCamera);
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
        if (text is null)
            return;
        var isOpen = _visitor.Exists() || view.IsNear;
        if (isOpen != text.IsOpen)
        {
            text.IsOpen = isOpen;
            Pop();
        }

        if (_visitor.Exists())
            view.Hero = _visitor.Transform.Position with { Y = Transform.Position.Y };
        var isHidden = _visitor.Exists()
            && MathF.Abs(_visitor.Transform.Position.X - Transform.Position.X) < (view.IsRaised ? Frees : Hides);
        if (isHidden == view.IsRaised)
            return;
        view.IsRaised = text.IsRaised = isHidden;
        // It swells where it is needed: on the way there it would cross the hero's face and sink into the ground.
        writing.LocalPosition = OnGround;
        Pop();
    }

    /// <summary>
    /// Nearer to the camera than the stone, what is written would be seen beside it at the sides of the picture.
    /// </summary>
    protected override void OnLateUpdate()
    {
        if (!view.IsSeen)
            return;
        if (view.IsRaised && text is not null && _visitor.Exists())
            (writing.LocalPosition, view.AboveRaised) = (view.Hero - zone.Transform.Position + OverHero, text.Above);
        var way = Loop.Module<MainCamera>().View.Position - Transform.Position;
        var aside = way.X / way.Y * Height;
        if (!view.IsRaised)
            writing.LocalPosition = OnGround with { X = aside };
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
        view.IsAwaited = isNear && zone.HasJustAppeared;
        if (view.IsInUse == isNear || view.IsAwaited)
            return;
        (_visitor, view.IsInUse) = (isNear ? visitor : null, isNear);
        Change.Value(() => frame.RestColor, isNear ? Tone.Reward.Light : Color.Clear, Seconds,
            color => frame.RestColor = color)
            .Unscaled().For(this).EndWith(this);
        Transform.ScaleTo(Canvas.WorldScale * (isNear ? 1.06f : 1), Seconds).Eased(Ease.OutBack).Unscaled().For(this);
    }

    private void Light(bool isActive) => Change
        .Value(() => stone.Glow, tone.Light.WithAlpha(isActive ? Shine : 0), Seconds, color => stone.Glow = color)
        .Unscaled().For(this).EndWith(this);
}
