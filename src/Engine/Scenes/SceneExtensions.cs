using System.Diagnostics.CodeAnalysis;
using Engine.Loop;

namespace Engine.Scenes;

public static class SceneExtensions
{
    /// <summary>False for null and for what was destroyed: the one test for both.</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? target) => target is { IsDestroyed: false };

    /// <inheritdoc cref="Exists(SceneObject?)"/>
    public static bool Exists([NotNullWhen(true)] this SceneComponent? target) =>
        target is { IsAbsent: false };

    /// <inheritdoc cref="Exists(SceneObject?)"/>
    public static bool Exists([NotNullWhen(true)] this Transform? target) => target is { Object.IsDestroyed: false };

    /// <summary>Destroys the object after so many seconds of game time.</summary>
    public static void DestroyAfter(this SceneObject target, double seconds) =>
        GameLoop.Current.Timers.After(seconds, target.Destroy).EndWith(target);

    /// <summary>Ends the subscription, tween or call together with the object.</summary>
    public static T EndWith<T>(this T item, SceneObject owner) where T : IDisposable
    {
        // Tasks look at their owner themselves: thousands of them may pass during its life.
        if (item is LoopTask task)
            task.TieTo(owner);
        else
            owner.Lifetime.Add(item);
        return item;
    }

    /// <inheritdoc cref="EndWith{T}(T,SceneObject)"/>
    public static T EndWith<T>(this T item, SceneComponent owner) where T : IDisposable
    {
        // Tasks look at their owner themselves: thousands of them may pass during its life.
        if (item is LoopTask task)
            task.TieTo(owner);
        else
            owner.Lifetime.Add(item);
        return item;
    }
}
