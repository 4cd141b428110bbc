using Engine.Scenes;

namespace Engine.Tweens;

/// <summary>
/// Settings of a tween, to be made before it begins. <c>EndWith(owner)</c> kills it together with its owner.
/// </summary>
public static class TweenSettings
{
    public static T Eased<T>(this T tween, Ease ease) where T : Tween
    {
        tween.Ease = Eases.Get(ease);
        return tween;
    }

    public static T Delayed<T>(this T tween, float seconds) where T : Tween
    {
        tween.Delay = Math.Max(0, seconds);
        return tween;
    }

    public static T Looped<T>(this T tween, int rounds = Tween.Endless, Repeat repeat = Repeat.Restart) where T : Tween
    {
        tween.Rounds = rounds < 0 ? Tween.Endless : Math.Max(1, rounds);
        tween.Repeat = repeat;
        return tween;
    }

    /// <summary>Uses unscaled time, so that it also runs while the game is paused.</summary>
    public static T Unscaled<T>(this T tween) where T : Tween
    {
        tween.IsUnscaled = true;
        return tween;
    }

    /// <summary>Waits for <see cref="Loop.LoopTask.Resume"/>.</summary>
    public static T Paused<T>(this T tween) where T : Tween
    {
        tween.Pause();
        return tween;
    }

    public static T For<T>(this T tween, object target) where T : Tween
    {
        tween.Target = target;
        return tween;
    }

    public static T Named<T>(this T tween, object id) where T : Tween
    {
        tween.Id = id;
        return tween;
    }

    /// <summary>Called at the end, but not if the tween is killed or its owner is destroyed.</summary>
    public static T OnComplete<T>(this T tween, Action call) where T : Tween
    {
        tween.Completed += call;
        return tween;
    }

    /// <summary>Sets the target. If it belongs to a scene, the tween is killed together with it.</summary>
    internal static Tween TiedTo(this Tween tween, object target)
    {
        tween.Target = target;
        if (target is Transform transform)
            tween.EndWith(transform.Object);
        else if (target is SceneComponent component)
            tween.EndWith(component);
        return tween;
    }
}
