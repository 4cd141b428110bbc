using Game.Buildings;
using Game.Goods;
using Game.Guide;
using Game.Harvest;
using Game.Tables;
using Game.Trade;
using Game.Ui;
using Game.UiViews;
using Game.Units;
using Game.Workshops;
using Game.World;

namespace Content.Tests.Play;

/// <summary>
/// Simulates a player who knows nothing about the game. He follows the arrow and waits there for a while, searches for what
/// the mission card marks as missing, presses highlighted buttons, and fights on islands. While a mission only needs time,
/// or when he is stuck, he reacts to the signs above full piles and empty counters.
/// </summary>
public sealed class Newcomer(HomePlayer player)
{
    /// <summary>Amount that he harvests at a time.</summary>
    private const int HarvestAmount = 9;

    /// <summary>Positions of the signs that he has reacted to, the latest one at the end.</summary>
    private readonly List<Vector3> _visitedSigns = [];

    /// <summary>Everything that he has done, for failure messages.</summary>
    public List<string> Diary { get; } = [];

    /// <summary>Whether the last three actions were the same, without any effect.</summary>
    private bool IsStuck => Diary.Count > 2 && Diary[^1] == Diary[^2] && Diary[^2] == Diary[^3];

    /// <summary>Does the next action.</summary>
    public void Follow()
    {
        if ((!IsStuck && PressHighlightedButton()) || PressBadge() || SetOut() || player.CloseMessage())
            player.Play(0.5);
        else if (player.Shown<UiMissionDoneView>() is { } reward && player.CanPress(reward.ButtonGetReward))
            player.TakeReward();
        else if (player.Shown<UiMissionActiveView>() is not { } card)
            Fight();
        else if (FindSearchButton(card) is { } search)
            LookFor(search);
        else if ((player.Shown<UiTimerMissionView>() is not null || IsStuck) && FindSign() is { } sign)
            GoToSign(sign);
        else if (player.Arrow is { } place)
            GoTo(place);
        else if (player.CanPress(card.ButtonFlyToTarget))
            LookFor(card.ButtonFlyToTarget);
        else
            player.Play(1);
    }

    /// <summary>Returns the search button of a missing good.</summary>
    private Button? FindSearchButton(UiMissionActiveView card) =>
        card.UiMissionResourcesView.CollectionItemMissionResource.GetItems()
            .Select(static item => item.Button).FirstOrDefault(player.CanPress);

    private void GoToSign(Vector3 sign)
    {
        _visitedSigns.Remove(sign);
        _visitedSigns.Add(sign);
        GoTo(sign);
    }

    /// <summary>Returns the position of a full pile or an empty counter: the one that he hasn't visited for longest.</summary>
    private Vector3? FindSign()
    {
        var counters = player.All<OcTradeTent>()
            .Where(stall => IsEmpty(stall) && stall.Stock.SpaceLeft.Any(good => AmountOf(good.Id) > 0))
            .Select(static stall => stall.CollectTriggerZone!);
        var piles = player.All<OcCollectionZone>()
            .Where(static pile => pile.UiBuildingFullWarningView is { Object.IsActiveInHierarchy: true })
            .Select(static pile => pile.CollectTriggerZone!);
        return counters.Concat(piles).Select(static zone => (Vector3?)zone.Transform.Position)
            .MinBy(position => _visitedSigns.IndexOf(position!.Value));
    }

    private void LookFor(Button search)
    {
        Diary.Add("searches");
        player.Tap(search);

        // By now the camera has arrived, and hasn't started to return yet.
        player.Play(1);
        if (player.Arrow is not { } place)
            return;

        // A window that was hidden during the flight of the camera comes back.
        player.CloseMessagesFor(1);
        if (!player.HasHero)
            return;

        var resource = player.All<InteractiveObject>().Find(thing => Vector3.Distance(thing.Transform.Position, place) < 1);
        if (resource?.CollectedCurrency is { } good)
            player.Harvest(good.Id, player[good.Id] + HarvestAmount, atMost: 40);
        else
            GoTo(place);
    }

    /// <summary>If the pile that he was sent to is empty, brings the goods that the sign beside it asks for.</summary>
    private void Supply(Vector3 place)
    {
        var building = player.All<OcCollectionZone>().Find(pile => pile.StockZone is { IsEmpty: true }
            && Vector3.Distance(pile.CollectTriggerZone!.Transform.Position, place) < 1)?.Object;
        if (building?.Get<OcTradeTent>() is { } stall && IsEmpty(stall))
            Bring(stall.Stock.SpaceLeft, stall.CollectTriggerZone);
        else if (building?.Get<OcResourceConverter>() is { } workshop)
            Bring(workshop.Stock.SpaceLeft, workshop.DropTriggerZone);
    }

    private void Bring(IEnumerable<CurrencyAmount> goods, TriggerZone? zone)
    {
        if (zone is null)
            return;

        foreach (var good in goods.Where(good => AmountOf(good.Id) < HarvestAmount))
            Fetch(good.Id);
        Walk(zone.Transform.Position);
    }

    /// <summary>Collects a good from a pile, or harvests it.</summary>
    private void Fetch(string good)
    {
        Diary.Add($"fetches {good}");
        var pile = player.All<OcCollectionZone>()
            .Find(pile => pile.HasEntity && pile.IsFor(good) && pile.StockZone is { IsEmpty: false });
        if (pile is not null)
            Walk(pile.CollectTriggerZone!.Transform.Position);
        else
            player.Harvest(good, player[good] + HarvestAmount, atMost: 40);
    }

    /// <summary>Returns the amount without the goods that porters and customers still carry.</summary>
    private long AmountOf(string good) => player.GetService<ICurrencyController>().GetAmount(good);

    private static bool IsEmpty(OcTradeTent stall) => stall.ZindleAnimatorIconStand is { Object.IsActiveInHierarchy: true };

    private void GoTo(Vector3 place)
    {
        Diary.Add(FormattableString.Invariant(
            $"goes to {place.X:0} {place.Z:0} for {player.Task} with {player["RegularCoins"]} coins"));
        Walk(place);
        Supply(place);
        if (player.Shown<UiCraftProgressView>() is { } sign && player.CanPress(sign.ButtonCraft))
        {
            Cook(sign.ButtonCraft);
        }
        else if (player.Shown<UiCanvasResourcesMarketInfoItem>() is { } source && player.CanPress(source.Button))
        {
            Diary.Add("asks the price where its goods come from");
            player.Tap(source.Button);
            player.Play(2);
        }
    }

    private void Walk(Vector3 place)
    {
        player.WalkTo(place, atMost: 20);
        player.Stop();
        player.Play(4);
    }

    /// <summary>Cooks the dish that the mission card shows, or searches for what it lacks.</summary>
    private void Cook(Button sign)
    {
        Diary.Add("cooks");
        var wanted = player.Shown<UiMissionActiveView>()?.Icon.Picture;
        player.Tap(sign);
        player.Play(2);
        var recipes = player.Shown<UiCraftView>()?.CollectionItemCraft.GetItems() ?? [];
        var recipe = recipes.FirstOrDefault(recipe => recipe.UiCurrencyResourceOut.Icon.Picture == wanted);
        var button = recipes.Select(static recipe => recipe.ButtonClaim).Append(recipe?.ButtonCraft).OfType<Button>()
            .FirstOrDefault(player.CanPress);
        if (button is not null)
        {
            player.Tap(button);
        }
        else
        {
            var missingIngredient = recipe?.CollectionCurrencyView.GetItems()
                .FirstOrDefault(ingredient => AmountOf(ingredient.CurrencyId) < ingredient.Wallet.Amount);
            if (missingIngredient?.Button is { } search)
                LookFor(search);
        }

        player.Play(1);
    }

    /// <summary>Follows the arrow on an enemy island, where there is no mission card, or attacks the nearest enemy.</summary>
    private void Fight()
    {
        if (!player.HasHero)
            player.Play(1);
        else if (player.Arrow is { } place)
            GoTo(player.Beside(place));
        else if (FindNearestEnemy() is { } enemy)
            player.FightAt(enemy.Transform.Position);
        else
            player.Play(1);
    }

    private CharacterView? FindNearestEnemy() => player.All<CharacterView>()
        .Where(static unit => unit is { HasInit: true, IsEnemy: true })
        .MinBy(unit => Vector3.Distance(unit.Transform.Position, player.Hero.Transform.Position));

    /// <summary>Presses the main button at the pier, on the map, or on the enemy beach.</summary>
    private bool SetOut()
    {
        var offer = player.Shown<UiBattleActivateView>();
        var map = player.Shown<UiBattleActivateMapView>();
        Selectable?[] choices =
        [
            map?.HomeBtn,
            map is { RootAlone.IsActiveInHierarchy: true } ? map.ButtonClose : null,
            map?.ButtonBattleActivateMap,
            map?.ButtonTickets,
            map?.ButtonReward.Button,
            offer?.ButtonBattleActivateTravel,
            offer?.ButtonBattleActivateBattle,
        ];
        if (choices.OfType<Selectable>().FirstOrDefault(player.CanPress) is not { } button)
            return false;

        Diary.Add("sets out");
        player.Tap(button);
        player.Play(2);
        return true;
    }

    /// <summary>
    /// In the equipment window, presses a button of the open card, then an item with a badge, and finally the tab with a
    /// badge.
    /// </summary>
    private bool PressBadge()
    {
        // In a long list the item may be off screen.
        if (player.Shown<UiCharacterItemMergeView>() is { } merging && !player.CanPress(merging.ButtonMerge)
            && NextToMerge(merging) is { } item)
        {
            player.ScrollTo(item);
        }

        if (FindEquipmentButtons().OfType<Selectable>().FirstOrDefault(player.CanPress) is not { } button)
            return false;

        Diary.Add("presses a badge");
        player.Tap(button);
        return true;
    }

    /// <summary>Returns the buttons that he would press in the topmost window for equipment, the best one first.</summary>
    private Selectable?[] FindEquipmentButtons()
    {
        if (player.Shown<UiCharacterItemInfoView>() is { } card)
            return [card.ButtonEquip, card.ButtonUpgrade];
        if (player.Shown<UiCharacterItemMergeView>() is { } merging)
            return [merging.ButtonMerge, NextToMerge(merging)];
        if (player.Shown<UiCharacterUpgradeView>() is { } bag)
            return [BadgeIn(bag), MergeIn(bag), TabOf(bag)];

        return [];
    }

    /// <summary>Returns the next item to merge: first one with a badge, then those that still fit to it.</summary>
    public static Button? NextToMerge(UiCharacterItemMergeView merging)
    {
        var cells = merging.CollectionInventoryCells.GetItems();
        var hasBegun = cells.Any(static cell => cell.MergeSelected.Active);
        return cells.FirstOrDefault(cell => hasBegun
            ? cell is { ButtonSelect.Interactable: true, MergeSelected.Active: false }
            : HasBadge(cell.AttentionState))?.ButtonSelect;
    }

    private static Button? BadgeIn(UiCharacterUpgradeView bag) => bag.Object.GetAllInChildren<UiInventoryCell>()
        .Find(static cell => cell.Object.IsActiveInHierarchy && HasBadge(cell.AttentionState))?.ButtonSelect;

    private static Button? MergeIn(UiCharacterUpgradeView bag) => bag.Object.GetAllInChildren<UiTabEquipmentView>()
        .Find(static page => page.Object.IsActiveInHierarchy && HasBadge(page.AttentionMerge))?.ButtonMerge;

    private static Toggle? TabOf(UiCharacterUpgradeView bag) => bag.ToggleGroup.GetAllInChildren<ToggleState>()
        .Find(static tab => !tab.View.Object.IsActiveInHierarchy
            && tab.Get<AttentionState>() is { } badge && HasBadge(badge))?.Toggle;

    private static bool HasBadge(AttentionState badge) => badge.GetAttentionState() != EAttentionState.None;

    private bool PressHighlightedButton()
    {
        var button = player.All<UiTutorialBacklightIndicatorView>()
            .Where(static light => light.Object.IsActiveInHierarchy).SelectMany(HighlightedBy).LastOrDefault(player.CanPress);
        if (button is null)
            return false;

        Diary.Add("presses what shines");
        player.Tap(button);
        return true;
    }

    private static IEnumerable<Selectable> HighlightedBy(UiTutorialBacklightIndicatorView light) =>
        light.Object.Parent!.GetInParents<UiView>()!.Object.GetAllInChildren<Selectable>()
            .Where(button => light.RectOf().WorldBounds.Contains(ScriptedInput.PositionOf(button)));
}
