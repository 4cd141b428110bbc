namespace Engine.Scenes;

/// <summary>
/// How a scene comes to be. <paramref name="Prepare"/> may name work to do first, one step a frame when the scene is
/// loaded over frames: models to build, sounds to render.
/// </summary>
public sealed record SceneRecipe(string Name, Action<Scene> Build, Func<IEnumerable<Action>>? Prepare = null);

/// <summary>All scenes by name.</summary>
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
            $"[SceneCatalog] there is no scene '{name}'; known are {string.Join(", ", _recipes.Keys)}");
}
