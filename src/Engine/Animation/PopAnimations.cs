using Engine.Scenes;
using Engine.Tweens;

namespace Engine.Animation;

/// <summary>
/// Scale animations for appearing and disappearing. They begin and end at <see cref="MinScale"/>, since growing from a
/// dot looks poor.
/// </summary>
public static class PopAnimations
{
    public const float SecondsIn = 0.15f;
    public const float SecondsOut = 0.08f;

    private const float MinScale = 0.7f;

    /// <summary>Scale while appearing, with a slight overshoot.</summary>
    public static readonly Curve In = new() { { 0, MinScale }, { 0.6f, 1.08f, Ease.OutQuad }, { 1, 1, Ease.InOutSine } };

    /// <summary>Scale while disappearing. The caller has to remove the object at the end.</summary>
    public static readonly Curve Out = new() { { 0, 1 }, { 1, MinScale, Ease.InQuad } };

    public static Tween PopTo(this Transform transform, float scale) => transform.PopTo(new Vector3(scale));

    public static Tween PopTo(this Transform transform, Vector3 scale) => Change
        .Value(0, 1f, SecondsIn, time => transform.LocalScale = scale * In.At(time))
        .Eased(Ease.Linear)
        .TiedTo(transform);
}
