using Engine.Logging;
using Engine.Loop;
using Engine.Scenes;

namespace Engine.Animation;

/// <summary>
/// A component that animates the parts of its object. It is updated after the navigation agents have moved the objects.
/// </summary>
internal interface IAnimated
{
    void Animate();
}

/// <summary>Updates all animated components once per frame.</summary>
internal sealed class AnimatorRunner : LoopModule
{
    // Objects that appear late in a frame are animated at once, so that they are never drawn without a pose.
    private readonly CallList _animated =
        new(CallKind.Animation, static component => ((IAnimated)component).Animate(), waitsForStart: false);

    /// <summary>Raises the due events and clears the list.</summary>
    public static void Raise(List<ClipEvent> dueEvents, Action<ClipEvent>? listeners, SceneComponent source)
    {
        for (var i = 0; i < dueEvents.Count; i++)
        {
            try
            {
                listeners?.Invoke(dueEvents[i]);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, source);
            }
        }

        dueEvents.Clear();
    }

    public void Add(SceneComponent component) => _animated.Add(component);

    public void Remove(SceneComponent component) => _animated.Remove(component);

    protected override void OnAttached() => Loop.On(LoopPhase.Animators, _animated.Run);
}
