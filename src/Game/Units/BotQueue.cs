namespace Game.Units;

/// <summary>
/// Creates workers, customers and sellers, one per frame. Creating a whole village at once would cause a noticeable delay.
/// </summary>
internal sealed class BotQueue(GameLoop loop) : IDisposable
{
    private const double StartDelay = 0.5;

    private readonly Queue<Action> _pendingSpawns = [];
    private TimedCall? _timer;

    public void Add(Action spawn)
    {
        _pendingSpawns.Enqueue(spawn);
        _timer ??= loop.Timers.After(StartDelay, StartSpawning);
    }

    public void Dispose() => _timer?.Kill();

    private void StartSpawning() => _timer = loop.Timers.EveryFrame(SpawnNext);

    private void SpawnNext()
    {
        var spawn = _pendingSpawns.Dequeue();
        if (_pendingSpawns.Count == 0)
        {
            _timer?.Kill();
            _timer = null;
        }

        spawn();
    }
}
