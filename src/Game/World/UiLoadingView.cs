using Game.Ui;

namespace Game.World;

/// <summary>Covers the start of the program until the first level stands.</summary>
public sealed class UiLoadingView : UiView
{
    private const float FadeSeconds = 0.5f;

    public required FadeGroup Look { get; init; }

    /// <summary>For players whose game doesn't get any further.</summary>
    public Button ButtonSupport { get; init; } = null!;

    public void FadeOut() => Look.FadeTo(0, FadeSeconds).Unscaled().OnComplete(() => Object.Active = false);
}
