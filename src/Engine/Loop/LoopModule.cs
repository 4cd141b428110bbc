namespace Engine.Loop;

/// <summary>
/// A part of the engine that exists as long as its loop: tweens, zones, cameras and so on. It is created on first use
/// by <see cref="GameLoop.Module{T}"/>, and adds its work to the phases of the loop in <see cref="OnAttached"/>.
/// </summary>
public abstract class LoopModule
{
    private GameLoop? _loop;

    public GameLoop Loop => _loop ?? throw new InvalidOperationException($"{GetType().Name} isn't part of a loop yet");

    internal void Attach(GameLoop loop)
    {
        _loop = loop;
        OnAttached();
    }

    internal void Close() => OnClosed();

    protected virtual void OnAttached()
    {
    }

    protected virtual void OnClosed()
    {
    }
}
