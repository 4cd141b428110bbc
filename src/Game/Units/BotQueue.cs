namespace Game.Units;

/// <summary>
/// Creates workers and customers one per frame. Creating a whole village at once would cause a noticeable delay.
/// </summary>
internal sealed class BotQueue(GameLoop loop) : IDisposable
{
    private const double StartDelay = 0.5;

    private readonly Queue<Action> _waiting = [];
    private TimedCall? _process;

    public void Add(Action spawn)
    {
        _waiting.Enqueue(spawn);
        _process ??= loop.Timers.After(StartDelay, () => _process = loop.Timers.EveryFrame(SpawnNext));
    }

    public void Dispose() => _process?.Kill();

    private void SpawnNext()
    {
        var spawn = _waiting.Dequeue();
        if (_waiting.Count == 0)
        {
            _process?.Kill();
            _process = null;
        }

        spawn();
    }
}
