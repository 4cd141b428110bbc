namespace Engine.Scenes;

/// <summary>A name and a function that builds the object. Pools and copies are keyed by the template.</summary>
public class Template(string name, Func<SceneObject> build)
{
    private SceneObject? _sample;

    public string Name { get; } = name;

    /// <summary>One product that never wakes, to read components and authored values from.</summary>
    public SceneObject Sample => _sample ??= Build();

    /// <summary>A new object, asleep until it is added somewhere.</summary>
    public SceneObject Build()
    {
        var made = build();
        made.Name = Name;
        made.Template = this;
        return made;
    }

    /// <summary>A new object below the parent, with the local placement that the template gave it.</summary>
    public SceneObject Build(SceneObject parent) => parent.Add(Build());
}

/// <summary>A template that is known by its main component.</summary>
public sealed class Template<T>(string name, Func<SceneObject> build) : Template(name, build) where T : SceneComponent
{
    public new T Sample => Main(base.Sample);

    public new T Build() => Main(base.Build());

    public new T Build(SceneObject parent) => Main(base.Build(parent));

    private T Main(SceneObject made) =>
        made.Get<T>() ?? throw new InvalidOperationException($"[Template] '{Name}' builds no {typeof(T).Name}");
}
