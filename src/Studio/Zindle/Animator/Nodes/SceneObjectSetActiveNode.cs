/*
 * Switches objects on or off in two steps that share one list: OnBegin looks up the targets, and
 * OnEvent sets their active state. Paths that lead to no object are skipped.
 */
namespace Zindle.Animator.Nodes;

/// <summary>
/// Activates or deactivates objects: all children, or those at the paths. If there are no children or no paths, it is the
/// animator's own object.
/// </summary>
public sealed class SceneObjectSetActiveNode : AExecuteEventNode
{
    public bool SetActive { get; init; } = true;

    public bool AllChild { get; init; }

    public string[] SceneObjectPaths { get; init; } = [];

    public override IZindleAnimation Create() => new SetActiveAnimation(this);

    private sealed class SetActiveAnimation(SceneObjectSetActiveNode node) : AEventAnimation(node)
    {
        private readonly List<SceneObject> _sceneObjects = [];

        public override void OnBegin(Transform root)
        {
            base.OnBegin(root);
            // A looping clip calls OnBegin again on each pass, so the list would otherwise collect
            // duplicates.
            _sceneObjects.Clear();
            if (node.AllChild)
            {
                _sceneObjects.AddRange(root.Object.Children);
                return;
            }

            foreach (var path in node.SceneObjectPaths)
            {
                if (root.Object.Find(path) is { } sceneObject)
                    _sceneObjects.Add(sceneObject);
            }
        }

        protected override void OnEvent(Transform root)
        {
            // If paths are given but none is found, the root is left alone.
            if (_sceneObjects.Count == 0 && (node.AllChild || node.SceneObjectPaths.Length == 0))
                root.Object.Active = node.SetActive;

            foreach (var target in _sceneObjects)
            {
                // A target found in OnBegin can be destroyed before the event.
                if (target.Exists())
                    target.Active = node.SetActive;
            }
        }
    }
}
