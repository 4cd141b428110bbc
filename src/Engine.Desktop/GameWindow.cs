using System.Diagnostics;
using Engine.Desktop.Drawing;
using Engine.Desktop.Ui;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// The window of the game. In the draw phase of each frame it draws the world, the UI, and world objects that are above the UI.
/// </summary>
public sealed class GameWindow : IDisposable
{
    /// <summary>Seconds after loading a level until nothing of the previous one is needed any more.</summary>
    private const float SecondsToSettle = 3;

    /// <summary>Meshes and textures that weren't drawn for this many frames belong to the previous level.</summary>
    private const int MaxUnusedFrames = 60;

    /// <summary>Meshes and textures that weren't drawn for this many seconds are removed from memory.</summary>
    private const float MaxUnusedSeconds = 30;

    /// <summary>
    /// Maximum duration of a frame in seconds. After a longer one, for example because the computer was asleep, messages would
    /// disappear unread.
    /// </summary>
    private const double MaxFrameSeconds = 0.5;

    /// <summary>Most frames per second without a graphics card. More would only keep all cores busy.</summary>
    private const int MaxSoftwareRate = 60;

    /// <summary>The input is read in several phases, so that no click is missed in a slow frame.</summary>
    private static readonly LoopPhase[] InputPhases = [LoopPhase.Zones, LoopPhase.Tick, LoopPhase.Layout];

    private readonly GameLoop _loop;
    private readonly MeshPainter _meshes;
    private readonly BackdropPainter _backdrop;
    private readonly WorldPainter _world;
    private readonly UiRenderer _ui;

    /// <summary>PERF: stored, since passing the method itself would allocate memory in every frame.</summary>
    private readonly Action _drawInWorld;

    private readonly MouseWatch? _mouse;
    private readonly WindowInput _input;
    private readonly WaitingTimes _waitingTimes = new();
    private readonly FullScreen _fullScreen = new();
    private readonly WindowMonitor _monitor;
    private readonly TimedCall _tidyTimer;
    private readonly TimedCall _monitorTimer;

    private long _lastTidiedFrame;
    private bool _isDrawing;
    private bool _wasToggleDown;
    private TimedCall? _settleTimer;

    /// <exception cref="WindowException">The window can't be opened. The message is for the player.</exception>
    public GameWindow(GameLoop loop, string title, Vector2 size, bool isHidden = false)
    {
        _loop = loop;
        WindowSetup.Open(title, size, isHidden);

        _mouse = isHidden ? null : MouseWatch.Start();
        _input = new WindowInput(_mouse);
        _meshes = new MeshPainter();
        _backdrop = new BackdropPainter();
        _world = new WorldPainter(loop, _meshes, _backdrop);
        Pictures = new PictureTextures(loop, _meshes, _backdrop);
        _ui = new UiRenderer(loop, Pictures);
        _drawInWorld = _ui.DrawInWorld;

        loop.Module<InputDevices>().Source = _input;
        if (OperatingSystem.IsWindows())
            loop.Module<Vibration>().Motors = GamepadMotors.Set;
        loop.Module<Clipboard>().Read = Raylib.GetClipboardText_;
        loop.Module<Clipboard>().Write = Raylib.SetClipboardText;

        loop.On(LoopPhase.Input, ReadWindowState);
        foreach (var phase in InputPhases)
            loop.On(phase, _input.Poll);
        loop.On(LoopPhase.Draw, Draw);
        loop.Stage.SceneLoaded += OnSceneLoaded;

        _monitor = new WindowMonitor(_fullScreen);
        _tidyTimer = loop.Timers.EveryUnscaled(MaxUnusedSeconds, Tidy);
        _monitorTimer = loop.Timers.EveryUnscaled(1, _monitor.Update);
        _monitor.Update();
        ReadWindowState();
    }

    /// <summary>Raised after the UI was drawn, to draw something on top. Blending is on, depth tests are off.</summary>
    public event Action? DrawingScreen;

    /// <summary>Raised when the frame is complete but not on the screen yet, so that it can be saved.</summary>
    public event Action? Drawn;

    public PictureTextures Pictures { get; }

    /// <summary>
    /// Whether a frame is needed. If this returns false, it isn't drawn, which makes runs that only save a few screenshots
    /// faster.
    /// </summary>
    public Func<bool>? IsFrameNeeded { get; set; }

    /// <summary>Draws only meshes and their shadows, to measure how long they take.</summary>
    public bool DrawsOnlyMeshes
    {
        get => _world.DrawsOnlyMeshes;
        set => _world.DrawsOnlyMeshes = value;
    }

    private int FrameCap
    {
        get
        {
            var cap = _loop.Module<Screen>().FrameCap;
            if (cap > 0 && cap < _monitor.RefreshRate)
                return cap;

            // With a graphics card, vertical sync sets the pace. The cap is higher, since at the refresh rate it would make some
            // frames miss their refresh, and only matters if the driver ignores vertical sync.
            return GraphicsDriver.IsSoftware
                ? Math.Min(_monitor.RefreshRate, MaxSoftwareRate)
                : _monitor.RefreshRate * 5 / 4;
        }
    }

    /// <summary>Runs the loop in real time until the window is closed, the game quits or the time is over.</summary>
    /// <param name="framesPerSecond">
    /// Replaces the maximum that the game has set, and turns vertical sync off, since it would be another limit. 0 for none.
    /// </param>
    public void Run(int? framesPerSecond = null, double? seconds = null)
    {
        _world.PrepareLevels();
        ShaderProgram.CompileOthers();
        SoftwareDrawing.ReleaseCompiler();
        if (framesPerSecond is null && !GraphicsDriver.IsSoftware)
            Raylib.SetWindowState(ConfigFlags.VSyncHint);

        using var signals = new EndSignals();
        var start = Stopwatch.GetTimestamp();
        var lastFrameStart = start;
        while (!HasEnded())
        {
            if (Raylib.IsWindowMinimized())
            {
                WaitWhileMinimized(signals);
                lastFrameStart = Stopwatch.GetTimestamp();
            }

            Raylib.SetTargetFPS(framesPerSecond ?? FrameCap);
            var now = Stopwatch.GetTimestamp();
            _loop.RunFrame(Math.Min(Stopwatch.GetElapsedTime(lastFrameStart, now).TotalSeconds, MaxFrameSeconds));
            lastFrameStart = now;
        }

        bool HasEnded() => _loop.IsQuitting || signals.IsEndRequested || _input.IsClosing
            || Stopwatch.GetElapsedTime(start).TotalSeconds > seconds;
    }

    public void Dispose()
    {
        _loop.Off(LoopPhase.Input, ReadWindowState);
        foreach (var phase in InputPhases)
            _loop.Off(phase, _input.Poll);
        _loop.Off(LoopPhase.Draw, Draw);
        _loop.Stage.SceneLoaded -= OnSceneLoaded;
        _tidyTimer.Kill();
        _monitorTimer.Kill();

        _ui.Dispose();
        Pictures.Dispose();
        _world.Dispose();
        _backdrop.Dispose();
        _meshes.Dispose();
        _mouse?.Dispose();
        Raylib.CloseWindow();
    }

    private void ReadWindowState()
    {
        var pixels = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var screen = _loop.Module<Screen>();
        screen.Set(pixels, Raylib.GetWindowScaleDPI().X);

        var isToggleDown = _loop.Module<InputDevices>().Now.KeysDown.Contains(Key.F11);
        if (isToggleDown && !_wasToggleDown)
            screen.IsFullScreen = !screen.IsFullScreen;
        _wasToggleDown = isToggleDown;

        if (screen.IsFullScreen != _fullScreen.IsOn)
            _fullScreen.Toggle();
    }

    private void WaitWhileMinimized(EndSignals signals)
    {
        _loop.ChangePause(isPaused: true);
        _loop.ChangeFocus(hasFocus: false);
        while (Raylib.IsWindowMinimized() && !signals.IsEndRequested && !Raylib.WindowShouldClose())
        {
            Raylib.WaitTime(0.05);
            _input.DiscardInput();
        }

        _loop.ChangePause(isPaused: false);
        _loop.ChangeFocus(hasFocus: true);
    }

    private void Draw()
    {
        if (IsFrameNeeded?.Invoke() == false)
            return;

        // Without a graphics card, the world is shown one frame later than the UI, and each frame only when the next one begins.
        // Meanwhile, the driver draws on other cores while the game continues. Screenshots need the current frame.
        var isAhead = Drawn is null && _world.HasLastFrame;
        _world.Prepare(isAhead);
        _ui.Prepare();
        Show();

        _isDrawing = true;
        Raylib.BeginDrawing();
        if (isAhead)
            _world.ShowLastFrame(_drawInWorld);
        else
            _world.Draw(_drawInWorld);

        _input.Poll();
        _ui.DrawOnScreen();
        DrawingScreen?.Invoke();
        Rlgl.DrawRenderBatchActive();
        _world.DrawAboveUi();
        _input.Poll();
        Drawn?.Invoke();

        if (isAhead)
        {
            _world.Draw(_drawInWorld);
            _meshes.Flush();
        }
        else
        {
            Show();
        }
    }

    /// <summary>Shows the frame on the screen as soon as it is completely drawn.</summary>
    private void Show()
    {
        if (!_isDrawing)
            return;

        _isDrawing = false;
        Raylib.EndDrawing();
        _waitingTimes.NoteShown();

        // EndDrawing has polled the input.
        _input.StoreInput();
    }

    /// <summary>Schedules <see cref="ForgetLastLevel"/> for when the new level is complete.</summary>
    private void OnSceneLoaded(Scene scene)
    {
        _waitingTimes.AwaitScene(scene);
        _meshes.BeginLevel();
        _settleTimer?.Kill();
        _settleTimer = _loop.Timers.AfterUnscaled(SecondsToSettle, ForgetLastLevel);
    }

    /// <summary>Frees the memory of the previous level and of loading.</summary>
    private void ForgetLastLevel()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        _meshes.ForgetLastLevel(MaxUnusedFrames);
        Pictures.DropUnused(MaxUnusedFrames);
        SoftwareDrawing.ReturnMemory();
    }

    /// <summary>Frees the memory of everything that wasn't drawn since the last call.</summary>
    private void Tidy()
    {
        var frames = (int)(_loop.Clock.Frame - _lastTidiedFrame);
        _lastTidiedFrame = _loop.Clock.Frame;
        _meshes.DropUnused(frames);
        Pictures.DropUnused(frames);
        if (GraphicsDriver.IsSoftware)
            ShaderProgram.DropUnused();
    }
}
