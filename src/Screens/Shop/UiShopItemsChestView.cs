using Game.Goods;
using Game.Guide;
using Game.Shop;
using Game.Ui;

namespace Game.UiViews;

/// <summary>A chest or a gift. One of its marks says what opens it.</summary>
public sealed class UiShopItemsChestView : UiView
{
    /// <summary>The whole tile.</summary>
    public Button ButtonCommon { get; set; } = null!;

    /// <summary>Leads whoever is asked to open a chest to one that costs nothing.</summary>
    public UiTutorialBacklightIndicatorView Light { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public Text TextCaption { get; set; } = null!;

    /// <summary>What is in a gift. Chests keep it to themselves.</summary>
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
        // A price always hangs there, and leaves its neighbours no room for a name.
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
