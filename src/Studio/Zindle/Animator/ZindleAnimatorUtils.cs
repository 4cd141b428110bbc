using System.Buffers;

namespace Zindle.Animator;

/// <summary>Finds objects and components by their paths below an animator's object.</summary>
public static class ZindleAnimatorUtils
{
    /// <param name="path">Names of children, such as "Body/Head". Empty for the root itself.</param>
    public static Transform? FindTransform(Transform root, string path) =>
        path.Length == 0 ? root : root.Object.Find(path)?.Transform;

    public static bool TryFindComponent<T>(Transform root, string path, out T? component) where T : class
    {
        component = FindTransform(root, path)?.Object.Get<T>();
        return component is not null;
    }

    /// <summary>Returns the component at each path, if there is one. Without paths, returns that of the root.</summary>
    public static T[] FindComponents<T>(Transform root, string[] paths) where T : class
    {
        using var _ = FindComponents(root, paths, out ReadOnlySpan<T> view);
        return view.ToArray();
    }

    /// <summary>
    /// Finds the component at each path without allocating an array. The view is valid until the result is disposed.
    /// </summary>
    public static ArrayDisposable<T> FindComponents<T>(Transform root, string[] paths, out ReadOnlySpan<T> view)
        where T : class
    {
        var array = ArrayPool<T>.Shared.Rent(Math.Max(1, paths.Length));
        var count = 0;
        if (paths.Length == 0 && TryFindComponent<T>(root, "", out var rootComponent))
            array[count++] = rootComponent!;

        foreach (var path in paths)
        {
            if (path.Length > 0 && TryFindComponent<T>(root, path, out var component))
                array[count++] = component!;
        }

        view = array.AsSpan(0, count);
        return new ArrayDisposable<T>(array);
    }

    /// <summary>
    /// Adds components to a list. <paramref name="allChild"/> also adds everything below the paths or, without paths,
    /// everything below the root, but not the root's own component.
    /// </summary>
    public static void FindComponents<T>(Transform root, string[] paths, bool allChild, bool includeInactive,
        List<T> list) where T : class
    {
        foreach (var path in paths)
        {
            if (FindTransform(root, path) is not { } target || !IsIncluded(target.Object))
                continue;

            if (allChild)
                target.Object.GetAllInChildren(list, includeInactive);
            else if (target.Object.Get<T>() is { } component)
                list.Add(component);
        }

        if (paths.Length > 0 || !allChild)
            return;

        foreach (var child in root.Object.Children)
        {
            if (IsIncluded(child))
                child.GetAllInChildren(list, includeInactive);
        }

        bool IsIncluded(SceneObject candidate) => includeInactive || candidate.IsActiveInHierarchy;
    }
}

/// <summary>An array from the shared pool, which gets it back when this is disposed.</summary>
public readonly struct ArrayDisposable<T>(T[] array) : IDisposable
{
    public void Dispose() => ArrayPool<T>.Shared.Return(array, clearArray: true);
}
