/*
 * Plays the game at home through HomePlayer and checks how offers appear, wait, get replaced and
 * pay out. The first five tests create offers by id through GameCommandBuffer, press buttons in
 * the windows that follow, and compare the result with balances or states. The last three work
 * with the RwUiOffer record of the level data, whose time stamp or active flag they change to
 * bring up the button for goods. xUnit creates a new instance of the class for each test, so
 * purchases and balances don't carry over.
 */
using Game.App;
using Game.Entities;
using Game.Equipment;
using Game.Missions;
using Game.Rewards;
using Game.Saves;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class OfferPlayTests : IDisposable
{
    private readonly HomePlayer _player = new();

    /// <summary>
    /// Looks the button up again at each access. A property pattern on null is simply false, so a
    /// wait goes on while there is no button.
    /// </summary>
    private UiButtonOfferView? Icon => _player.Screen<UiButtonOfferView>();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void A_gift_can_wait_and_is_given_once()
    {
        _player.Play(2);
        _player.GetService<GameCommandBuffer>().CreateNewOffer("Starter");

        // The offer opens by itself, and can be opened again later.
        _player.Press<UiOfferPopupContainerView>(static window => window.ButtonClose, atMost: 20);
        _player.WaitUntil(() => Icon is { RootMarks.Active: true }, atMost: 5);
        _player.Press<UiButtonOfferView>(static icon => icon.Button);
        _player.WaitForScreen<UiOfferPopupContainerView>();
        _player.Give("Gem", 5);
        // Read after the 5 gems have been given, so the difference below comes from the offer:
        // with 5 gems here, 15 are expected.
        var gems = _player["Gem"];
        var tickets = _player["Tickets"];

        _player.Press<UiOfferPopupContainerView>(static offer => offer.Offer.ButtonBuy);
        _player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose, atMost: 5);
        _player.Play(3);
        Assert.Equal(gems + 10, _player["Gem"]);
        Assert.Equal(tickets + 5, _player["Tickets"]);
        Assert.Null(_player.Screen<UiButtonOfferView>());
        Assert.Null(_player.Screen<UiOfferPopupContainerView>());
        Assert.True(_player.GetService<IOffersState>().IsPurchased("Starter"));
    }

    [Fact]
    public void A_new_offer_waits_until_another_window_has_closed()
    {
        _player.Play(2);
        _player.RunInFrame(() => _player.GetService<IUiShopViewPresenter>().Open());
        _player.GetService<GameCommandBuffer>().CreateNewOffer("Starter");
        // The offer gets time to appear and must not. That it then comes within 2 seconds of
        // closing the shop shows that it was waiting and wasn't lost.
        _player.Play(10.5);
        Assert.Null(_player.Screen<UiOfferPopupContainerView>());

        _player.Press<UiShopView>(static shop => shop.ButtonClose);
        _player.WaitForScreen<UiOfferPopupContainerView>(atMost: 2);
    }

    [Fact]
    public void A_daily_offer_counts_down_its_time_and_is_then_replaced_by_the_permanent_one()
    {
        _player.Play(2);
        _player.GetService<GameCommandBuffer>().CreateNewOffer("Starter");
        _player.GetService<GameCommandBuffer>().CreateNewOffer("StarterToday");

        _player.Press<UiOfferPopupContainerView>(static window => window.ButtonClose, atMost: 20);
        // The list pattern compares the first two characters: a text such as 23:59:50 matches,
        // 24:00:00 doesn't.
        _player.WaitUntil(() => Icon is { Id: "StarterToday", TextDiscountCountdown.Value: ['2', '3', ..] }, atMost: 5);
        // A full day is longer than the 23 hours and some minutes that are left, so today's offer
        // has surely run out.
        _player.Sleep(24 * 60 * 60);
        _player.WaitUntil(() => Icon is { Id: "Starter", RootTimer.Active: false }, atMost: 5);
        // The permanent offer takes over the button without opening its window again.
        Assert.Null(_player.Screen<UiOfferPopupContainerView>());
    }

    [Fact]
    public void The_button_of_a_new_offer_flies_to_its_place_and_leads_to_its_window()
    {
        _player.Play(2);
        _player.GetService<GameCommandBuffer>().CreateNewOffer("Knight");

        _player.Press<UiOfferPopupContainerView>(static window => window.ButtonClose, atMost: 20);
        _player.WaitUntil(() => _player.Screen<UiButtonOfferView>() is not null, atMost: 5);
        var icon = _player.Screen<UiButtonOfferView>()!;
        Assert.True(DistanceFromPlace() > 300);

        _player.Play(2);
        Assert.Equal(0, DistanceFromPlace());
        Assert.True(icon.RootMarks.Active);

        _player.Press<UiButtonOfferView>(static button => button.Button);
        _player.WaitForScreen<UiOfferPopupContainerView>();
        var offer = _player.Screen<UiOfferPopupContainerView>()!.Offer;
        Assert.Equal("Knight", offer.TextLargeItem.Value);
        Assert.Equal(2, offer.ProductCollection.Count());

        // The button's place is the anchored position (0, 0), so the length of the vector is the
        // distance from it. The captured icon is the same object before and after the flight.
        float DistanceFromPlace() => icon.Button.RectOf().AnchoredPosition.Length();
    }

    [Fact]
    public void An_offer_can_be_bought_in_the_shop_too()
    {
        _player.Play(2);
        _player.GetService<GameCommandBuffer>().CreateNewOffer("Knight");

        _player.Press<UiOfferPopupContainerView>(static window => window.ButtonClose, atMost: 20);
        _player.WaitUntil(() => _player.Screen<UiButtonOfferView>() is not null, atMost: 5);

        _player.RunInFrame(() => _player.GetService<IUiShopViewPresenter>().Open());
        _player.Press<UiShopView>(static shop => shop.ButtonBalance, atMost: 5);
        _player.Press<UiShopView>(static shop => shop.OfferShopIconCollection.GetItems()[0].ButtonBuy, atMost: 5);
        _player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose, atMost: 5);
        _player.Play(2);
        Assert.True(_player.GetService<ISkinsController>().IsAvailable("Knight"));
        // The Knight was the first item in the list, and its purchase must leave the list empty.
        Assert.Empty(_player.Screen<UiShopView>()!.OfferShopIconCollection.GetItems());
    }

    [Fact]
    public void Goods_for_an_advertisement_come_now_and_then()
    {
        _player.Play(2);
        _player.Building("BuildingPorters").LevelUp(setLevel: 1);
        _player.Play(5);
        _player.CloseAllMessages();
        // Also passes if the view doesn't exist, since the pattern is false for null.
        Assert.False(_player.Screen<UiOfferResourcesButtonView>() is { Button.Object.IsActiveInHierarchy: true });

        var rhythm = _player.GetService<IGameDataController>().CurrentGameData.LevelVo.RwUiOffer;
        // Moves the last use 900 seconds into the past, so that the button comes within the next 5
        // seconds.
        rhythm.LastUsedTime -= 900;
        _player.Press<UiOfferResourcesButtonView>(static offer => offer.Button, atMost: 5);
        _player.Play(1);

        // A click on the caption must leave the popup open, because its button is pressed
        // afterwards.
        _player.Input.Click(ScriptedInput.PositionOf(_player.Screen<UiChestReward>()!.Caption));
        _player.Play(1);
        // Adds up both currencies, so the test passes whichever of the two the offer brings.
        var owned = _player["RegularCoins"] + _player["Wood"];
        _player.Press<UiChestReward>(static popup => popup.ButtonReward.Button);
        _player.WaitUntilClosed<UiChestReward>();
        Assert.False(rhythm.IsActive);

        _player.Play(3);
        Assert.True(_player["RegularCoins"] + _player["Wood"] > owned, "nothing came of it");
    }

    [Fact]
    public void An_offer_ends_in_time_even_if_the_hero_walks_to_a_chest_while_its_window_is_open()
    {
        var zone = _player.All<OcRwChest>()[0].ActivateTriggerZone!;
        _player.Building("BuildingPorters").LevelUp(setLevel: 1);
        _player.Building("BuildingSawmill").LevelUp(setLevel: 1);
        _player.WaitUntil(() => zone.Object.IsActiveInHierarchy, atMost: 20);
        _player.Play(10);
        _player.CloseAllMessages();
        var rhythm = _player.GetService<IGameDataController>().CurrentGameData.LevelVo.RwUiOffer;
        rhythm.LastUsedTime -= 900;

        _player.Press<UiOfferResourcesButtonView>(static offer => offer.Button, atMost: 5);
        _player.WalkTo(zone.Transform.Position);
        _player.Play(1);
        _player.Press<UiChestReward>(static popup => popup.ButtonReward.Button);
        // This reward uses up the chest and not the offer: the chest's zone goes, while the rhythm
        // is still active.
        _player.WaitUntil(() => !zone.Object.IsActiveInHierarchy, atMost: 2);
        Assert.True(rhythm.IsActive);

        // Nobody has claimed the offer, so it has to end by its own time.
        _player.WaitUntil(() => !rhythm.IsActive, atMost: 65);
    }

    [Fact]
    public void An_offer_that_continues_after_a_journey_fits_the_current_mission()
    {
        _player.Play(2);
        _player.Building("BuildingPorters").LevelUp(setLevel: 1);
        _player.RunInFrame(() => _player.BeginMission(MissionTypes.GetXResOfTypeY, "Stone"));
        // Set before the level is loaded, so that the new scene finds an offer already running.
        _player.GetService<IGameDataController>().CurrentGameData.LevelVo.RwUiOffer.IsActive = true;
        _player.RunInFrame(() => _player.GetService<ISceneController>().LoadGameLevel());
        _player.WaitUntil(() => _player.Screen<UiOfferResourcesButtonView>() is { Button.Object.IsActiveInHierarchy: true },
            atMost: 30);
        Assert.Same(_player.GetService<GameData>().GetCurrencyData("Stone")!.Icon,
            _player.Screen<UiOfferResourcesButtonView>()!.CurrencyView.Icon.Picture);
    }
}
