using Game.Units;

namespace Content.Units;

/// <summary>Whoever has his hands free waves to the hero as he comes by, and turns to him if he stands.</summary>
internal sealed class GreetsHero : SceneComponent
{
    private const float Seconds = 2.2f, TurnSeconds = 0.3f;

    /// <summary>Units from which on he is greeted, and at which he has gone.</summary>
    private const float Near = 4.5f, Far = 9;

    private Activity _activity = null!;
    private bool _hasMet;
    private float _waves;
    private float _turned;

    protected override void OnStart() => _activity = new Activity(Object);

    protected override void OnUpdate()
    {
        if (Loop.Module<HeroOnStage>().Hero is not { } hero)
            return;
        var toHero = hero.Transform.Position - Transform.Position;
        // He may have walked on meanwhile.
        if (_waves > 0 && (_waves -= Clock.Delta) <= 0)
            Get<StateAnimator>()!.SetBool(FigureAnimator.Waving, false);
        if (toHero.LengthSquared() > Far * Far)
        {
            _hasMet = false;
        }
        else if (!_hasMet && toHero.LengthSquared() < Near * Near && _activity.HasFreeHands)
        {
            (_hasMet, _waves) = (true, Seconds);
            Get<StateAnimator>()!.SetBool(FigureAnimator.Waving, true);
        }

        if (_waves <= 0 && _turned <= 0)
            return;
        var isTurned = _waves > 0 && !_activity.IsWalking;
        _turned = Math.Clamp(_turned + Clock.Delta / (isTurned ? TurnSeconds : -TurnSeconds), 0, 1);
        // Who looks about him in a queue has turned already, and nobody strikes a tree with his back to it.
        if (Get<LooksAbout>() is null && Get<FightsInProfile>() is not { IsTurned: true })
            Get<Posture>()!.Turn = Turning.SignedAngle(Transform.Forward, BesideHero(Transform.Position, hero.Transform.Position,
                Loop.Module<MainCamera>().View.Position)) * Eases.Smooth(_turned);
    }

    /// <summary>Where to look at the hero from, so that the player sees one's face as well.</summary>
    public static Vector3 BesideHero(Vector3 place, Vector3 hero, Vector3 player) =>
        Vector3.Normalize((hero - place) with { Y = 0 }) + Vector3.Normalize((player - place) with { Y = 0 });
}
