using Engine.Logging;

namespace Engine.Scenes;

/// <summary>A loaded scene: its root objects, and what is closed before them when it goes.</summary>
public sealed class Scene
{
    private readonly List<IDisposable> _closings = [];

    internal Scene(Stage stage, string name)
    {
        Stage = stage;
        Name = name;
        OpenedAt = stage.Loop.Clock.Frame;
        Roots = new ChildList(this);
    }

    public Stage Stage { get; }

    public string Name { get; }

    public ChildList Roots { get; }

    /// <summary>The frame in which it was opened.</summary>
    public long OpenedAt { get; }

    /// <summary>All that is in it goes, with the scenes beside it: no time for signs and sounds.</summary>
    public bool IsClosing { get; internal set; }

    public SceneObject Add(SceneObject root)
    {
        Roots.Add(root);
        return root;
    }

    /// <summary>Closed before the scene's objects are destroyed, the last added first: the level's container.</summary>
    public void CloseFirst(IDisposable item) => _closings.Add(item);

    internal void Close()
    {
        IsClosing = true;
        for (var i = _closings.Count - 1; i >= 0; i--)
        {
            try
            {
                _closings[i].Dispose();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, _closings[i]);
            }
        }

        _closings.Clear();
        while (Roots.Count > 0)
            Roots[^1].DestroyNow();
    }
}
