using Game.Goods;
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The improvements of a building's next level, and its price.</summary>
public sealed class UiButtonsUpgradeView : UiViewCanvasGroup
{
    public Button ButtonUpgrade { get; set; } = null!;

    /// <summary>Upgrades the building for an advertisement.</summary>
    public ButtonRewardSmart ButtonUpgradeFree { get; set; } = null!;

    public UiCurrencyView CurrencyView { get; set; } = null!;

    public Text StatCaption { get; set; } = null!;

    public Text StatCurrent { get; set; } = null!;

    public Text StatNext { get; set; } = null!;

    /// <summary>Describes the most important improvement.</summary>
    public Text TextGain { get; set; } = null!;

    /// <summary>Covers the buttons while another building has to be upgraded first.</summary>
    public SceneObject MaxLevel { get; set; } = null!;

    /// <summary>Name of the required building.</summary>
    public Text TextNeed { get; set; } = null!;

    /// <summary>Level that the required building needs.</summary>
    public Text TextLevelNumber { get; set; } = null!;
}
