namespace Content.Theme;

/// <summary>
/// The 3D scene of a live picture. It is far below the level, and only active while its picture is visible.
/// </summary>
public sealed class LiveStage : SceneComponent
{
    private const float Depth = -300;

    private readonly SceneObject _subject =
        new("Live stage") { Transform = { LocalPosition = new(0, Depth, 0) }, Active = false };

    private readonly Func<SceneObject[]> _scenery;

    /// <param name="scenery">Creates objects that are only needed for the picture, when it is first rendered.</param>
    public LiveStage(Func<SceneObject[]> scenery, params ReadOnlySpan<SceneObject> objects)
    {
        _scenery = scenery;
        foreach (var sceneObject in objects)
            Add(sceneObject);
    }

    /// <summary>Adds the scenery and returns the scene. The picture calls it once.</summary>
    public SceneObject Furnish()
    {
        foreach (var sceneObject in _scenery())
            Add(sceneObject);
        return _subject;
    }

    protected override void OnCreated() => Object.Scene!.Add(_subject);

    protected override void OnEnabled() => _subject.Active = true;

    protected override void OnDisabled() => _subject.Active = false;

    protected override void OnDestroyed() => _subject.Destroy();

    private void Add(SceneObject sceneObject)
    {
        sceneObject.SetLayerInChildren(RenderLayers.Portrait);
        _subject.Children.Add(sceneObject);
    }
}
