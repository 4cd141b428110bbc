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
    public UiTutorialBacklightIndicatorView Highlight { get; set; } = null!;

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

    public EChestPayment Payment { get; private set; }

    public bool HasPrice => Payment is not (EChestPayment.Free or EChestPayment.Wait);

    public void SetPayment(EChestPayment payment, bool canPress = true)
    {
        Payment = payment;
        ButtonBuy.Active = payment is EChestPayment.Key or EChestPayment.Price;
        ButtonBuyFree.Active = payment == EChestPayment.Free;
        ButtonTickets.Active = payment == EChestPayment.Ticket;
        ButtonReward.Active = payment == EChestPayment.Advertisement;
        TimerRoot.Active = payment == EChestPayment.Wait;

        ButtonCommon.Interactable = payment != EChestPayment.Wait && canPress;
        ButtonCommon.IsPayButton = payment is EChestPayment.Price or EChestPayment.Ticket;
    }
}
