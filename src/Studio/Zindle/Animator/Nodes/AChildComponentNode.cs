/*
 * Searches the components of a node in OnBegin and passes that same list to the overloads that
 * subclasses implement. GetDuration and OnUpdate only read the list, so they need an earlier
 * OnBegin, and objects that appear later are not noticed until the clip begins again.
 */
using Brenmoor.Zindle.Library.Runtime.Native;

namespace Zindle.Animator.Nodes;

/// <summary>Base class for nodes that affect components, which are searched when the clip begins.</summary>
public abstract class AChildComponentNode<T> : Node where T : class
{
    /// <inheritdoc cref="ComponentsNode{T}.AllChild"/>
    public bool AllChild { get; init; } = true;

    /// <summary>Paths of the objects with components.</summary>
    public string[] ComponentPaths { get; init; } = [];

    protected abstract class AChildComponentAnimation(AChildComponentNode<T> node) : IZindleAnimation
    {
        private readonly List<T> _components = [];

        public void OnBegin(Transform root)
        {
            // OnBegin runs again for each loop, so the finds of the previous pass are dropped
            // first.
            _components.Clear();
            ZindleAnimatorUtils.FindComponents(root, node.ComponentPaths, node.AllChild, includeInactive: false, _components);
            OnBegin(root, _components.AsSpan());
        }

        public float GetDuration(Transform root) => GetDuration(root, _components.AsSpan());

        public void OnUpdate(float time, Transform root) => OnUpdate(time, root, _components.AsSpan());

        protected abstract void OnBegin(Transform root, ReadOnlySpan<T> components);

        protected virtual float GetDuration(Transform root, ReadOnlySpan<T> components) => -1;

        /// <summary>
        /// The components have the same order as in OnBegin, so a subclass can store values by
        /// index.
        /// </summary>
        protected abstract void OnUpdate(float time, Transform root, ReadOnlySpan<T> components);
    }
}
