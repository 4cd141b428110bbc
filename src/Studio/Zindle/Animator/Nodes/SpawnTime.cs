namespace Zindle.Animator.Nodes;

/// <summary>
/// Detects when a clip reaches a given time. It does so only once in each loop, even if the easing goes back and forth.
/// </summary>
internal struct SpawnTime(float normalizedSpawnTime)
{
    private float _previousTime;
    private bool _executed;

    public void Reset()
    {
        _previousTime = 0;
        _executed = false;
    }

    /// <summary>Returns whether the time was reached since the last call.</summary>
    public bool TryReach(float time)
    {
        if (_executed)
            return false;

        _executed = _previousTime <= normalizedSpawnTime && (time == 1 || time > normalizedSpawnTime);
        _previousTime = time;
        return _executed;
    }
}
