namespace Content.Theme;

/// <summary>
/// What a live picture shows. It stands in the scene far from everything else, and is awake only while its picture can
/// be seen.
/// </summary>
public sealed class LiveStage : SceneComponent
{
    private const float Depth = -300;

    private readonly SceneObject _subject =
        new("Live stage") { Transform = { LocalPosition = new(0, Depth, 0) }, Active = false };

    private readonly Func<SceneObject[]> _scenery;

    /// <param name="scenery">What only the picture needs: it isn't built before.</param>
    public LiveStage(Func<SceneObject[]> scenery, params ReadOnlySpan<SceneObject> things)
    {
        _scenery = scenery;
        foreach (var thing in things)
            Add(thing);
    }

    /// <summary>For the picture, which asks once.</summary>
    public SceneObject Furnish()
    {
        foreach (var thing in _scenery())
            Add(thing);
        return _subject;
    }

    protected override void OnCreated() => Object.Scene!.Add(_subject);

    protected override void OnEnabled() => _subject.Active = true;

    protected override void OnDisabled() => _subject.Active = false;

    protected override void OnDestroyed() => _subject.Destroy();

    private void Add(SceneObject thing)
    {
        thing.SetLayerInChildren(RenderLayers.Portrait);
        _subject.Children.Add(thing);
    }
}
