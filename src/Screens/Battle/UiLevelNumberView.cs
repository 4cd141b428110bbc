using Game.Ui;

namespace Game.UiViews;

/// <summary>Status display during a battle on an island.</summary>
public sealed class UiLevelNumberView : UiView
{
    public Text TextLevel { get; set; } = null!;

    /// <summary>Number of soldiers left, without the hero.</summary>
    public Text TextSoldiers { get; set; } = null!;

    /// <summary>The player's coins, with which he can hire help on some islands.</summary>
    public Text TextCoins { get; set; } = null!;

    /// <summary>Message about an event or a warning.</summary>
    public Text TextNotice { get; set; } = null!;

    public Text TextDefeatTimer { get; set; } = null!;

    public SceneObject DefeatTimerRoot { get; set; } = null!;

    public UiStarsView StarsView { get; set; } = null!;
}
