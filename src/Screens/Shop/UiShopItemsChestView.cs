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

    public EChestWay Way { get; private set; }

    public bool HasPrice => Way is not (EChestWay.Free or EChestWay.Wait);

    public void SetWay(EChestWay way, bool canPay = true)
    {
        Way = way;
        // Price tags are always visible. If they also had a name, neighbouring ones would overlap.
        TextCaption.Object.Active = !HasPrice;
        ButtonBuy.Active = way is EChestWay.Key or EChestWay.Price;
        ButtonBuyFree.Active = way == EChestWay.Free;
        ButtonTickets.Active = way == EChestWay.Ticket;
        ButtonReward.Active = way == EChestWay.Advertisement;
        TimerRoot.Active = way == EChestWay.Wait;
        ButtonCommon.Interactable = way != EChestWay.Wait && canPay;
        ButtonCommon.Pays = way is EChestWay.Price or EChestWay.Ticket;
    }
}
