using Engine.Scenes;
using Engine.Streams;
using Engine.Tweens;

namespace Engine.Loop;

/// <summary>
/// The loop of the game. The window runs it in real time, tests and play-throughs in virtual time; there is no
/// second one. It is the process's only loop while it lives, since streams and awaits find their clock through it.
/// </summary>
public sealed class GameLoop : IDisposable
{
    private static readonly int PhaseCount = Enum.GetValues<LoopPhase>().Length;
    private static GameLoop? s_current;

    private readonly List<Action>[] _phases = new List<Action>[PhaseCount];
    private readonly Dictionary<Type, LoopModule> _modules = [];
    private readonly List<LoopModule> _modulesInOrder = [];
    private readonly SynchronizationContext? _contextBefore = SynchronizationContext.Current;
    private double _fixedDue;
    private (List<Action>? Steps, int At) _running;
    private int _outsideWork;

    /// <param name="virtualStart">Given, the loop runs in virtual time and its calendar starts here.</param>
    public GameLoop(DateTime? virtualStart = null)
    {
        if (s_current is not null)
            throw new InvalidOperationException("[GameLoop] a loop is running already: dispose it first");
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

    /// <summary>Raised with false when the window loses the focus and with true when it has it again.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>Raised with true when the game is minimised and with false when it is back.</summary>
    public event Action<bool>? PauseChanged;

    /// <summary>Raised once, before anything is torn down.</summary>
    public event Action? Quitting;

    public static GameLoop Current => s_current ?? throw new InvalidOperationException("[GameLoop] no loop is running");

    public static bool IsRunning => s_current is not null;

    public Clock Clock { get; }

    /// <summary>The chance of the whole game. In virtual time every run has the same luck.</summary>
    public Random Random { get; }

    public ThreadQueue Threads { get; }

    public PhaseTimes Times { get; } = new();

    public Stage Stage { get; }

    public Timers Timers { get; }

    public bool IsQuitting { get; private set; }

    /// <summary>Adds a step to every frame. Steps of a phase run in the order in which they were added.</summary>
    public void On(LoopPhase phase, Action step) => _phases[(int)phase].Add(step);

    public void Off(LoopPhase phase, Action step)
    {
        var steps = _phases[(int)phase];
        var index = steps.IndexOf(step);
        if (index < 0)
            return;
        steps.RemoveAt(index);
        // A step that ends itself must not make the next one miss its turn.
        if (_running.Steps == steps && index <= _running.At)
            _running.At--;
    }

    /// <summary>The module of this type, made when it is asked for the first time.</summary>
    public T Module<T>() where T : LoopModule, new()
    {
        if (_modules.TryGetValue(typeof(T), out var module))
            return (T)module;
        var made = new T();
        _modules.Add(typeof(T), made);
        made.Attach(this);
        _modulesInOrder.Add(made);
        return made;
    }

    /// <summary>One frame that took (or shall count as) so many seconds.</summary>
    public void RunFrame(double seconds)
    {
        // Whoever calls may have set a context of its own; awaits of the game shall come back to the game.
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

    /// <summary>Runs virtual seconds as fast as the machine allows. Time waits while outside work is awaited.</summary>
    public void RunVirtual(double seconds, int framesPerSecond = 30)
    {
        var frames = (long)Math.Ceiling(seconds * framesPerSecond - 1e-6);
        for (long frame = 0; frame < frames && !IsQuitting; frame++)
        {
            while (_outsideWork > 0)
            {
                Threads.WaitForWork(TimeSpan.FromMilliseconds(50));
                Threads.Run();
            }

            RunFrame(1.0 / framesPerSecond);
        }
    }

    /// <summary>Keeps virtual time from passing while something outside the game (an HTTP answer) is awaited.</summary>
    public IDisposable AwaitOutsideWork()
    {
        Interlocked.Increment(ref _outsideWork);
        return new OutsideWork(this);
    }

    public void ChangeFocus(bool hasFocus) => FocusChanged.Tell(hasFocus);

    public void ChangePause(bool isPaused) => PauseChanged.Tell(isPaused);

    public void Quit()
    {
        if (IsQuitting)
            return;
        IsQuitting = true;
        Quitting.Tell();
    }

    public void Dispose()
    {
        if (s_current != this)
            return;
        Quit();
        Stage.Close();
        for (var i = _modulesInOrder.Count - 1; i >= 0; i--)
            Listeners.Guard(_modulesInOrder[i].Close);
        SynchronizationContext.SetSynchronizationContext(_contextBefore);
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
        for (_fixedDue += Clock.Delta; _fixedDue >= Clock.FixedDelta; _fixedDue -= Clock.FixedDelta)
        {
            Stage.RunFixedUpdates();
            Run(LoopPhase.Fixed);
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
        for (_running = (steps, 0); _running.At < steps.Count; _running.At++)
            Listeners.Guard(steps[_running.At]);

        Times.End(phase);
    }

    private sealed class OutsideWork(GameLoop loop) : IDisposable
    {
        private GameLoop? _loop = loop;

        public void Dispose()
        {
            if (Interlocked.Exchange(ref _loop, null) is { } waiting)
                Interlocked.Decrement(ref waiting._outsideWork);
        }
    }
}
