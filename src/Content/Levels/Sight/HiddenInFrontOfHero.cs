using Game.World;

namespace Content.Levels;

/// <summary>
/// Hides a flying object while it is between the camera and the hero. So close to the camera, it would cover half the
/// screen.
/// </summary>
internal sealed class HiddenInFrontOfHero : SceneComponent
{
    private const float FadeSeconds = 0.2f;

    /// <summary>
    /// Distance behind the hero, in world units, below which the object is hidden. It reappears at twice the distance, so
    /// that it doesn't flicker.
    /// </summary>
    private const float MinDistanceBehindHero = 3;

    private List<MeshRenderer> _parts = [];
    private float _opacity = 1;

    protected override void OnStart() => _parts = Object.GetAllInChildren<MeshRenderer>();

    protected override void OnUpdate()
    {
        var fadeSeconds = IsInFrontOfHero() ? -FadeSeconds : FadeSeconds;
        _opacity = Math.Clamp(_opacity + Clock.Delta / fadeSeconds, 0, 1);
        foreach (var part in _parts)
            part.Visibility = _opacity;
    }

    private bool IsInFrontOfHero()
    {
        if (Loop.Module<HeroLocator>().Hero is not { } hero)
            return false;

        var fromHero = Loop.Module<MainCamera>().View.ToViewDirection(Transform.Position - hero.Transform.Position);
        var minDistance = _opacity < 1 ? 2 * MinDistanceBehindHero : MinDistanceBehindHero;
        return fromHero.Z < minDistance;
    }
}
