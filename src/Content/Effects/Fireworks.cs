using Content.Moments;

namespace Content.Effects;

/// <summary>Somebody feasts there: one rocket after the other, as long as it stands.</summary>
/// <param name="half">Half the room in which they burst.</param>
internal sealed class Fireworks(Vector3 half) : SceneComponent
{
    private const float SecondsBetweenRockets = 1.7f;

    private float _next;

    protected override void OnUpdate()
    {
        if ((_next -= Clock.Delta) > 0)
            return;
        _next = SecondsBetweenRockets * (0.5f + Loop.Random.NextSingle());
        Launch(Loop.Random, Transform.Position, half);
    }

    public static void Launch(Random random, Vector3 middle, Vector3 half)
    {
        var aside = new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 2 - Vector3.One;
        MomentEffects.Rockets[random.Next(MomentEffects.Rockets.Count)].Show(middle + half * aside);
    }
}
