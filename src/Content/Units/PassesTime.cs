using Content.Clips;
using Content.Levels;
using Content.Models;
using Game.Units;

namespace Content.Units;

/// <summary>
/// A hero with nothing to do does what the place offers: he wipes his brow after work, strokes his dog, feeds hens, looks
/// out to sea, or sits down on a cloth beside him. Else he waves to the player, eats an apple, throws it up, dances or
/// stretches. For the rules he stands where he stood.
/// </summary>
internal sealed class PassesTime : SceneComponent
{
    /// <summary>Seconds from his last step to the first of it, and from one thing to the next.</summary>
    private const float Patience = 0.7f, Pause = 0.8f;

    /// <summary>Seconds for which work makes him sweat.</summary>
    private const float Tired = 4;

    /// <summary>Units: from there he sees nothing but water.</summary>
    private const float Beach = 4;

    private const float HopSeconds = 0.45f, RiseSeconds = 0.15f;

    /// <summary>Units.</summary>
    private const float HopHeight = 0.5f, TossHeight = 1.2f;

    private static readonly Vector3 InHand = new(0, 0, 0.1f);

    private static readonly string[] Standing =
        [FigureAnimator.Greet, FigureAnimator.Eat, FigureAnimator.Jig, FigureAnimator.Toss, FigureAnimator.Stretch];

    private static readonly string[] Seated = [FigureAnimator.Eat, FigureAnimator.Greet];

    /// <summary>In the left hand.</summary>
    private readonly SceneObject _apple = new("Apple")
    {
        Active = false,
        Transform = { LocalScale = new Vector3(0.62f) },
        Components = { new MeshRenderer(Goods.Apple) { Roams = true } },
    };

    private StateAnimator _animator = null!;
    private Activity _activity = null!;
    private string? _busyWith;
    private Vector3? _seat;
    private float _seated;
    private float _left = Patience;
    private float _rested;
    private float _tired;
    private int _next;

    protected override void OnStart()
    {
        (_animator, _activity) = (Get<StateAnimator>()!, new Activity(Object));
        Figure.PartOf(Object, Figure.OtherHand).Add(_apple);
    }

    protected override void OnUpdate()
    {
        if (Object.Layer == RenderLayers.Portrait)
            return;
        _tired = _activity.IsHarvesting ? Tired : _tired - Clock.Delta;
        var isIdle = _activity is { IsIdle: true, IsHandling: false } && IsAtHome();
        if (isIdle)
            Rest();
        else if (_rested > 0)
            Rise();
        if (_seat is { } seat)
            MoveTo(seat, isIdle);
    }

    private void Rest()
    {
        _rested += Clock.Delta;
        _left -= Clock.Delta;
        if (_busyWith == FigureAnimator.Toss)
            Throw(1 - (_left - Pause) / PastimeClips.Toss.Seconds);
        if (_left <= Pause)
            _apple.Active = false;
        if (_left > 0)
            return;
        if (_busyWith is null && FindSeat() is { } seat)
        {
            (_seat, _seated) = (seat, 0);
            _animator.SetBool(FigureAnimator.Sitting, true);
        }

        _busyWith = _seat is not null ? Seated[_next++ % Seated.Length]
            : Occasion() is { } occasion && occasion != _busyWith ? occasion
            : Standing[_next++ % Standing.Length];
        (_apple.Active, _apple.Transform.LocalPosition) = (_busyWith is FigureAnimator.Eat or FigureAnimator.Toss, InHand);
        if (_busyWith == FigureAnimator.Greet)
            Get<Expression>()!.Show(Mood.Happy, PastimeClips.Greet.Seconds);
        _animator.SetTrigger(_busyWith);
        _left = Pause + _animator.LengthOf(_busyWith)!.Value;
    }

    private void Rise()
    {
        (_rested, _left, _busyWith, _apple.Active) = (0, Patience, null, false);
        _animator.SetBool(FigureAnimator.Sitting, false);
        _animator.SetTrigger(FigureAnimator.Busy);
    }

    /// <summary>There in a leap, and back with his first step.</summary>
    private void MoveTo(Vector3 seat, bool isSitting)
    {
        _seated = Math.Clamp(_seated + Clock.Delta / (isSitting ? HopSeconds : -RiseSeconds), 0, 1);
        var way = seat - Transform.Position;
        var height = isSitting ? 4 * HopHeight * _seated * (1 - _seated) : 0;
        Get<Posture>()!.Aside = way * _seated + new Vector3(0, height, 0);
        if (_seated <= 0 && !isSitting)
            _seat = null;
    }

    /// <param name="share">Of the clip.</param>
    private void Throw(float share)
    {
        var flown = Math.Clamp((share - PastimeClips.Thrown) / (PastimeClips.Caught - PastimeClips.Thrown), 0, 1);
        var hand = _apple.Parent!.Transform;
        _apple.Transform.Position = hand.Position + new Vector3(0, 0.1f + 4 * TossHeight * flown * (1 - flown), 0);
    }

    /// <summary>What this place and this moment ask for.</summary>
    private string? Occasion()
    {
        var place = Transform.Position;
        if (_tired > 0)
            return FigureAnimator.Wipe;
        if (Object.Stage.Find<SmallFriends>()?.CallDog(place) == true)
            return FigureAnimator.Stroke;
        if (Hens.Call(Object.Stage, place))
            return FigureAnimator.Feed;
        return HomeHolm.Landscape.Shore.At(place.X, place.Z) < Beach ? FigureAnimator.LookOut : null;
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

    private bool IsAtHome() => Object.Parent?.Get<CharacterView>() is not { IsAbroad: true };
}
