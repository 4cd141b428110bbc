using Engine.Scenes;

namespace Zindle.Animator.Nodes;

/// <summary>What a clip does to the object of its animator. Many animators share it, so it keeps nothing of its own.</summary>
public abstract class Node
{
    /// <param name="time">From 0 to 1 and eased, so that it may go beyond both.</param>
    public abstract void Update(float time, Transform root);
}
