using Content.Moments;

namespace Content.Effects;

/// <summary>Launches fireworks, one after the other, as long as it is active.</summary>
/// <param name="halfSize">Half the size of the space in which they burst.</param>
internal sealed class Fireworks(Vector3 halfSize) : SceneComponent
{
    private const float SecondsBetweenRockets = 1.7f;

    private float _secondsToNext;

    protected override void OnUpdate()
    {
        _secondsToNext -= Clock.Delta;
        if (_secondsToNext > 0)
            return;

        _secondsToNext = SecondsBetweenRockets * (0.5f + Loop.Random.NextSingle());
        Launch(Loop.Random, Transform.Position, halfSize);
    }

    public static void Launch(Random random, Vector3 center, Vector3 halfSize)
    {
        var offset = new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 2 - Vector3.One;
        MomentEffects.Rockets[random.Next(MomentEffects.Rockets.Count)].Show(center + halfSize * offset);
    }
}
