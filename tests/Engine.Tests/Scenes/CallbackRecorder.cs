/*
 * Turns a component's lifecycle into text, so that tests can compare the order of callbacks across
 * several objects. Recorders share one diary and write lines such as "lamp enabled".
 */
namespace Engine.Tests.Scenes;

/// <summary>Records its callbacks, and can run an action during each of them.</summary>
internal sealed class CallbackRecorder(string name, List<string> diary) : SceneComponent
{
    /// <summary>
    /// The key is the callback's word alone, such as "late", without the recorder's name.
    /// </summary>
    public Dictionary<string, Action> Reactions { get; } = [];

    protected override void OnCreated() => Note("created");

    protected override void OnEnabled() => Note("enabled");

    protected override void OnStart() => Note("start");

    protected override void OnUpdate() => Note("update");

    protected override void OnLateUpdate() => Note("late");

    protected override void OnDisabled() => Note("disabled");

    protected override void OnDestroyed() => Note("destroyed");

    private void Note(string callback)
    {
        // Written before the reaction runs. The entry thus stands even if the reaction throws, and
        // callbacks that it sets off are listed after it.
        diary.Add($"{name} {callback}");
        if (Reactions.TryGetValue(callback, out var react))
            react();
    }
}
