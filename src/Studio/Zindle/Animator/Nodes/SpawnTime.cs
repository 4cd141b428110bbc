namespace Zindle.Animator.Nodes;

/// <summary>Says once in each pass of a clip that a time has been reached, even if an ease swings back over it.</summary>
internal struct SpawnTime(float normalizedSpawnTime)
{
    private float _previousTime;
    private bool _executed;

    public void Reset()
    {
        _previousTime = 0;
        _executed = false;
    }

    public bool IsReached(float time)
    {
        if (_executed)
            return false;
        _executed = _previousTime <= normalizedSpawnTime && (time == 1 || time > normalizedSpawnTime);
        _previousTime = time;
        return _executed;
    }
}
