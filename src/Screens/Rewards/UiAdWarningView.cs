using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>A strip with a countdown to the next interstitial.</summary>
public sealed class UiAdWarningView : UiView
{
    public SceneObject Strip { get; set; } = null!;

    public Slider ImageSlider { get; set; } = null!;

    public Text TextCaptionWarning { get; set; } = null!;

    public UiCurrencyView Reward { get; set; } = null!;
}
