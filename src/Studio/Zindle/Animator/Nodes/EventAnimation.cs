namespace Zindle.Animator.Nodes;

/// <summary>
/// Does one thing in each pass of a clip, as soon as its time is reached, even if an ease swings back over it.
/// </summary>
internal sealed class EventAnimation(float normalizedSpawnTime, Action<Transform> onEvent) : IZindleAnimation
{
    private float _previousTime;
    private bool _executed;

    public void OnBegin(Transform root) => (_previousTime, _executed) = (0, false);

    public void OnUpdate(float time, Transform root)
    {
        if (_executed)
            return;
        _executed = _previousTime <= normalizedSpawnTime && (time == 1 || time > normalizedSpawnTime);
        _previousTime = time;
        if (!_executed)
            return;
        try
        {
            onEvent(root);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, root);
        }
    }
}
