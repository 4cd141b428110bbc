namespace Engine.Scenes;

/// <summary>
/// How to create a scene. <paramref name="Prepare"/> returns work to do first, such as building models and rendering
/// sounds. If the scene is loaded over several frames, each frame does one step of it.
/// </summary>
public sealed record SceneRecipe(string Name, Action<Scene> Build, Func<IEnumerable<Action>>? Prepare = null);

public sealed class SceneCatalog
{
    private readonly Dictionary<string, SceneRecipe> _recipes = [];

    public IEnumerable<string> Names => _recipes.Keys;

    public void Add(string name, Action<Scene> build, Func<IEnumerable<Action>>? prepare = null) =>
        _recipes.Add(name, new SceneRecipe(name, build, prepare));

    public bool Contains(string name) => _recipes.ContainsKey(name);

    internal SceneRecipe Get(string name) => _recipes.TryGetValue(name, out var recipe)
        ? recipe
        : throw new ArgumentException(
            $"[SceneCatalog] there is no scene '{name}'; available scenes: {string.Join(", ", _recipes.Keys)}");
}
