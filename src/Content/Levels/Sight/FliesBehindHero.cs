using Game.Units;

namespace Content.Levels;

/// <summary>What flies is gone while it is before the hero: so close to the eye it would cover half the picture.</summary>
internal sealed class FliesBehindHero : SceneComponent
{
    private const float FadeSeconds = 0.2f;

    /// <summary>Units by which it is farther away than he, twice as many before it comes back: else it would flicker.</summary>
    private const float Behind = 3;

    private List<MeshRenderer> _parts = [];
    private float _presence = 1;

    protected override void OnStart() => _parts = Object.GetAllInChildren<MeshRenderer>();

    protected override void OnUpdate()
    {
        _presence = Math.Clamp(_presence + Clock.Delta / (IsBeforeHero() ? -FadeSeconds : FadeSeconds), 0, 1);
        foreach (var part in _parts)
            part.Presence = _presence;
    }

    private bool IsBeforeHero() => Loop.Module<HeroOnStage>().Hero is { } hero
        && Loop.Module<MainCamera>().View.Seen(Transform.Position - hero.Transform.Position).Z < (_presence < 1 ? 2 * Behind : Behind);
}
