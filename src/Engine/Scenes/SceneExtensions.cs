using System.Diagnostics.CodeAnalysis;
using Engine.Loop;

namespace Engine.Scenes;

public static class SceneExtensions
{
    /// <summary>Whether the target is neither null nor destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? target) => target is { IsDestroyed: false };

    /// <inheritdoc cref="Exists(SceneObject?)"/>
    public static bool Exists([NotNullWhen(true)] this SceneComponent? target) =>
        target is { IsGone: false };

    /// <inheritdoc cref="Exists(SceneObject?)"/>
    public static bool Exists([NotNullWhen(true)] this Transform? target) => target is { Object.IsDestroyed: false };

    /// <summary>Destroys the object after this many seconds of game time.</summary>
    public static void DestroyAfter(this SceneObject target, double seconds) =>
        GameLoop.Current.Timers.After(seconds, target.Destroy).EndWith(target);

    /// <summary>Ends a subscription, tween or timed call together with the object.</summary>
    public static T EndWith<T>(this T item, SceneObject owner) where T : IDisposable
    {
        // Tasks check their owner themselves. There may be thousands during its life, and a list of them would only
        // grow.
        if (item is LoopTask task)
            task.TieTo(owner);
        else
            owner.Lifetime.Add(item);
        return item;
    }

    /// <inheritdoc cref="EndWith{T}(T,SceneObject)"/>
    public static T EndWith<T>(this T item, SceneComponent owner) where T : IDisposable
    {
        if (item is LoopTask task)
            task.TieTo(owner);
        else
            owner.Lifetime.Add(item);
        return item;
    }
}
