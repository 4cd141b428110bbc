namespace Engine.Loop;

/// <summary>Keeps something on hold until all its holders have released it.</summary>
/// <param name="released">Called when the last holder releases it.</param>
public sealed class Holds(Action? released = null)
{
    private int _count;

    public bool Any => _count > 0;

    public IDisposable Take()
    {
        _count++;
        return new Hold(this);
    }

    private void Release()
    {
        _count--;
        if (_count == 0)
            released?.Invoke();
    }

    private sealed class Hold(Holds holds) : IDisposable
    {
        private Holds? _holds = holds;

        public void Dispose()
        {
            var holds = _holds;
            _holds = null;
            holds?.Release();
        }
    }
}
