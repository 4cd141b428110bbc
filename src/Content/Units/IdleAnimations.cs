using Content.Clips;
using Content.Levels;
using Content.Models;
using Game.Units;

namespace Content.Units;

/// <summary>
/// Plays idle animations of the hero, which depend on the situation. He wipes his brow after work, strokes his dog, feeds
/// hens, looks out to sea, or sits down on a cloth. Otherwise, he waves to the player, eats or throws an apple, dances or
/// stretches. Only the visible body moves.
/// </summary>
internal sealed class IdleAnimations : SceneComponent
{
    /// <summary>Time from the last step to the first animation, and between two animations, in seconds.</summary>
    private const float IdleDelay = 0.7f, Pause = 0.8f;

    /// <summary>Time after work during which the hero is tired, in seconds.</summary>
    private const float TiredSeconds = 4;

    /// <summary>Maximum distance to the shore at which the hero looks out to sea, in world units.</summary>
    private const float MaxShoreDistance = 4;

    private const float HopSeconds = 0.45f, RiseSeconds = 0.15f;

    /// <summary>Height of the jump to a seat, and of a thrown apple, in world units.</summary>
    private const float HopHeight = 0.5f, TossHeight = 1.2f;

    private static readonly Vector3 InHand = new(0, 0, 0.1f);

    private static readonly string[] Standing =
        [FigureAnimator.Greet, FigureAnimator.Eat, FigureAnimator.Jig, FigureAnimator.Toss, FigureAnimator.Stretch];

    private static readonly string[] Seated = [FigureAnimator.Eat, FigureAnimator.Greet];

    /// <summary>Held in the left hand.</summary>
    private readonly SceneObject _apple = new("Apple")
    {
        Active = false,
        Transform = { LocalScale = new Vector3(0.62f) },
        Components = { new MeshRenderer(Goods.Apple) { IsDynamic = true } },
    };

    private StateAnimator _animator = null!;
    private Activity _activity = null!;
    private string? _busyWith;
    private Vector3? _seat;
    private float _seated;
    private float _secondsLeft = IdleDelay;
    private float _idleSeconds;
    private float _tiredSecondsLeft;
    private int _next;

    protected override void OnStart()
    {
        _animator = Get<StateAnimator>()!;
        _activity = new Activity(Object);
        Figure.PartOf(Object, Figure.OtherHand).Add(_apple);
    }

    protected override void OnUpdate()
    {
        if (Object.Layer == RenderLayers.Portrait)
            return;

        _tiredSecondsLeft = _activity.IsHarvesting ? TiredSeconds : _tiredSecondsLeft - Clock.Delta;
        var isIdle = _activity is { IsIdle: true, IsHandling: false } && IsAtHome();
        if (isIdle)
            Rest();
        else if (_idleSeconds > 0)
            Rise();
        if (_seat is { } seat)
            MoveTo(seat, isIdle);
    }

    private void Rest()
    {
        _idleSeconds += Clock.Delta;
        _secondsLeft -= Clock.Delta;
        if (_busyWith == FigureAnimator.Toss)
            Throw(1 - (_secondsLeft - Pause) / IdleClips.Toss.Seconds);
        if (_secondsLeft <= Pause)
            _apple.Active = false;
        if (_secondsLeft > 0)
            return;

        if (_busyWith is null && FindSeat() is { } seat)
        {
            _seat = seat;
            _seated = 0;
            _animator.SetBool(FigureAnimator.Sitting, true);
        }

        _busyWith = _seat is not null ? Seated[_next++ % Seated.Length]
            : FindOccasion() is { } occasion && occasion != _busyWith ? occasion
            : Standing[_next++ % Standing.Length];
        _apple.Active = _busyWith is FigureAnimator.Eat or FigureAnimator.Toss;
        _apple.Transform.LocalPosition = InHand;
        if (_busyWith == FigureAnimator.Greet)
            Get<Expression>()!.Show(Mood.Happy, IdleClips.Greet.Seconds);
        _animator.SetTrigger(_busyWith);
        _secondsLeft = Pause + _animator.LengthOf(_busyWith)!.Value;
    }

    private void Rise()
    {
        _idleSeconds = 0;
        _secondsLeft = IdleDelay;
        _busyWith = null;
        _apple.Active = false;
        _animator.SetBool(FigureAnimator.Sitting, false);
        _animator.SetTrigger(FigureAnimator.Busy);
    }

    /// <summary>Moves the body to the seat in a jump, and back when the hero starts to walk.</summary>
    private void MoveTo(Vector3 seat, bool isSitting)
    {
        _seated = Math.Clamp(_seated + Clock.Delta / (isSitting ? HopSeconds : -RiseSeconds), 0, 1);
        var direction = seat - Transform.Position;
        var height = isSitting ? 4 * HopHeight * _seated * (1 - _seated) : 0;
        Get<Posture>()!.Offset = direction * _seated + new Vector3(0, height, 0);
        if (_seated <= 0 && !isSitting)
            _seat = null;
    }

    /// <param name="fraction">Progress of the clip, from 0 to 1.</param>
    private void Throw(float fraction)
    {
        var flown = Math.Clamp((fraction - IdleClips.Thrown) / (IdleClips.Caught - IdleClips.Thrown), 0, 1);
        var hand = _apple.Parent!.Transform;
        _apple.Transform.Position = hand.Position + new Vector3(0, 0.1f + 4 * TossHeight * flown * (1 - flown), 0);
    }

    /// <summary>Returns an animation that suits the situation, if there is one.</summary>
    private string? FindOccasion()
    {
        var place = Transform.Position;
        if (_tiredSecondsLeft > 0)
            return FigureAnimator.Wipe;
        if (Object.Stage.Find<SmallFriends>()?.CallDog(place) == true)
            return FigureAnimator.Stroke;
        if (Hens.Call(Object.Stage, place))
            return FigureAnimator.Feed;

        return HomeIsland.Landscape.Shore.At(place.X, place.Z) < MaxShoreDistance ? FigureAnimator.LookOut : null;
    }

    private Vector3? FindSeat()
    {
        foreach (var seat in Object.Stage.FindAll<Seat>())
        {
            if (seat.IsBeside(Transform.Position))
                return seat.Place;
        }

        return null;
    }

    private bool IsAtHome() => Object.Parent?.Get<CharacterView>() is not { IsOnEnemyIsland: true };
}
