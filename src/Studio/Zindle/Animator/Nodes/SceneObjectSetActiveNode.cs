namespace Zindle.Animator.Nodes;

/// <summary>
/// Switches objects on or off: all children, those at the paths or, if there are none, the animator's own.
/// </summary>
public sealed class SceneObjectSetActiveNode : AExecuteEventNode
{
    public bool SetActive { get; init; } = true;

    public bool AllChild { get; init; }

    public string[] SceneObjectPaths { get; init; } = [];

    protected override void OnEvent(Transform root)
    {
        SceneObject[] targets = AllChild
            ? [.. root.Object.Children]
            : [.. SceneObjectPaths.Select(root.Object.Find).OfType<SceneObject>()];
        if (targets.Length == 0 && (AllChild || SceneObjectPaths.Length == 0))
            targets = [root.Object];
        foreach (var target in targets)
            target.Active = SetActive;
    }
}
