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
    /// <summary>Time from the last step to the first animation, in seconds.</summary>
    private const float IdleDelay = 0.7f;

    /// <summary>Time between two animations, in seconds.</summary>
    private const float Pause = 0.8f;

    /// <summary>Time after work during which the hero is tired, in seconds.</summary>
    private const float TiredSeconds = 4;

    /// <summary>Maximum distance to the shore at which the hero looks out to sea, in world units.</summary>
    private const float MaxShoreDistance = 4;

    /// <summary>Duration of the jump to a seat.</summary>
    private const float HopSeconds = 0.45f;

    /// <summary>Duration of the movement back from a seat.</summary>
    private const float RiseSeconds = 0.15f;

    /// <summary>Height of the jump to a seat, in world units.</summary>
    private const float HopHeight = 0.5f;

    /// <summary>Height to which the apple is thrown, in world units.</summary>
    private const float TossHeight = 1.2f;

    /// <summary>Height of the apple above the hand when it is thrown and caught, in world units.</summary>
    private const float AppleHeight = 0.1f;

    /// <summary>Position of the apple, relative to the hand.</summary>
    private static readonly Vector3 ApplePosition = new(0, 0, 0.1f);

    private static readonly string[] StandingAnimations =
        [FigureAnimator.Greet, FigureAnimator.Eat, FigureAnimator.Jig, FigureAnimator.Toss, FigureAnimator.Stretch];

    private static readonly string[] SeatedAnimations = [FigureAnimator.Eat, FigureAnimator.Greet];

    /// <summary>The apple in the left hand.</summary>
    private readonly SceneObject _apple = new("Apple")
    {
        Active = false,
        Transform = { LocalScale = new Vector3(0.62f) },
        Components = { new MeshRenderer(Goods.Apple) { IsDynamic = true } },
    };

    private StateAnimator _animator = null!;
    private Activity _activity = null!;
    private string? _currentAnimation;
    private Vector3? _seatPosition;

    /// <summary>Progress of the jump to the seat, from 0 to 1.</summary>
    private float _seatedFraction;

    private float _secondsLeft = IdleDelay;
    private float _idleSeconds;
    private float _tiredSecondsLeft;
    private int _nextIndex;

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
            StandUp();
        if (_seatPosition is { } seatPosition)
            MoveBody(seatPosition, isIdle);
    }

    private void Rest()
    {
        _idleSeconds += Clock.Delta;
        _secondsLeft -= Clock.Delta;
        if (_currentAnimation == FigureAnimator.Toss)
        {
            var clipSecondsLeft = _secondsLeft - Pause;
            MoveApple(1 - clipSecondsLeft / IdleClips.Toss.Seconds);
        }

        if (_secondsLeft <= Pause)
            _apple.Active = false;
        if (_secondsLeft > 0)
            return;

        if (_currentAnimation is null && FindSeat() is { } seatPosition)
        {
            _seatPosition = seatPosition;
            _seatedFraction = 0;
            _animator.SetBool(FigureAnimator.Sitting, true);
        }

        _currentAnimation = ChooseAnimation();
        _apple.Active = _currentAnimation is FigureAnimator.Eat or FigureAnimator.Toss;
        _apple.Transform.LocalPosition = ApplePosition;
        if (_currentAnimation == FigureAnimator.Greet)
            Get<Expression>()!.Show(Mood.Happy, IdleClips.Greet.Seconds);
        _animator.SetTrigger(_currentAnimation);
        _secondsLeft = Pause + _animator.LengthOf(_currentAnimation)!.Value;
    }

    private string ChooseAnimation()
    {
        if (_seatPosition is not null)
            return SeatedAnimations[_nextIndex++ % SeatedAnimations.Length];
        if (ChooseOccasion() is { } occasion && occasion != _currentAnimation)
            return occasion;

        return StandingAnimations[_nextIndex++ % StandingAnimations.Length];
    }

    private void StandUp()
    {
        _idleSeconds = 0;
        _secondsLeft = IdleDelay;
        _currentAnimation = null;
        _apple.Active = false;
        _animator.SetBool(FigureAnimator.Sitting, false);
        _animator.SetTrigger(FigureAnimator.Busy);
    }

    /// <summary>Moves the body to the seat in a jump, and back when the hero starts to walk.</summary>
    private void MoveBody(Vector3 seatPosition, bool isSitting)
    {
        _seatedFraction = Math.Clamp(_seatedFraction + Clock.Delta / (isSitting ? HopSeconds : -RiseSeconds), 0, 1);
        var direction = seatPosition - Transform.Position;
        var height = isSitting ? 4 * HopHeight * _seatedFraction * (1 - _seatedFraction) : 0;
        Get<Posture>()!.Offset = direction * _seatedFraction + new Vector3(0, height, 0);
        if (_seatedFraction <= 0 && !isSitting)
            _seatPosition = null;
    }

    /// <param name="fraction">Progress of the clip, from 0 to 1.</param>
    private void MoveApple(float fraction)
    {
        const float FlightTime = IdleClips.TossCatchTime - IdleClips.TossReleaseTime;
        var flownFraction = Math.Clamp((fraction - IdleClips.TossReleaseTime) / FlightTime, 0, 1);
        var height = AppleHeight + 4 * TossHeight * flownFraction * (1 - flownFraction);
        _apple.Transform.Position = _apple.Parent!.Transform.Position + new Vector3(0, height, 0);
    }

    /// <summary>
    /// Returns an animation that suits the situation, if there is one. For some of them, the dog or the hens come to the hero.
    /// </summary>
    private string? ChooseOccasion()
    {
        var position = Transform.Position;
        if (_tiredSecondsLeft > 0)
            return FigureAnimator.Wipe;
        if (Object.Stage.Find<SmallFriends>()?.CallDog(position) == true)
            return FigureAnimator.Stroke;
        if (Hens.Call(Object.Stage, position))
            return FigureAnimator.Feed;

        return HomeIsland.Landscape.Shore.At(position.X, position.Z) < MaxShoreDistance ? FigureAnimator.LookOut : null;
    }

    private Vector3? FindSeat()
    {
        foreach (var seat in Object.Stage.FindAll<Seat>())
        {
            if (seat.IsBeside(Transform.Position))
                return seat.SeatPosition;
        }

        return null;
    }

    private bool IsAtHome() => Object.Parent?.Get<CharacterView>() is not { IsOnEnemyIsland: true };
}
