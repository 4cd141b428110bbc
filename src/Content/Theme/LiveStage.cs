using Engine.Drawing;
using Engine.Scenes;

namespace Content.Theme;

/// <summary>
/// What a live picture shows. It stands in the scene far from everything else, and is awake only while its picture can
/// be seen.
/// </summary>
public sealed class LiveStage : SceneComponent
{
    private const float Depth = -300;

    public LiveStage(params ReadOnlySpan<SceneObject> things)
    {
        Subject = new SceneObject("Live stage") { Transform = { LocalPosition = new(0, Depth, 0) }, Active = false };
        foreach (var thing in things)
            Subject.Children.Add(thing);
        Subject.SetLayerInChildren(RenderLayers.Portrait);
    }

    public SceneObject Subject { get; }

    protected override void OnCreated() => Object.Scene!.Add(Subject);

    protected override void OnEnabled() => Subject.Active = true;

    protected override void OnDisabled() => Subject.Active = false;

    protected override void OnDestroyed() => Subject.Destroy();
}
