namespace Engine.Scenes;

/// <summary>Finds components and objects in the tree.</summary>
public sealed partial class SceneObject
{
    /// <summary>The first component of this class or interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in Components)
        {
            if (component is T match)
                return match;
        }

        return null;
    }

    /// <summary>The first matching component on this object or its descendants, depth first.</summary>
    public T? GetInChildren<T>(bool withInactive = false) where T : class
    {
        if (!withInactive && !_active)
            return null;
        if (Get<T>() is { } ownMatch)
            return ownMatch;

        foreach (var child in Children)
        {
            if (child.GetInChildren<T>(withInactive) is { } match)
                return match;
        }

        return null;
    }

    /// <summary>Adds all matching components on this object and its descendants to the list, depth first.</summary>
    public void GetAllInChildren<T>(List<T> results, bool withInactive = false) where T : class
    {
        if (!withInactive && !_active)
            return;

        foreach (var component in Components)
        {
            if (component is T match)
                results.Add(match);
        }

        foreach (var child in Children)
            child.GetAllInChildren(results, withInactive);
    }

    /// <inheritdoc cref="GetAllInChildren{T}(List{T},bool)"/>
    public List<T> GetAllInChildren<T>(bool withInactive = false) where T : class
    {
        var results = new List<T>();
        GetAllInChildren(results, withInactive);
        return results;
    }

    /// <summary>The first matching component on this object or its ancestors.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var target = this; target is not null; target = target.Parent)
        {
            if (target.Get<T>() is { } match)
                return match;
        }

        return null;
    }

    /// <summary>A descendant by a path of names such as "Body/Head". Inactive objects count as well.</summary>
    public SceneObject? Find(string path)
    {
        var target = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            var child = target.FindChild(path.AsSpan(part));
            if (child is null)
                return null;

            target = child;
        }

        return target;
    }

    private SceneObject? FindChild(ReadOnlySpan<char> name)
    {
        foreach (var child in Children)
        {
            if (name.SequenceEqual(child.Name))
                return child;
        }

        return null;
    }
}
