namespace Zindle.Animator.Nodes;

/// <summary>Does one thing at one time of the clip.</summary>
public abstract class AExecuteEventNode : Node
{
    /// <summary>From 0 to 1, eased.</summary>
    public float NormalizedSpawnTime { get; init; }

    public override IZindleAnimation Create() => new EventAnimation(NormalizedSpawnTime, OnEvent);

    protected abstract void OnEvent(Transform root);
}
