namespace Engine.Scenes;

/// <summary>A named function that builds an object. Pools and copies use the template as their key.</summary>
public class Template(string name, Func<SceneObject> build)
{
    private SceneObject? _sample;

    public string Name { get; } = name;

    /// <summary>
    /// An object made from the template that is never added to a scene, for reading its components and initial values.
    /// </summary>
    public SceneObject Sample => _sample ??= Build();

    /// <summary>A new object. It sleeps until it is added to a scene or a parent.</summary>
    public SceneObject Build()
    {
        var sceneObject = build();
        sceneObject.Name = Name;
        return sceneObject;
    }

    /// <summary>A new object below the parent, with the local position that the template gave it.</summary>
    public SceneObject Build(SceneObject parent) => parent.Add(Build());
}

/// <summary>A template whose objects are represented by their main component.</summary>
public sealed class Template<T>(string name, Func<SceneObject> build) : Template(name, build) where T : SceneComponent
{
    public new T Sample => GetMainComponent(base.Sample);

    public new T Build() => GetMainComponent(base.Build());

    public new T Build(SceneObject parent) => GetMainComponent(base.Build(parent));

    private T GetMainComponent(SceneObject sceneObject) =>
        sceneObject.Get<T>()
        ?? throw new InvalidOperationException($"[Template] '{Name}' has no component {typeof(T).Name}");
}
