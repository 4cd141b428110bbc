using Game.Units;
using Game.World;

namespace Content.Units;

/// <summary>Lets people with free hands wave to the hero when he comes near, and turn to him if they stand.</summary>
internal sealed class GreetsHero : SceneComponent
{
    private const float WaveSeconds = 2.2f;
    private const float TurnSeconds = 0.3f;

    /// <summary>Distance at which the hero is greeted, in world units.</summary>
    private const float GreetDistance = 4.5f;

    /// <summary>Distance beyond which the hero can be greeted again, in world units.</summary>
    private const float ResetDistance = 9;

    private Activity _activity = null!;
    private bool _hasMet;
    private float _waveSecondsLeft;
    private float _turnedFraction;

    protected override void OnStart() => _activity = new Activity(Object);

    protected override void OnUpdate()
    {
        if (Loop.Module<HeroLocator>().Hero is not { } hero)
            return;

        // Waving ends even if the hero has gone.
        if (_waveSecondsLeft > 0)
        {
            _waveSecondsLeft -= Clock.Delta;
            if (_waveSecondsLeft <= 0)
                Get<StateAnimator>()!.SetBool(FigureAnimator.Waving, false);
        }

        WaveIfNear(hero.Transform.Position);
        if (_waveSecondsLeft > 0 || _turnedFraction > 0)
            TurnTo(hero.Transform.Position);
    }

    /// <summary>Starts to wave when the hero comes near, but only once until he has gone away again.</summary>
    private void WaveIfNear(Vector3 heroPosition)
    {
        var squaredDistance = (heroPosition - Transform.Position).LengthSquared();
        if (squaredDistance > ResetDistance * ResetDistance)
        {
            _hasMet = false;
        }
        else if (!_hasMet && squaredDistance < GreetDistance * GreetDistance && _activity.HasFreeHands)
        {
            _hasMet = true;
            _waveSecondsLeft = WaveSeconds;
            Get<StateAnimator>()!.SetBool(FigureAnimator.Waving, true);
        }
    }

    /// <summary>Turns to the hero while waving, and back afterwards.</summary>
    private void TurnTo(Vector3 heroPosition)
    {
        var shouldTurn = _waveSecondsLeft > 0 && !_activity.IsWalking;
        _turnedFraction = Math.Clamp(_turnedFraction + Clock.Delta / (shouldTurn ? TurnSeconds : -TurnSeconds), 0, 1);

        // People in queues, and those who work, are already turned by another component.
        if (Get<LooksAbout>() is not null || Get<FightPosture>() is { IsTurned: true })
            return;

        var cameraPosition = Loop.Module<MainCamera>().View.Position;
        var direction = GetDirectionBesideHero(Transform.Position, heroPosition, cameraPosition);
        Get<Posture>()!.Turn = Turning.SignedAngle(Transform.Forward, direction) * Eases.Smooth(_turnedFraction);
    }

    /// <summary>Returns a direction between the hero and the camera, so that the player sees the face as well.</summary>
    public static Vector3 GetDirectionBesideHero(Vector3 position, Vector3 heroPosition, Vector3 cameraPosition)
    {
        var toHero = (heroPosition - position) with { Y = 0 };
        var toCamera = (cameraPosition - position) with { Y = 0 };
        return Vector3.Normalize(toHero) + Vector3.Normalize(toCamera);
    }
}
