namespace Zindle.Animator;

/// <summary>The eases of clips. They stand in the engine's table, where tweens find them too.</summary>
public static class EaseManager
{
    public static EaseFunction DefaultFunction => Eases.Default;

    /// <summary>A slot for each <see cref="EEaseType"/>, empty where the default applies.</summary>
    public static IReadOnlyList<EaseFunction?> EaseFunctions => Eases.Functions;

    public static EaseFunction GetEaseFunction(EEaseType ease) => Eases.Get(ease);
}
