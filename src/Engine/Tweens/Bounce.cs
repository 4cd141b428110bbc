namespace Engine.Tweens;

/// <summary>Moves like a ball that bounces three times.</summary>
internal static class Bounce
{
    public static float EaseIn(float t, float d, float amplitude, float period) => 1 - Fall((d - t) / d);

    public static float EaseOut(float t, float d, float amplitude, float period) => Fall(t / d);

    public static float EaseInOut(float t, float d, float amplitude, float period) => t < 0.5f * d
        ? 0.5f * (1 - Fall((d - 2 * t) / d))
        : 0.5f * Fall((2 * t - d) / d) + 0.5f;

    /// <summary>
    /// The distance fallen, where 1 is the ground. Of 2.75 parts of the time, the fall takes 1, and the bounces take 1, 0.5
    /// and 0.25.
    /// </summary>
    private static float Fall(float u) => u switch
    {
        < 1 / 2.75f => 7.5625f * u * u,
        < 2 / 2.75f => Jump(u - 1.5f / 2.75f, 0.75f),
        < 2.5f / 2.75f => Jump(u - 2.25f / 2.75f, 0.9375f),
        _ => Jump(u - 2.625f / 2.75f, 0.984375f),
    };

    /// <param name="time">Time since the top of the jump, negative before it.</param>
    /// <param name="top">The value at the top.</param>
    private static float Jump(float time, float top) => 7.5625f * time * time + top;
}
