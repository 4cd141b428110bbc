using Game.Units;
using Game.World;

namespace Content.Units;

/// <summary>Lets people with free hands wave to the hero when he comes near, and turn to him if they stand.</summary>
internal sealed class GreetsHero : SceneComponent
{
    private const float Seconds = 2.2f, TurnSeconds = 0.3f;

    /// <summary>Distance in world units at which the hero is greeted, and beyond which he can be greeted again.</summary>
    private const float GreetDistance = 4.5f, ResetDistance = 9;

    private Activity _activity = null!;
    private bool _hasMet;
    private float _waveSecondsLeft;
    private float _turned;

    protected override void OnStart() => _activity = new Activity(Object);

    protected override void OnUpdate()
    {
        if (Loop.Module<HeroLocator>().Hero is not { } hero)
            return;

        var toHero = hero.Transform.Position - Transform.Position;

        // Waving ends even if the hero has gone.
        if (_waveSecondsLeft > 0 && (_waveSecondsLeft -= Clock.Delta) <= 0)
            Get<StateAnimator>()!.SetBool(FigureAnimator.Waving, false);
        if (toHero.LengthSquared() > ResetDistance * ResetDistance)
        {
            _hasMet = false;
        }
        else if (!_hasMet && toHero.LengthSquared() < GreetDistance * GreetDistance && _activity.HasFreeHands)
        {
            _hasMet = true;
            _waveSecondsLeft = Seconds;
            Get<StateAnimator>()!.SetBool(FigureAnimator.Waving, true);
        }

        if (_waveSecondsLeft <= 0 && _turned <= 0)
            return;

        var isTurned = _waveSecondsLeft > 0 && !_activity.IsWalking;
        _turned = Math.Clamp(_turned + Clock.Delta / (isTurned ? TurnSeconds : -TurnSeconds), 0, 1);

        // People in queues, and those who work, are already turned by another component.
        if (Get<LooksAbout>() is null && Get<FightPosture>() is not { IsTurned: true })
        {
            Get<Posture>()!.Turn = Turning.SignedAngle(Transform.Forward, BesideHero(Transform.Position, hero.Transform.Position,
                Loop.Module<MainCamera>().View.Position)) * Eases.Smooth(_turned);
        }
    }

    /// <summary>Returns a direction between the hero and the camera, so that the player sees the face as well.</summary>
    public static Vector3 BesideHero(Vector3 place, Vector3 hero, Vector3 player) =>
        Vector3.Normalize((hero - place) with { Y = 0 }) + Vector3.Normalize((player - place) with { Y = 0 });
}
