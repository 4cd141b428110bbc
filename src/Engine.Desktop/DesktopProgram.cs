using Engine.Desktop.Audio;
using Engine.Desktop.Ui;
using Engine.Diagnostics;
using Engine.Ui.Texts;

namespace Engine.Desktop;

/// <summary>Runs the game and the showcase: in a window in real time, or headless in virtual time.</summary>
public static class DesktopProgram
{
    /// <summary>Start date of runs in virtual time. It is constant, so that runs are reproducible.</summary>
    public static readonly DateTime VirtualStart = new(2026, 5, 1, 9, 0, 0, DateTimeKind.Utc);

    private const int UsageError = 2;
    internal const int Failure = 1;

    /// <summary>
    /// Reads the options and runs the program. Errors that the player can solve are shown as a short message.
    /// </summary>
    /// <returns>The exit code.</returns>
    public static int Run(ProgramOptions options, string[] arguments, string usage, Action run)
    {
        WaitingTimes.Begin();
        FatalErrorMessage.ConnectToConsole();
        PlainContracts.UseForAll();
        try
        {
            options.Read(arguments);
            if (options.WantsHelp)
            {
                Console.WriteLine(options.Help(usage));
                return 0;
            }

            if (!options.IsHeadless)
                SoftwareDrawing.Preload();

            run();
            return 0;
        }
        catch (FormatException exception)
        {
            // On Linux, arguments come from a terminal or a script. A message box would block the script.
            FatalErrorMessage.Show(exception.Message, isWatched: !options.IsHeadless && OperatingSystem.IsWindows());
            return UsageError;
        }
        catch (Exception exception) when (exception is WindowException or FaultyRunException or IOException
            or UnauthorizedAccessException)
        {
            FatalErrorMessage.Show(exception.Message, isWatched: !options.IsHeadless);
            return Failure;
        }
    }

    /// <summary>Runs a game until it ends.</summary>
    /// <param name="prepare">Starts work that other threads can do while the window opens.</param>
    /// <exception cref="FaultyRunException">
    /// A headless run has logged errors, so that a build server can report a failure.
    /// </exception>
    public static void Play(ProgramOptions options, string title, Action<GameLoop> begin,
        Action<GameLoop>? prepare = null)
    {
        using var errors = options.IsHeadless ? new ErrorCounter() : null;
        PlayToEnd(options, title, begin, prepare);

        // Only now, since the last save can also fail.
        errors?.ThrowIfAny();
    }

    private static void PlayToEnd(ProgramOptions options, string title, Action<GameLoop> begin, Action<GameLoop>? prepare)
    {
        using var loop = new GameLoop(options.IsHeadless ? VirtualStart : null);
        if (options.DataFolder is { } data)
            loop.Module<DataFolder>().Path = Path.GetFullPath(data);
        if (!loop.Module<DataFolder>().TryLock())
            throw new IOException($"{title} is already running.");

        // Creating the overlay is enough for it to work.
        loop.Module<DebugOverlay>();
        prepare?.Invoke(loop);
        if (options is { IsHeadless: true, PicturesFolder: null })
        {
            // No canvas is drawn, but their layout still needs the sizes of texts.
            loop.Module<Fonts>().Metrics = new FontLibrary();
            begin(loop);
            loop.RunVirtual(options.Seconds ?? double.PositiveInfinity);
            return;
        }

        using var window = new GameWindow(loop, title, options.Size, options.IsHeadless);
        using var size = options.IsHeadless || options.HasSize ? null : new RememberedWindowSize(loop);
        using var sound = options.IsHeadless ? null : SoundDevice.Open(loop.Module<Sounds>().Mixer);
        using var pictures = options.PicturesFolder is { } folder
            ? new PictureSeries(loop, window, folder, options.PictureInterval)
            : null;
        if (options.IsHeadless)
            window.IsFrameNeeded = () => pictures!.NeedsFrame;

        begin(loop);
        if (options.IsHeadless)
            loop.RunVirtual(options.Seconds ?? double.PositiveInfinity);
        else
            window.Run(options.FramesPerSecond, options.Seconds);
    }
}
