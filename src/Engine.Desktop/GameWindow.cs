using System.Diagnostics;
using System.Reflection;
using Engine.Desktop.Drawing;
using Engine.Desktop.Ui;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// The window of a running loop. In the loop's draw phase it draws the world, the canvases, and what flies above them.
/// </summary>
public sealed class GameWindow : IDisposable
{
    /// <summary>So long after a level was loaded, it is complete and nothing hides it any more.</summary>
    private const float SecondsToSettle = 3;

    /// <summary>What wasn't drawn in so many pictures belonged to the level before.</summary>
    private const int PicturesOfLevel = 60;

    /// <summary>What wasn't drawn for so many seconds is seldom wanted again.</summary>
    private const float TidyStep = 30;

    /// <summary>Seconds. While the machine slept, nobody has read what was on the screen.</summary>
    private const double LongestFrame = 0.5;

    /// <summary>Spread over the frame, so that a slow one misses no click.</summary>
    private static readonly LoopPhase[] Listening = [LoopPhase.Zones, LoopPhase.Tick, LoopPhase.Layout];

    private readonly GameLoop _loop;
    private readonly MeshPainter _meshes;
    private readonly BackdropPainter _backdrop;
    private readonly WorldPainter _world;
    private readonly UiRenderer _ui;
    private readonly Action _drawInWorld;
    private readonly MouseWatch? _mouse;
    private readonly WindowInput _input;
    private readonly WaitingTimes _waiting = new();
    private readonly TimedCall _tidying;
    private int _frameCap;
    private int _screenRate;
    private long _tidied;
    private bool _isDrawing;
    private bool _wantedOtherSize;
    private bool _isFullScreen;
    private TimedCall? _settling;

    /// <exception cref="WindowException">With a sentence for the player.</exception>
    public GameWindow(GameLoop loop, string title, Vector2 size, bool isHidden = false)
    {
        _loop = loop;
        Open(title, size, isHidden);
        _mouse = isHidden ? null : MouseWatch.Start();
        _input = new WindowInput(_mouse);
        _meshes = new MeshPainter();
        _backdrop = new BackdropPainter();
        _world = new WorldPainter(loop, _meshes, _backdrop);
        Pictures = new PictureTextures(loop, _meshes, _backdrop);
        _ui = new UiRenderer(loop, Pictures);
        _drawInWorld = _ui.DrawInWorld;
        loop.Module<InputDevices>().Source = _input;
        loop.Module<Clipboard>().Read = Raylib.GetClipboardText_;
        loop.Module<Clipboard>().Write = Raylib.SetClipboardText;
        loop.On(LoopPhase.Input, ReadWindow);
        foreach (var phase in Listening)
            loop.On(phase, _input.Listen);
        loop.On(LoopPhase.Draw, Draw);
        loop.Stage.SceneLoaded += Settle;
        _tidying = loop.Timers.EveryUnscaled(TidyStep, Tidy);
        FindScreenRate();
        ReadWindow();
    }

    /// <summary>After the UI; blending is on, depth tests are off.</summary>
    public event Action? DrawingScreen;

    /// <summary>Raised when the picture is complete and still in the frame's buffer.</summary>
    public event Action? Drawn;

    public PictureTextures Pictures { get; }

    /// <summary>Asked in every frame; those that nobody wants to see run all the same, but faster.</summary>
    public Func<bool>? WantsPicture { get; set; }

    /// <summary>For measuring: leaves out all but the meshes and their shadows.</summary>
    public bool DrawsOnlyMeshes
    {
        get => _world.DrawsOnlyMeshes;
        set => _world.DrawsOnlyMeshes = value;
    }

    /// <summary>Runs the loop in real time until the window is closed, the game quits or the time is over.</summary>
    /// <param name="framesPerSecond">Overrules the cap that the game sets; 0 lifts it.</param>
    public void Run(int? framesPerSecond = null, double? seconds = null)
    {
        _world.PrepareLevels();
        ShaderProgram.MakeOthers();
        SoftwareDrawing.ReleaseCompiler();
        using var signals = new EndSignals();
        var start = Stopwatch.GetTimestamp();
        var last = start;
        while (!_loop.IsQuitting && !signals.HaveCome && !_input.IsClosing
            && !(Stopwatch.GetElapsedTime(start).TotalSeconds > seconds))
        {
            if (Raylib.IsWindowMinimized())
            {
                WaitWhileMinimized(signals);
                last = Stopwatch.GetTimestamp();
            }

            CapFrames(framesPerSecond ?? (_loop.Module<Screen>().FrameCap is > 0 and var cap ? cap : _screenRate));
            var now = Stopwatch.GetTimestamp();
            _loop.RunFrame(Math.Min(Stopwatch.GetElapsedTime(last, now).TotalSeconds, LongestFrame));
            last = now;
        }
    }

    /// <summary>Writes what was drawn last.</summary>
    /// <returns>Whether there is more to see in it than the sky.</returns>
    public static bool SavePicture(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        var image = Raylib.LoadImageFromScreen();
        var isSaved = Raylib.ExportImage(image, file);
        var hasContent = HasContent(image);
        Raylib.UnloadImage(image);
        return isSaved ? hasContent : throw new IOException($"The picture {file} can't be written.");
    }

    public void Dispose()
    {
        _loop.Off(LoopPhase.Input, ReadWindow);
        foreach (var phase in Listening)
            _loop.Off(phase, _input.Listen);
        _loop.Off(LoopPhase.Draw, Draw);
        _loop.Stage.SceneLoaded -= Settle;
        _tidying.Kill();
        _ui.Dispose();
        Pictures.Dispose();
        _world.Dispose();
        _backdrop.Dispose();
        _meshes.Dispose();
        _mouse?.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>The sky alone has one colour from left to right.</summary>
    private static unsafe bool HasContent(Raylib_cs.Image image)
    {
        for (var row = 0; row < image.Height; row++)
        {
            var pixels = new ReadOnlySpan<uint>((uint*)image.Data + row * image.Width, image.Width);
            if (pixels.ContainsAnyExcept(pixels[0]))
                return true;
        }

        return false;
    }

    /// <summary>Frames a second of the screen on which the window lies. Some drivers don't tell: most screens show 60.</summary>
    private void FindScreenRate() =>
        _screenRate = Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()) is > 0 and var rate ? rate : 60;

    private void CapFrames(int framesPerSecond)
    {
        if (framesPerSecond == _frameCap)
            return;
        Raylib.SetTargetFPS(framesPerSecond);
        _frameCap = framesPerSecond;
    }

    private static void Open(string title, Vector2 size, bool isHidden)
    {
        SoftwareDrawing.AwaitWarm();
        VirtualDisplay.StartIfNeeded(size);
        GraphicsDriver.Listen(isWatched: !isHidden);
        // Or the library would stop in the middle of a frame while the window is minimised, and hear no signal to end.
        var flags = ConfigFlags.ResizableWindow | ConfigFlags.HighDpiWindow | ConfigFlags.AlwaysRunWindow
            | (isHidden ? ConfigFlags.HiddenWindow : 0);
        var isMultisampled = !GraphicsDriver.IsProbablySoftware;
        if (!isMultisampled)
            SoftwareDrawing.PrepareElsewhere();
        Open(isMultisampled ? flags | ConfigFlags.Msaa4xHint : flags);
        if (isMultisampled && GraphicsDriver.IsSoftware)
        {
            SoftwareDrawing.PrepareElsewhere();
            Raylib.CloseWindow();
            Raylib.ClearWindowState(ConfigFlags.Msaa4xHint);
            Open(flags);
        }

        SoftwareDrawing.KeepMemory();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(320, 180);
        if (!isHidden)
            ShowIcon();

        void Open(ConfigFlags withFlags)
        {
            Raylib.SetConfigFlags(withFlags);
            Raylib.InitWindow((int)size.X, (int)size.Y, title);
        }
    }

    /// <summary>Beside the title and among the running programs, if the program has one.</summary>
    private static void ShowIcon()
    {
        using var icon = Assembly.GetEntryAssembly()?.GetManifestResourceStream("Icon.png");
        if (icon is null)
            return;
        var bytes = new byte[icon.Length];
        icon.ReadExactly(bytes);
        var image = Raylib.LoadImageFromMemory(".png", bytes);
        Raylib.SetWindowIcon(image);
        Raylib.UnloadImage(image);
    }

    private void ReadWindow()
    {
        var pixels = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        _loop.Module<Screen>().Set(pixels, pixels.X / Math.Max(Raylib.GetScreenWidth(), 1));
        var wantsOtherSize = _loop.Module<InputDevices>().Now.KeysDown.Contains(Key.F11);
        if (wantsOtherSize && !_wantedOtherSize)
            _loop.Module<Screen>().IsFullScreen ^= true;
        _wantedOtherSize = wantsOtherSize;
        if (_loop.Module<Screen>().IsFullScreen == _isFullScreen)
            return;
        _isFullScreen = !_isFullScreen;
        Raylib.ToggleBorderlessWindowed();
    }

    private void WaitWhileMinimized(EndSignals signals)
    {
        _loop.ChangePause(true);
        _loop.ChangeFocus(false);
        while (Raylib.IsWindowMinimized() && !signals.HaveCome && !Raylib.WindowShouldClose())
        {
            Raylib.WaitTime(0.05);
            _input.Ignore();
        }

        _loop.ChangePause(false);
        _loop.ChangeFocus(true);
    }

    private void Draw()
    {
        if (WantsPicture?.Invoke() == false)
            return;
        // Without a graphics card the world is shown a picture later, and each picture only when the next one is due: the driver
        // and the other cores draw both while the game plays on. Whoever saves pictures wants the latest.
        var isAhead = Drawn is null && _world.HasLast;
        _world.Prepare(isAhead);
        _ui.Prepare();
        Show();
        _isDrawing = true;
        Raylib.BeginDrawing();
        if (isAhead)
            _world.ShowLast(_drawInWorld);
        else
            _world.Draw(_drawInWorld);
        _input.Listen();
        _ui.DrawOnScreen();
        DrawingScreen?.Invoke();
        Rlgl.DrawRenderBatchActive();
        _world.DrawAboveUi();
        _input.Listen();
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

    /// <summary>Brings to the screen what was drawn, once all cores are done with it.</summary>
    private void Show()
    {
        if (!_isDrawing)
            return;
        _isDrawing = false;
        Raylib.EndDrawing();
        _waiting.NoteShown();
        // That has heard the player.
        _input.Note();
    }

    private void Settle(Scene scene)
    {
        _waiting.For(scene);
        _meshes.BeginLevel();
        _settling?.Kill();
        _settling = _loop.Timers.AfterUnscaled(SecondsToSettle, ForgetLastLevel);
    }

    /// <summary>Its meshes and objects go, and the memory that loading took.</summary>
    private void ForgetLastLevel()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        _meshes.ForgetLastLevel(PicturesOfLevel);
        Pictures.DropUnused(PicturesOfLevel);
        SoftwareDrawing.ReturnMemory();
    }

    private void Tidy()
    {
        var pictures = (int)(_loop.Clock.Frame - _tidied);
        _tidied = _loop.Clock.Frame;
        _meshes.DropUnused(pictures);
        Pictures.DropUnused(pictures);
        if (GraphicsDriver.IsSoftware)
            ShaderProgram.DropUnused();
        // The player may have moved the window to another screen.
        FindScreenRate();
    }
}
