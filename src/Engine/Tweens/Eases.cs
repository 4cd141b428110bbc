namespace Engine.Tweens;

/// <param name="overshootOrAmplitude">The overshoot of Back, the amplitude of Elastic, or the number of moves of
/// Flash.</param>
/// <param name="period">The period of Elastic, where 0 is the default, or the weight of Flash.</param>
public delegate float EaseFunction(float time, float duration, float overshootOrAmplitude, float period);

/// <summary>The easing functions of tweens and clips.</summary>
public static class Eases
{
    public const float DefaultOvershoot = 1.70158f;

    public static readonly EaseFunction Default = (t, d, _, _) => OutQuad(t / d);

    private static readonly EaseFunction?[] Table =
    [
        null,

        // Linear
        (t, d, _, _) => t / d,

        // Sine
        (t, d, _, _) => 1 - MathF.Cos(t / d * (MathF.PI / 2)),
        (t, d, _, _) => MathF.Sin(t / d * (MathF.PI / 2)),
        (t, d, _, _) => -0.5f * (MathF.Cos(MathF.PI * t / d) - 1),

        // Quad, Cubic, Quart and Quint
        In(2), Out(2), InOut(2),
        In(3), Out(3), InOut(3),
        In(4), Out(4), InOut(4),
        In(5), Out(5), InOut(5),

        // Expo
        (t, d, _, _) => t == 0 ? 0 : MathF.Pow(2, 10 * (t / d - 1)),
        (t, d, _, _) => IsEnd(t - d) ? 1 : 1 - MathF.Pow(2, -10 * t / d),
        InOutExpo,

        // Circ
        (t, d, _, _) => -(MathF.Sqrt(1 - Square(t / d)) - 1),
        (t, d, _, _) => MathF.Sqrt(1 - Square(t / d - 1)),
        InOutCirc,

        // Elastic
        ElasticEase.In, ElasticEase.Out, ElasticEase.InOut,

        // Back
        (t, d, a, _) => Square(t / d) * ((a + 1) * (t / d) - a),
        (t, d, a, _) => Square(t / d - 1) * ((a + 1) * (t / d - 1) + a) + 1,
        InOutBack,

        // Bounce and Flash
        Bounce.EaseIn, Bounce.EaseOut, Bounce.EaseInOut,
        Flash.Ease, Flash.EaseIn, Flash.EaseOut, Flash.EaseInOut,

        // The two reserved names
        null,
        null,
    ];

    /// <summary>One entry for each <see cref="Ease"/>. Null stands for the default.</summary>
    public static IReadOnlyList<EaseFunction?> Functions => Table;

    public static EaseFunction Get(Ease ease) => Table[(int)ease] ?? Default;

    /// <summary>The progress of a change, for a time from 0 to 1.</summary>
    public static float At(Ease ease, float time) => Get(ease)(time, duration: 1, DefaultOvershoot, period: 0);

    /// <summary>Smoothstep from 0 to 1. For values that can reverse at any time, which a tween can't.</summary>
    public static float Smooth(float fraction) => fraction * fraction * (3 - 2 * fraction);

    /// <summary>Exponential smoothing towards a target that may move. It doesn't depend on the frame rate.</summary>
    /// <param name="timeConstant">Seconds after which about two thirds of the distance are covered.</param>
    /// <returns>The fraction of the distance that is covered in the given time.</returns>
    public static float SmoothingFactor(float seconds, float timeConstant) => 1 - MathF.Exp(-seconds / timeConstant);

    /// <summary>Exponential smoothing with a minimum speed, so that the target is reached.</summary>
    /// <param name="minSpeed">In units per second.</param>
    /// <returns>The new value.</returns>
    public static float Approach(float from, float to, float seconds, float timeConstant, float minSpeed)
    {
        var distance = to - from;
        var step = MathF.Max(MathF.Abs(distance) * SmoothingFactor(seconds, timeConstant), minSpeed * seconds);
        return from + Math.Clamp(distance, -step, step);
    }

    internal static bool IsEnd(float difference) => MathF.Abs(difference) < 0.00001f;

    internal static float OutQuad(float u) => -u * (u - 2);

    private static float Square(float value) => value * value;

    private static float Power(float value, int exponent)
    {
        var result = value;
        for (var i = 1; i < exponent; i++)
            result *= value;
        return result;
    }

    private static EaseFunction In(int exponent) => (t, d, _, _) => Power(t / d, exponent);

    private static EaseFunction Out(int exponent) => (t, d, _, _) => 1 - Power(1 - t / d, exponent);

    private static EaseFunction InOut(int exponent) => (t, d, _, _) =>
    {
        var v = t / (0.5f * d);
        return v < 1 ? 0.5f * Power(v, exponent) : 1 - 0.5f * Power(2 - v, exponent);
    };

    private static float InOutExpo(float t, float d, float amplitude, float period)
    {
        if (t == 0)
            return 0;
        if (IsEnd(t - d))
            return 1;

        var v = t / (0.5f * d);
        return v < 1 ? 0.5f * MathF.Pow(2, 10 * (v - 1)) : 0.5f * (2 - MathF.Pow(2, -10 * (v - 1)));
    }

    private static float InOutCirc(float t, float d, float amplitude, float period)
    {
        var v = t / (0.5f * d);
        return v < 1 ? -0.5f * (MathF.Sqrt(1 - v * v) - 1) : 0.5f * (MathF.Sqrt(1 - Square(v - 2)) + 1);
    }

    private static float InOutBack(float t, float d, float overshoot, float period)
    {
        // Each half overshoots as far as InBack and OutBack do.
        var b = overshoot * 1.525f;
        var v = t / (0.5f * d);
        return v < 1 ? 0.5f * v * v * ((b + 1) * v - b) : 0.5f * (Square(v - 2) * ((b + 1) * (v - 2) + b) + 2);
    }
}
