using Content.Clips;

namespace Content.Moments;

/// <summary>
/// A red ring on the ground, as wide as the next blow. It has filled when the blow falls: quick people are gone by
/// then.
/// </summary>
public sealed class BlowForetold(StateAnimator striker, float radius) : SceneComponent
{
    private static readonly Color Threat = Color.Hex("#FF2A2A");

    private readonly SceneObject _ring = new("Threat")
    {
        Active = false,
        Transform = { LocalPosition = new Vector3(0, 0.08f, 0) },
        Components = { Light(radius, hole: 0.9f, Threat) },
        Children =
        {
            new SceneObject("Filling")
            {
                Components = { Light(radius, hole: 0.01f, Threat.WithAlpha(0.4f), new Curve { { 0, 0.1f }, { 1, 1 } }) },
            },
        },
    };

    protected override void OnStart()
    {
        Object.Add(_ring);
        striker.Happened += happened =>
        {
            if (happened.Name is BattleClips.Raised or PeopleClips.Blow)
                Threaten(happened.Name == BattleClips.Raised);
        };
    }

    private void Threaten(bool isRaised)
    {
        _ring.Active = isRaised;
        // He stands firm meanwhile: a ring that ran after people would warn nobody.
        if (Get<NavigationAgent>() is { } agent)
            agent.IsStopped = isRaised;
    }

    private static Gleam Light(float radius, float hole, Color color, Curve? growth = null) => new()
    {
        Size = new Vector2(radius),
        Hole = hole,
        Color = color,
        Seconds = BattleClips.CrushWarning,
        Strength = new Curve { { 0, 0 }, { 0.12f, 1 } },
        Growth = growth ?? new Curve { { 0, 1 } },
        // It has to stay red on white stone.
        Shine = 0,
        Softness = 0.3f,
    };
}
