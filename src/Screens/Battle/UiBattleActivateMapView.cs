using Game.Goods;
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The details of the next island, the price of travelling there, and the player's army.</summary>
public sealed class UiBattleActivateMapView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    /// <summary>Returns home from an island.</summary>
    public Button HomeBtn { get; set; } = null!;

    public Button ButtonBattleActivateMap { get; set; } = null!;

    public UiResourceEnergyItemView UiResourceItemEnergyView { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewBattleCost { get; set; } = null!;

    public ButtonRewardSmart ButtonReward { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewButtonReward { get; set; } = null!;

    public Button ButtonTickets { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewButtonTicket { get; set; } = null!;

    public Text TextIsland { get; set; } = null!;

    /// <summary>Tells what has happened on the island since the last visit.</summary>
    public Text TextStory { get; set; } = null!;

    /// <summary>Hidden if the island has no story.</summary>
    public SceneObject RootStory { get; set; } = null!;

    /// <summary>The rewards for winning with three stars.</summary>
    public UiCollection<UiCurrencyView> CollectionReward { get; set; } = null!;

    /// <summary>The soldiers that accompany the hero, with the number of each kind.</summary>
    public UiCollection<UiCurrencyView> CollectionArmy { get; set; } = null!;

    public SceneObject RootArmy { get; set; } = null!;

    /// <summary>Warns the player that no soldiers will accompany the hero.</summary>
    public SceneObject RootAlone { get; set; } = null!;

    /// <summary>Reminds the player of an upgrade that was paid for and isn't claimed yet.</summary>
    public SceneObject RootTraining { get; set; } = null!;

    public Text TextTraining { get; set; } = null!;
}
