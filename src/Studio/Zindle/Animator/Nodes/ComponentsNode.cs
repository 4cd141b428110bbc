namespace Zindle.Animator.Nodes;

/// <summary>Base class for nodes that affect components, which are searched in every update.</summary>
public abstract class ComponentsNode<T> : Node where T : class
{
    /// <summary>Whether the animator's own object is included.</summary>
    public bool UseRoot { get; init; } = true;

    /// <summary>Whether everything below the paths is included or, without paths, everything below the animator.</summary>
    public bool AllChild { get; init; } = true;

    public string[] ComponentPaths { get; init; } = [];

    protected abstract class AComponentsAnimation(ComponentsNode<T> node) : IZindleAnimation
    {
        public virtual void OnBegin(Transform root) => OnUpdate(0, root);

        public virtual void OnUpdate(float time, Transform root)
        {
            if (node.UseRoot && root.Object.Get<T>() is { } rootComponent)
                OnUpdate(time, root, rootComponent);

            using var _ = ListPool<T>.Get(out var components);
            ZindleAnimatorUtils.FindComponents(root, node.ComponentPaths, node.AllChild, includeInactive: false, components);
            foreach (var component in components)
                OnUpdate(time, root, component);
        }

        protected abstract void OnUpdate(float time, Transform root, T component);
    }
}
