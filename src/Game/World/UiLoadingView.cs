using Game.Ui;

namespace Game.World;

/// <summary>The loading screen, which is shown from the program start until the first level is ready.</summary>
public sealed class UiLoadingView : UiView
{
    private const float FadeSeconds = 0.5f;

    public required FadeGroup Look { get; init; }

    /// <summary>For players whose game is stuck at the loading screen.</summary>
    public Button ButtonSupport { get; init; } = null!;

    public void FadeOut() => Look.FadeTo(0, FadeSeconds).Unscaled().OnComplete(() => Object.Active = false);
}
