/*
 * Shows a trade window over the home island, with the camera aimed at the stall. Prepare places
 * the camera in the scene, and Fill gives it to the view, adds a portrait for each order and one
 * with a running timer, and selects the first customer. Choose refills the goods and rewards from
 * the Orders table, whose order matches that of the portraits.
 */
using Content.Levels;
using Game.Tables;
using Game.UiViews;
using Game.Units;

namespace Showcase.Screens;

/// <summary>Three customers with their orders, and a place for the next one.</summary>
public sealed class OrdersWindow : ScreenExhibit<UiTradeOffersView>
{
    /// <summary>
    /// Only the first order can be completed, with 24 of 20 planks and 31 of 30 apples. The second
    /// has enough bread, 6 of 6, but lacks bricks and wool.
    /// </summary>
    private static readonly Order[] Orders =
    [
        new("BotBuyer", [("Plank", 24, 20), ("Apple", 31, 30)], [(GameData.REGULAR_COINS, 640)]),
        new("BotMarketBuyer", [("Brick", 4, 15), ("Bread", 6, 6), ("Wool", 2, 8)],
            [(GameData.REGULAR_COINS, 900), (GameData.CROWN, 2)]),
        new("BotPorter", [("Fish", 3, 12)], [(GameData.REGULAR_COINS, 210)]),
    ];

    /// <summary>
    /// Shared by Prepare, which adds it to the scene, and Fill, which hands it to the view.
    /// </summary>
    private readonly VirtualCamera _camera = new();

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Somebody else", () => Choose(1)),
        new("Nobody", () =>
        {
            View.RootStateRegular.Active = false;
            View.RootStateNoOrders.Active = true;
        }),
    ];

    protected override void Prepare(Scene scene)
    {
        base.Prepare(scene);
        var viewpoint = new SceneObject("Before the stall") { Active = false, Components = { _camera } };
        viewpoint.Transform.LocalEulerAngles = new(38, 0, 0);
        // The rotation must be set before this, because Forward depends on it. Going back 20 units
        // along it keeps the stall's ground point straight ahead of the camera.
        viewpoint.Transform.LocalPosition = HomeIsland.Landscape.OnGround(HomeIsland.Plots["BuildingStall1"])
            - 20 * viewpoint.Transform.Forward;
        scene.Add(viewpoint);
    }

    protected override void Fill(UiTradeOffersView view)
    {
        view.VirtualCamera = _camera;
        // Needs the camera from the line above.
        view.VirtualCameraActivate();
        view.RemoveOrderByTicketsBtn.Object.Active = false;
        foreach (var order in Orders)
        {
            var customer = view.PortraitCollectionView.AddItem();
            customer.Portrait.Picture = GameData.GetCharacterDataById(order.Customer)?.Icon;
            customer.SetHasResources(order.IsComplete);
        }

        // This portrait has no entry in Orders, so its index 3 must not be passed to Choose.
        var nextCustomer = view.PortraitCollectionView.AddItem();
        nextCustomer.SetTimerState();
        nextCustomer.StartTimer(40, 60);
        Choose(0);
    }

    /// <summary>
    /// Accepts 0 to 2, the indexes of Orders. The loop covers the timer portrait too, which
    /// therefore ends up unselected.
    /// </summary>
    private void Choose(int index)
    {
        var customers = View.PortraitCollectionView.GetItems();
        for (var i = 0; i < customers.Count; i++)
            customers[i].SetSelected(i == index);

        var order = Orders[index];
        // Both lists are emptied before refilling, or the goods of the previous customer would
        // stay.
        View.RequiredCollectionView.Clear();
        foreach (var (good, owned, wanted) in order.WantedGoods)
            View.RequiredCollectionView.AddItem().Set(owned, wanted, GameData.GetCurrencyData(good)?.Icon);
        View.RewardCollectionView.Clear();
        foreach (var (currency, amount) in order.Rewards)
            View.RewardCollectionView.AddItem().Set(GameData.GetCurrencyData(currency), amount);
        View.ClaimRewardBtn.Interactable = order.IsComplete;
    }

    private sealed record Order(string Customer, (string Good, int Owned, int Wanted)[] WantedGoods,
        (string Currency, int Amount)[] Rewards)
    {
        /// <summary>
        /// Having exactly the wanted amount is enough, and one good that falls short makes the
        /// whole order incomplete.
        /// </summary>
        public bool IsComplete => Array.TrueForAll(WantedGoods, static good => good.Owned >= good.Wanted);
    }
}
