using Engine.Logging;

namespace Engine.Scenes;

/// <summary>A loaded scene: its root objects, and what has to be disposed before them.</summary>
public sealed class Scene
{
    private readonly List<IDisposable> _disposedBeforeObjects = [];

    internal Scene(Stage stage, string name)
    {
        Stage = stage;
        Name = name;
        OpenFrame = stage.Loop.Clock.Frame;
        Roots = new ChildList(this);
    }

    public Stage Stage { get; }

    public string Name { get; }

    public ChildList Roots { get; }

    /// <summary>The number of the frame in which it was opened.</summary>
    public long OpenFrame { get; }

    /// <summary>
    /// Whether the scene is being closed with everything in it. Objects that disappear now need no effects or sounds.
    /// </summary>
    public bool IsClosing { get; internal set; }

    public SceneObject Add(SceneObject root)
    {
        Roots.Add(root);
        return root;
    }

    /// <summary>
    /// Disposes an item before the scene's objects are destroyed, such as the level's container. The last one added is
    /// disposed first.
    /// </summary>
    public void DisposeBeforeObjects(IDisposable item) => _disposedBeforeObjects.Add(item);

    internal void Close()
    {
        IsClosing = true;
        for (var i = _disposedBeforeObjects.Count - 1; i >= 0; i--)
        {
            try
            {
                _disposedBeforeObjects[i].Dispose();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, _disposedBeforeObjects[i]);
            }
        }

        _disposedBeforeObjects.Clear();
        while (Roots.Count > 0)
            Roots[^1].DestroyNow();
    }
}
