using System.Buffers;

namespace Zindle.Animator;

/// <summary>Finds what the paths of a clip's nodes name, from the animator's object down.</summary>
public static class ZindleAnimatorUtils
{
    /// <param name="path">Names of children such as "Body/Head"; empty for the root itself.</param>
    public static Transform? FindTransform(Transform root, string path) =>
        path.Length == 0 ? root : root.Object.Find(path)?.Transform;

    public static bool TryFindComponent<T>(Transform root, string path, out T? component) where T : class
    {
        component = FindTransform(root, path)?.Object.Get<T>();
        return component is not null;
    }

    /// <summary>One for each path that leads to one; the root's own if there are no paths.</summary>
    public static T[] FindComponents<T>(Transform root, string[] paths) where T : class
    {
        using var _ = FindComponents(root, paths, out ReadOnlySpan<T> view);
        return view.ToArray();
    }

    /// <summary>The same without a new array. The view is good until the result is disposed.</summary>
    public static ArrayDisposable<T> FindComponents<T>(Transform root, string[] paths, out ReadOnlySpan<T> view)
        where T : class
    {
        var array = ArrayPool<T>.Shared.Rent(Math.Max(1, paths.Length));
        var count = 0;
        if (paths.Length == 0 && TryFindComponent<T>(root, "", out var own))
            array[count++] = own!;
        foreach (var path in paths)
        {
            if (path.Length > 0 && TryFindComponent<T>(root, path, out var found))
                array[count++] = found!;
        }

        view = array.AsSpan(0, count);
        return new ArrayDisposable<T>(array);
    }

    /// <summary>
    /// Adds to the list. With <paramref name="allChild"/> everything below the paths counts too or, without paths,
    /// everything below the root, but not the root itself.
    /// </summary>
    public static void FindComponents<T>(Transform root, string[] paths, bool allChild, bool includeInactive,
        List<T> list) where T : class
    {
        foreach (var path in paths)
        {
            if (FindTransform(root, path) is not { } at || !IsUsable(at.Object))
                continue;
            if (allChild)
                at.Object.GetAllInChildren(list, includeInactive);
            else if (at.Object.Get<T>() is { } found)
                list.Add(found);
        }

        if (paths.Length > 0 || !allChild)
            return;
        foreach (var child in root.Object.Children)
        {
            if (IsUsable(child))
                child.GetAllInChildren(list, includeInactive);
        }

        bool IsUsable(SceneObject candidate) => includeInactive || candidate.IsActiveInHierarchy;
    }
}

/// <summary>An array borrowed from the shared pool; disposing gives it back.</summary>
public readonly struct ArrayDisposable<T>(T[] array) : IDisposable
{
    public void Dispose() => ArrayPool<T>.Shared.Return(array, clearArray: true);
}
