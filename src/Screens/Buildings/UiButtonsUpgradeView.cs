using Game.Goods;
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>What the next level of a building brings, and what it costs.</summary>
public sealed class UiButtonsUpgradeView : UiViewCanvasGroup
{
    public Button ButtonUpgrade { get; set; } = null!;

    /// <summary>For an advertisement.</summary>
    public ButtonRewardSmart ButtonUpgradeFree { get; set; } = null!;

    public UiCurrencyView CurrencyView { get; set; } = null!;

    public Text StatCaption { get; set; } = null!;

    public Text StatCurrent { get; set; } = null!;

    public Text StatNext { get; set; } = null!;

    /// <summary>What he would feel of it.</summary>
    public Text TextGain { get; set; } = null!;

    /// <summary>Shown in place of the buttons while another building has to rise first.</summary>
    public SceneObject MaxLevel { get; set; } = null!;

    /// <summary>Names the other building.</summary>
    public Text TextNeed { get; set; } = null!;

    /// <summary>The level that it needs.</summary>
    public Text TextLevelNumber { get; set; } = null!;
}
