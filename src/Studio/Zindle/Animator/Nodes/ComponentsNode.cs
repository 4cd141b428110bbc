namespace Zindle.Animator.Nodes;

/// <summary>Does something to components, looked up anew each time.</summary>
public abstract class ComponentsNode<T> : AChildComponentNode<T> where T : class
{
    /// <summary>The animator's own object counts too.</summary>
    public bool UseRoot { get; init; } = true;

    /// <summary>The list is lent until what comes back is disposed.</summary>
    protected ListLease<T> Find(Transform root, out List<T> components)
    {
        var loan = ListPool<T>.Get(out components);
        if (UseRoot && root.Object.Get<T>() is { } own)
            components.Add(own);
        Find(root, components);
        return loan;
    }
}
