namespace Zindle.Animator;

/// <summary>The easing functions of clips, which are also those of tweens.</summary>
public static class EaseManager
{
    public static EaseFunction DefaultFunction => Eases.Default;

    /// <summary>The functions by <see cref="EEaseType"/>, or null where the default applies.</summary>
    public static IReadOnlyList<EaseFunction?> EaseFunctions => Eases.Functions;

    public static EaseFunction GetEaseFunction(EEaseType ease) => Eases.Get(ease);

    public static float Evaluate(EEaseType ease, float time, float duration, float overshootOrAmplitude, float period) =>
        GetEaseFunction(ease)(time, duration, overshootOrAmplitude, period);
}
