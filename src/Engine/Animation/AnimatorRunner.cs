using Engine.Logging;
using Engine.Loop;
using Engine.Scenes;

namespace Engine.Animation;

/// <summary>A component that moves its object's parts, after the agents have moved the objects themselves.</summary>
internal interface IAnimated
{
    void Animate();
}

/// <summary>Gives everything that animates its turn in the frame.</summary>
internal sealed class AnimatorRunner : LoopModule
{
    // What appears late in a frame is drawn in its pose at once.
    private readonly CallList _animated =
        new(CallKind.Animation, static component => ((IAnimated)component).Animate(), waitsForStart: false);

    /// <summary>Tells what is due and empties the list.</summary>
    public static void Raise(List<ClipEvent> due, Action<ClipEvent>? listeners, SceneComponent source)
    {
        for (var i = 0; i < due.Count; i++)
        {
            try
            {
                listeners?.Invoke(due[i]);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, source);
            }
        }

        due.Clear();
    }

    public void Add(SceneComponent component) => _animated.Add(component);

    public void Remove(SceneComponent component) => _animated.Remove(component);

    protected override void OnAttached() => Loop.On(LoopPhase.Animators, _animated.Run);
}
