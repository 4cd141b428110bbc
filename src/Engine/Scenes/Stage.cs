using System.Collections.Concurrent;
using System.Reflection;
using Engine.Loop;

namespace Engine.Scenes;

public enum SceneMode
{
    Replace,
    Add,
}

/// <summary>All loaded scenes, and lists of the components to call in each frame.</summary>
public sealed class Stage
{
    /// <summary>Names of the callbacks in the order of <see cref="CallKind"/>, as <see cref="_calls"/>.</summary>
    private static readonly string[] CallNames = ["OnUpdate", "OnLateUpdate", "OnFixedUpdate"];

    /// <summary>Which of these callbacks each type of component overrides.</summary>
    private static readonly ConcurrentDictionary<Type, bool[]> WantedCalls = [];

    private readonly List<Scene> _scenes = [];
    private readonly Queue<SceneComponent> _starts = new();
    private readonly List<object> _destroyed = [];
    private readonly CallList[] _calls =
    [
        new(CallKind.Update, static component => component.CallUpdate()),
        new(CallKind.LateUpdate, static component => component.CallLateUpdate()),
        new(CallKind.FixedUpdate, static component => component.CallFixedUpdate()),
    ];

    internal Stage(GameLoop loop)
    {
        Loop = loop;
        Persistent = new Scene(this, "lasting");
        Active = new Scene(this, "empty");
        _scenes.Add(Persistent);
        _scenes.Add(Active);
    }

    public event Action<Scene>? SceneLoaded;

    public event Action<Scene>? SceneClosed;

    public GameLoop Loop { get; }

    public SceneCatalog Catalog { get; } = new();

    public IReadOnlyList<Scene> Scenes => _scenes;

    /// <summary>The scene that was last loaded with <see cref="SceneMode.Replace"/>.</summary>
    public Scene Active { get; private set; }

    /// <summary>Holds the objects that remain when scenes are replaced.</summary>
    public Scene Persistent { get; }

    public Scene Load(string name, SceneMode mode = SceneMode.Replace)
    {
        var recipe = Catalog.Get(name);
        if (mode == SceneMode.Replace)
            CloseScenes();

        var scene = new Scene(this, name);
        _scenes.Add(scene);
        if (mode == SceneMode.Replace)
            Active = scene;

        recipe.Build(scene);
        SceneLoaded.InvokeSafely(scene);
        return scene;
    }

    /// <summary>Loads a scene over the next frames, so that a loading screen can move meanwhile.</summary>
    public SceneLoad LoadOverFrames(string name) => new(this, Catalog.Get(name));

    public void Unload(Scene scene)
    {
        if (scene == Persistent || !_scenes.Remove(scene))
            return;

        scene.Close();
        SceneClosed.InvokeSafely(scene);
    }

    /// <summary>Adds an object to the active scene.</summary>
    public SceneObject Add(SceneObject root) => Active.Add(root);

    /// <summary>Keeps a root object and its tweens when scenes are replaced.</summary>
    public void MakePersistent(SceneObject root)
    {
        if (root.IsAwake)
            root.MoveToScene(Persistent);
        else
            Persistent.Add(root);
    }

    /// <summary>The first matching component in the loaded scenes, depth first.</summary>
    public T? Find<T>(bool withInactive = false) where T : class
    {
        foreach (var scene in _scenes)
        {
            foreach (var root in scene.Roots)
            {
                if (root.GetInChildren<T>(withInactive) is { } match)
                    return match;
            }
        }

        return null;
    }

    public List<T> FindAll<T>(bool withInactive = false) where T : class
    {
        var results = new List<T>();
        FindAll(results, withInactive);
        return results;
    }

    /// <summary>Replaces the contents of the list. Reuse the list for repeated searches to save memory.</summary>
    public void FindAll<T>(List<T> results, bool withInactive = false) where T : class
    {
        results.Clear();
        foreach (var scene in _scenes)
        {
            foreach (var root in scene.Roots)
                root.GetAllInChildren(results, withInactive);
        }
    }

    /// <summary>An active object by its name, or by a path of names that starts anywhere in the tree.</summary>
    public SceneObject? FindObject(string path)
    {
        var slashIndex = path.IndexOf('/');
        if (slashIndex < 0)
            return Search(candidate => candidate.Name == path ? candidate : null);

        var start = path[..slashIndex];
        var remainingPath = path[(slashIndex + 1)..];
        return Search(candidate =>
        {
            var target = candidate.Name == start ? candidate.Find(remainingPath) : null;
            return target is { IsActiveInHierarchy: true } ? target : null;
        });
    }

    public SceneObject? FindWithTag(string tag) => Search(candidate => candidate.Tag == tag ? candidate : null);

    internal void Enlist(SceneComponent component, bool needsStart)
    {
        if (needsStart)
            _starts.Enqueue(component);

        var wantsCalls = WantedCalls.GetOrAdd(component.GetType(), FindWantedCalls);
        for (var i = 0; i < wantsCalls.Length; i++)
        {
            if (wantsCalls[i])
                _calls[i].Add(component);
        }
    }

    internal void Delist(SceneComponent component)
    {
        foreach (var calls in _calls)
            calls.Remove(component);
    }

    internal void DestroyLater(object target) => _destroyed.Add(target);

    internal void RunStarts()
    {
        while (_starts.TryDequeue(out var component))
            component.StartOnce();
    }

    internal void RunUpdates() => _calls[(int)CallKind.Update].Run();

    internal void RunLateUpdates() => _calls[(int)CallKind.LateUpdate].Run();

    internal void RunFixedUpdates() => _calls[(int)CallKind.FixedUpdate].Run();

    internal void RunDestroys()
    {
        // The list may grow meanwhile, since callbacks can destroy further objects.
        for (var i = 0; i < _destroyed.Count; i++)
        {
            if (_destroyed[i] is SceneObject sceneObject)
                sceneObject.FinishDestroy();
            else
                ((SceneComponent)_destroyed[i]).FinishDestroy();
        }

        _destroyed.Clear();
    }

    internal void Close()
    {
        CloseScenes();
        RunDestroys();
        Persistent.Close();
    }

    private static bool[] FindWantedCalls(Type type) => Array.ConvertAll(CallNames, name =>
    {
        var callback = type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, [])!;
        return callback.DeclaringType != typeof(SceneComponent);
    });

    private void CloseScenes()
    {
        // All are marked first, since closing one scene may destroy objects in another.
        foreach (var scene in _scenes)
            scene.IsClosing = scene != Persistent;

        for (var i = _scenes.Count - 1; i >= 0; i--)
        {
            if (i < _scenes.Count && _scenes[i] != Persistent)
                Unload(_scenes[i]);
        }
    }

    /// <summary>The first result that isn't null, from all active objects, depth first.</summary>
    private SceneObject? Search(Func<SceneObject, SceneObject?> pick)
    {
        foreach (var scene in _scenes)
        {
            foreach (var root in scene.Roots)
            {
                if (SearchIn(root) is { } match)
                    return match;
            }
        }

        return null;

        SceneObject? SearchIn(SceneObject candidate)
        {
            if (!candidate.Active)
                return null;
            if (pick(candidate) is { } result)
                return result;

            foreach (var child in candidate.Children)
            {
                if (SearchIn(child) is { } match)
                    return match;
            }

            return null;
        }
    }
}
