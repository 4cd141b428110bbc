using Game.Goods;
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The journey to the next island, and what it costs.</summary>
public sealed class UiBattleActivateMapView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    /// <summary>Takes the player home from an island.</summary>
    public Button HomeBtn { get; set; } = null!;

    public Button ButtonBattleActivateMap { get; set; } = null!;

    public UiResourceEnergyItemView UiResourceItemEnergyView { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewBattleCost { get; set; } = null!;

    public ButtonRewardSmart ButtonReward { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewButtonReward { get; set; } = null!;

    public Button ButtonTickets { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewButtonTicket { get; set; } = null!;

    public Text TextIsland { get; set; } = null!;

    /// <summary>What has become of an island since the hero was there.</summary>
    public Text TextStory { get; set; } = null!;

    /// <summary>Not all islands have a story.</summary>
    public SceneObject RootStory { get; set; } = null!;

    /// <summary>What three stars bring.</summary>
    public UiCollection<UiCurrencyView> CollectionReward { get; set; } = null!;

    /// <summary>Who comes along.</summary>
    public UiCollection<UiCurrencyView> CollectionArmy { get; set; } = null!;

    public SceneObject RootArmy { get; set; } = null!;

    /// <summary>Warns a hero with whom nobody comes along.</summary>
    public SceneObject RootAlone { get; set; } = null!;

    /// <summary>The hero has paid for something that he can't do yet.</summary>
    public SceneObject RootTraining { get; set; } = null!;

    public Text TextTraining { get; set; } = null!;
}
