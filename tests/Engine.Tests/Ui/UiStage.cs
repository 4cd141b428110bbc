namespace Engine.Tests.Ui;

/// <summary>A running loop with a screen canvas and simulated input from mouse and keyboard.</summary>
internal sealed class UiStage : IDisposable
{
    public UiStage(params ReadOnlySpan<UiPart> parts)
    {
        Loop.Module<InputDevices>().Source = Player;
        Canvas = Canvas.OnScreen("CanvasUI", 0, parts);
        Loop.Stage.Add(Canvas.Object);
        Loop.RunVirtual(0.1);
    }

    public GameLoop Loop { get; } = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public ScriptedInput Player { get; } = new();

    public Canvas Canvas { get; }

    /// <summary>Waits until all input has been processed, and then for the given time.</summary>
    public void Play(double seconds = 0.1)
    {
        while (!Player.IsDone)
            Loop.RunVirtual(1 / 30.0);
        Loop.RunVirtual(seconds);
    }

    public void ResizeScreen(float width, float height) => Loop.Module<Screen>().Set(new Vector2(width, height), 1);

    public void Dispose() => Loop.Dispose();
}
