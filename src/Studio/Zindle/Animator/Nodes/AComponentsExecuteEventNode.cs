namespace Zindle.Animator.Nodes;

/// <summary>Does one thing to components at one time of the clip.</summary>
public abstract class AComponentsExecuteEventNode<T> : ComponentsNode<T> where T : class
{
    /// <inheritdoc cref="AExecuteEventNode.NormalizedSpawnTime"/>
    public float NormalizedSpawnTime { get; init; }

    public override IZindleAnimation Create() => new EventAnimation(NormalizedSpawnTime, root =>
    {
        using var _ = Find(root, out var components);
        foreach (var component in components)
            OnEvent(root, component);
    });

    protected abstract void OnEvent(Transform root, T component);
}
