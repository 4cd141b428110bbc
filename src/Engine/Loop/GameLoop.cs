using Engine.Scenes;
using Engine.Streams;
using Engine.Tweens;

namespace Engine.Loop;

/// <summary>
/// The game loop. The window runs it in real time; tests and simulated games run the same one in virtual time. There
/// can only be one at a time, since streams and awaits find their clock through it.
/// </summary>
public sealed class GameLoop : IDisposable
{
    private static readonly int PhaseCount = Enum.GetValues<LoopPhase>().Length;
    private static GameLoop? s_current;

    private readonly List<Action>[] _phases = new List<Action>[PhaseCount];
    private readonly Dictionary<Type, LoopModule> _modules = [];
    private readonly List<LoopModule> _modulesInOrder = [];
    private readonly SynchronizationContext? _previousContext = SynchronizationContext.Current;
    private double _dueFixedSeconds;

    /// <summary>The steps of the phase that is running, and the index of the current one.</summary>
    private (List<Action>? Steps, int Index) _running;

    private int _outsideWorkCount;

    /// <param name="virtualStart">If given, the loop runs in virtual time and its calendar starts here.</param>
    public GameLoop(DateTime? virtualStart = null)
    {
        if (s_current is not null)
            throw new InvalidOperationException("[GameLoop] another loop is already running; dispose it first");

        s_current = this;
        for (var i = 0; i < PhaseCount; i++)
            _phases[i] = [];

        Clock = new Clock(virtualStart);
        Random = new Random(Clock.IsVirtual ? 1 : Environment.TickCount);
        Threads = new ThreadQueue();
        SynchronizationContext.SetSynchronizationContext(Threads);
        Stage = new Stage(this);
        Timers = Module<Timers>();
        Module<StreamClock>();
        Module<TweenRunner>();
    }

    /// <summary>Raised with false when the window is minimised, and with true when it is shown again.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>Raised with true when the game is minimised and with false when it is back.</summary>
    public event Action<bool>? PauseChanged;

    /// <summary>Raised once, before anything is closed.</summary>
    public event Action? Quitting;

    public static GameLoop Current => s_current ?? throw new InvalidOperationException("[GameLoop] no loop is running");

    public static bool IsRunning => s_current is not null;

    public Clock Clock { get; }

    /// <summary>Random numbers for the whole game. In virtual time they are the same in each run.</summary>
    public Random Random { get; }

    public ThreadQueue Threads { get; }

    public PhaseTimes Times { get; } = new();

    public Stage Stage { get; }

    public Timers Timers { get; }

    public bool IsQuitting { get; private set; }

    /// <summary>Calls a step in this phase of every frame, after the steps that were added before.</summary>
    public void On(LoopPhase phase, Action step) => _phases[(int)phase].Add(step);

    public void Off(LoopPhase phase, Action step)
    {
        var steps = _phases[(int)phase];
        var index = steps.IndexOf(step);
        if (index < 0)
            return;

        steps.RemoveAt(index);

        // If a step removes itself, the next one must not be skipped.
        if (_running.Steps == steps && index <= _running.Index)
            _running.Index--;
    }

    /// <summary>The module of this type, which is created if necessary.</summary>
    public T Module<T>() where T : LoopModule, new()
    {
        if (_modules.TryGetValue(typeof(T), out var module))
            return (T)module;

        var newModule = new T();
        _modules.Add(typeof(T), newModule);
        newModule.Attach(this);

        // Added after the modules that it has requested in Attach, so that it is closed before them.
        _modulesInOrder.Add(newModule);
        return newModule;
    }

    /// <summary>Runs a frame that took this many seconds, or should count as if it did.</summary>
    public void RunFrame(double seconds)
    {
        // The caller may use a context of its own, but awaits in the game must continue on the loop.
        var context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(Threads);
        try
        {
            RunPhases(seconds);
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(context);
        }
    }

    /// <summary>
    /// Runs this many virtual seconds as fast as the computer allows. Time stops while outside work is awaited.
    /// </summary>
    public void RunVirtual(double seconds, int framesPerSecond = 30) => RunVirtual(seconds, () => 1.0 / framesPerSecond);

    /// <param name="getFrameSeconds">Returns the length of the next frame in seconds.</param>
    /// <inheritdoc cref="RunVirtual(double, int)"/>
    public void RunVirtual(double seconds, Func<double> getFrameSeconds)
    {
        while (seconds > 1e-6 && !IsQuitting)
        {
            while (_outsideWorkCount > 0)
            {
                Threads.WaitForWork(TimeSpan.FromMilliseconds(50));
                Threads.Run();
            }

            var frameSeconds = getFrameSeconds();
            seconds -= frameSeconds;
            RunFrame(frameSeconds);
        }
    }

    /// <summary>
    /// Stops virtual time until the result is disposed, while something outside the game (an HTTP response) is awaited.
    /// </summary>
    public IDisposable AwaitOutsideWork()
    {
        Interlocked.Increment(ref _outsideWorkCount);
        return new OutsideWork(this);
    }

    public void ChangeFocus(bool hasFocus) => FocusChanged.InvokeSafely(hasFocus);

    public void ChangePause(bool isPaused) => PauseChanged.InvokeSafely(isPaused);

    public void Quit()
    {
        if (IsQuitting)
            return;

        IsQuitting = true;
        Quitting.InvokeSafely();
    }

    public void Dispose()
    {
        if (s_current != this)
            return;

        Quit();
        Stage.Close();
        for (var i = _modulesInOrder.Count - 1; i >= 0; i--)
            Listeners.Guard(_modulesInOrder[i].Close);

        SynchronizationContext.SetSynchronizationContext(_previousContext);
        s_current = null;
    }

    private void RunPhases(double seconds)
    {
        Times.Begin();
        Run(LoopPhase.Input);
        Clock.Advance(seconds);
        Threads.Run();
        Run(LoopPhase.Continue);
        Stage.RunStarts();
        Run(LoopPhase.Start);
        Run(LoopPhase.Zones);

        _dueFixedSeconds += Clock.Delta;
        while (_dueFixedSeconds >= Clock.FixedDelta)
        {
            Stage.RunFixedUpdates();
            Run(LoopPhase.Fixed);
            _dueFixedSeconds -= Clock.FixedDelta;
        }

        Stage.RunUpdates();
        for (var phase = LoopPhase.Update; phase <= LoopPhase.Animators; phase++)
            Run(phase);

        Stage.RunLateUpdates();
        for (var phase = LoopPhase.LateUpdate; phase <= LoopPhase.Layout; phase++)
            Run(phase);

        Stage.RunDestroys();
        for (var phase = LoopPhase.Destroy; phase <= LoopPhase.EndOfFrame; phase++)
            Run(phase);

        Times.EndFrame();
    }

    private void Run(LoopPhase phase)
    {
        var steps = _phases[(int)phase];
        _running = (steps, 0);
        while (_running.Index < steps.Count)
        {
            Listeners.Guard(steps[_running.Index]);
            _running.Index++;
        }

        Times.End(phase);
    }

    private sealed class OutsideWork(GameLoop loop) : IDisposable
    {
        private GameLoop? _loop = loop;

        public void Dispose()
        {
            var waitingLoop = Interlocked.Exchange(ref _loop, null);
            if (waitingLoop is not null)
                Interlocked.Decrement(ref waitingLoop._outsideWorkCount);
        }
    }
}
