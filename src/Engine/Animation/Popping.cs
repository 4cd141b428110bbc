using Engine.Scenes;
using Engine.Tweens;

namespace Engine.Animation;

/// <summary>
/// How things come into sight and go: at once nearly as large as they are. A growing dot is nothing to look at.
/// </summary>
public static class Popping
{
    public const float SecondsIn = 0.15f;
    public const float SecondsOut = 0.08f;

    private const float Smallest = 0.7f;

    /// <summary>Sizes on the way in, a little too large before the end.</summary>
    public static readonly Curve In = new() { { 0, Smallest }, { 0.6f, 1.08f, Ease.OutQuad }, { 1, 1, Ease.InOutSine } };

    /// <summary>Sizes on the way out. Whoever goes is taken away at the end.</summary>
    public static readonly Curve Out = new() { { 0, 1 }, { 1, Smallest, Ease.InQuad } };

    public static Tween PopTo(this Transform transform, float scale) => transform.PopTo(new Vector3(scale));

    public static Tween PopTo(this Transform transform, Vector3 scale) => Change
        .Value(0, 1f, SecondsIn, time => transform.LocalScale = scale * In.At(time)).Eased(Ease.Linear).Of(transform);
}
