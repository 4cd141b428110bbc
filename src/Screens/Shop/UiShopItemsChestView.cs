using Game.Goods;
using Game.Guide;
using Game.Shop;
using Game.Ui;

namespace Game.UiViews;

/// <summary>A chest or a gift in the shop. One of its markers shows how it can be opened.</summary>
public sealed class UiShopItemsChestView : UiView
{
    /// <summary>Covers the whole chest.</summary>
    public Button ButtonCommon { get; set; } = null!;

    /// <summary>Highlights chests that can be opened without paying while a mission asks for opened chests.</summary>
    public UiTutorialBacklightIndicatorView Light { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public Text TextCaption { get; set; } = null!;

    /// <summary>Content of a gift. Hidden for chests.</summary>
    public UiCurrencyView Content { get; set; } = null!;

    public SceneObject ButtonBuy { get; set; } = null!;

    public SceneObject ButtonBuyFree { get; set; } = null!;

    public SceneObject ButtonTickets { get; set; } = null!;

    public SceneObject ButtonReward { get; set; } = null!;

    public SceneObject TimerRoot { get; set; } = null!;

    public Text TextTimerCountdown { get; set; } = null!;

    public UiCurrencyView ButtonBuyUiCurrencyView { get; set; } = null!;

    public string Id { get; set; } = "";

    public EChestPayment Way { get; private set; }

    public bool HasPrice => Way is not (EChestPayment.Free or EChestPayment.Wait);

    public void SetWay(EChestPayment way, bool canPay = true)
    {
        Way = way;
        ButtonBuy.Active = way is EChestPayment.Key or EChestPayment.Price;
        ButtonBuyFree.Active = way == EChestPayment.Free;
        ButtonTickets.Active = way == EChestPayment.Ticket;
        ButtonReward.Active = way == EChestPayment.Advertisement;
        TimerRoot.Active = way == EChestPayment.Wait;
        ButtonCommon.Interactable = way != EChestPayment.Wait && canPay;
        ButtonCommon.IsPayButton = way is EChestPayment.Price or EChestPayment.Ticket;
    }
}
