using Game.Goods;
using Game.Guide;
using Game.Harvest;
using Game.Trade;
using Game.Ui;
using Game.UiViews;
using Game.Units;
using Game.Workshops;

namespace Content.Tests.Play;

/// <summary>
/// Knows nothing of the game. He goes where an arrow points and stays there for a while, looks for what his card says is
/// missing, presses what shines, and strikes at whoever strikes him. While others work for him, or when he gets no further, he
/// answers the signs over full piles and empty counters.
/// </summary>
public sealed class Newcomer(HomePlayer player)
{
    /// <summary>What he brings at once.</summary>
    private const int Armful = 9;

    /// <summary>Signs that he has answered, the latest at the end.</summary>
    private readonly List<Vector3> _answered = [];

    /// <summary>What he did, for whoever wants to know where he got lost.</summary>
    public List<string> Diary { get; } = [];

    /// <summary>Where he was sent three times nothing has changed.</summary>
    private bool IsInVain => Diary.Count > 2 && Diary[^1] == Diary[^2] && Diary[^2] == Diary[^3];

    /// <summary>One errand.</summary>
    public void Follow()
    {
        if (PressLight() || PressBadge() || SetOut() || player.Answer())
            player.Play(0.5);
        else if (player.Shown<UiMissionDoneView>() is { } reward && player.CanPress(reward.ButtonGetReward))
            player.TakeReward();
        else if (player.Shown<UiMissionActiveView>() is not { } card)
            Fight();
        else if (Search(card) is { } search)
            LookFor(search);
        else if ((player.Shown<UiTimerMissionView>() is not null || IsInVain) && Call() is { } call)
            Heed(call);
        else if (player.Arrow is { } place)
            GoTo(place);
        else if (player.CanPress(card.ButtonFlyToTarget))
            LookFor(card.ButtonFlyToTarget);
        else
            player.Play(1);
    }

    /// <summary>The magnifier of something that he lacks.</summary>
    private Button? Search(UiMissionActiveView card) => card.UiMissionResourcesView.CollectionItemMissionResource.GetItems()
        .Select(static item => item.Button).FirstOrDefault(player.CanPress);

    private void Heed(Vector3 call)
    {
        _answered.Remove(call);
        _answered.Add(call);
        GoTo(call);
    }

    /// <summary>Some pile is always full: he goes where he hasn't been for longest.</summary>
    private Vector3? Call()
    {
        var counters = player.All<OcTradeTent>().Where(stall => IsEmpty(stall)
            && stall.Stock.Room.Any(good => InPurse(good.Id) > 0)).Select(static stall => stall.CollectTriggerZone!);
        var piles = player.All<OcCollectionZone>()
            .Where(static pile => pile.UiBuildingFullWarningView is { Object.IsActiveInHierarchy: true })
            .Select(static pile => pile.CollectTriggerZone!);
        return counters.Concat(piles).Select(static zone => (Vector3?)zone.Transform.Position)
            .MinBy(place => _answered.IndexOf(place!.Value));
    }

    private void LookFor(Button search)
    {
        Diary.Add("searches");
        player.Tap(search);
        // The camera is there by then, and not yet on its way back.
        player.Play(1);
        if (player.Arrow is not { } place)
            return;
        // A window that has made way for it comes back.
        player.AnswerFor(1);
        if (!player.HasHero)
            return;
        if (player.All<InteractiveObject>().Find(thing => Vector3.Distance(thing.Transform.Position, place) < 1)
                ?.CollectedCurrency is { } good)
            player.Harvest(good.Id, player[good.Id] + Armful, atMost: 40);
        else
            GoTo(place);
    }

    /// <summary>Where he was sent for something there is nothing, but beside it a sign shows what is wanted.</summary>
    private void Supply(Vector3 place)
    {
        var zone = player.All<OcCollectionZone>().Find(pile => pile.StockZone is { IsEmpty: true }
            && Vector3.Distance(pile.CollectTriggerZone!.Transform.Position, place) < 1);
        var (wanted, sign) = zone?.Object switch
        {
            { } building when building.Get<OcTradeTent>() is { } stall && IsEmpty(stall) => (stall.Stock.Room, stall.CollectTriggerZone),
            { } building when building.Get<OcResourceConverter>() is { } workshop => (workshop.Stock.Room, workshop.DropTriggerZone),
            _ => ([], null),
        };
        if (sign is null)
            return;
        foreach (var good in wanted.Where(good => InPurse(good.Id) < Armful))
            Fetch(good.Id);
        Walk(sign.Transform.Position);
    }

    /// <summary>From a pile of his, or else from where it grows.</summary>
    private void Fetch(string good)
    {
        Diary.Add($"fetches {good}");
        if (player.All<OcCollectionZone>().Find(pile => pile.HasEntity && pile.IsFor(good) && pile.StockZone is { IsEmpty: false }) is { } pile)
            Walk(pile.CollectTriggerZone!.Transform.Position);
        else
            player.Harvest(good, player[good] + Armful, atMost: 40);
    }

    /// <summary>Without what porters and customers carry for him.</summary>
    private long InPurse(string good) => player.Ask<ICurrencyController>().GetAmount(good);

    private static bool IsEmpty(OcTradeTent stall) => stall.ZindleAnimatorIconStand is { Object.IsActiveInHierarchy: true };

    private void GoTo(Vector3 place)
    {
        Diary.Add(FormattableString.Invariant(
            $"goes to {place.X:0} {place.Z:0} for {player.Task} with {player["RegularCoins"]} coins"));
        Walk(place);
        Supply(place);
        if (player.Shown<UiCraftProgressView>() is { } sign && player.CanPress(sign.ButtonCraft))
            Cook(sign.ButtonCraft);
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

    /// <summary>The dish in the picture of his task, or else what it lacks.</summary>
    private void Cook(Button sign)
    {
        Diary.Add("cooks");
        var wanted = player.Shown<UiMissionActiveView>()?.Icon.Picture;
        player.Tap(sign);
        player.Play(2);
        var recipes = player.Shown<UiCraftView>()?.CollectionItemCraft.GetItems() ?? [];
        var recipe = recipes.FirstOrDefault(recipe => recipe.UiCurrencyResourceOut.Icon.Picture == wanted);
        if (recipes.Select(static recipe => recipe.ButtonClaim).Append(recipe?.ButtonCraft).OfType<Button>()
                .FirstOrDefault(player.CanPress) is { } button)
            player.Tap(button);
        else if (recipe?.CollectionCurrencyView.GetItems()
                     .FirstOrDefault(need => InPurse(need.CurrencyId) < need.Wallet.Amount)?.Button is { } ingredient)
            LookFor(ingredient);
        player.Play(1);
    }

    /// <summary>On islands there is no card.</summary>
    private void Fight()
    {
        if (!player.HasHero)
            player.Play(1);
        else if (player.Arrow is { } place)
            GoTo(player.Beside(place));
        else if (player.All<CharacterView>().Where(static unit => unit is { HasInit: true, IsEnemy: true })
                     .MinBy(unit => Vector3.Distance(unit.Transform.Position, player.Hero.Transform.Position)) is { } foe)
            player.FightAt(foe.Transform.Position);
        else
            player.Play(1);
    }

    /// <summary>The large button of the harbour, of the map, and of the enemy's shore.</summary>
    private bool SetOut()
    {
        var (offer, map) = (player.Shown<UiBattleActivateView>(), player.Shown<UiBattleActivateMapView>());
        Selectable?[] choices =
        [
            map?.HomeBtn, map is { RootAlone.IsActiveInHierarchy: true } ? map.ButtonClose : null, map?.ButtonBattleActivateMap, map?.ButtonTickets, map?.ButtonReward.Button,
            offer?.ButtonBattleActivateTravel, offer?.ButtonBattleActivateBattle,
        ];
        if (choices.OfType<Selectable>().FirstOrDefault(player.CanPress) is not { } button)
            return false;
        Diary.Add("sets out");
        player.Tap(button);
        player.Play(2);
        return true;
    }

    /// <summary>In the hero's bag: what a card offers, then what has a badge, and at last the page that has one.</summary>
    private bool PressBadge()
    {
        // In a long row it may lie farther on.
        if (player.Shown<UiCharacterItemMergeView>() is { } row && !player.CanPress(row.ButtonMerge) && NextToMerge(row) is { } next)
            player.ScrollTo(next);
        Selectable?[] choices = player.Shown<UiCharacterItemInfoView>() is { } card ? [card.ButtonEquip, card.ButtonUpgrade]
            : player.Shown<UiCharacterItemMergeView>() is { } merging ? [merging.ButtonMerge, NextToMerge(merging)]
            : player.Shown<UiCharacterUpgradeView>() is { } bag ? [BadgeIn(bag), MergeIn(bag), TabOf(bag)] : [];
        if (choices.OfType<Selectable>().FirstOrDefault(player.CanPress) is not { } button)
            return false;
        Diary.Add("presses a badge");
        player.Tap(button);
        return true;
    }

    /// <summary>What has a badge, and then all that isn't crossed out.</summary>
    public static Button? NextToMerge(UiCharacterItemMergeView merging)
    {
        var cells = merging.CollectionInventoryCells.GetItems();
        var hasBegun = cells.Any(static cell => cell.MergeSelected.Active);
        return cells.FirstOrDefault(cell => hasBegun
            ? cell is { ButtonSelect.Interactable: true, MergeSelected.Active: false } : IsShining(cell.AttentionState))?.ButtonSelect;
    }

    private static Button? BadgeIn(UiCharacterUpgradeView bag) => bag.Object.GetAllInChildren<UiInventoryCell>()
        .Find(static cell => cell.Object.IsActiveInHierarchy && IsShining(cell.AttentionState))?.ButtonSelect;

    private static Button? MergeIn(UiCharacterUpgradeView bag) => bag.Object.GetAllInChildren<UiTabEquipmentView>()
        .Find(static page => page.Object.IsActiveInHierarchy && IsShining(page.AttentionMerge))?.ButtonMerge;

    private static Toggle? TabOf(UiCharacterUpgradeView bag) => bag.ToggleGroup.GetAllInChildren<ToggleState>()
        .Find(static tab => !tab.View.Object.IsActiveInHierarchy
            && tab.Get<AttentionState>() is { } badge && IsShining(badge))?.Toggle;

    private static bool IsShining(AttentionState badge) => badge.GetAttentionState() != EAttentionState.None;

    private bool PressLight()
    {
        var button = player.All<UiTutorialBacklightIndicatorView>()
            .Where(static light => light.Object.IsActiveInHierarchy).SelectMany(LitBy).LastOrDefault(player.CanPress);
        if (button is null)
            return false;
        Diary.Add("presses what shines");
        player.Tap(button);
        return true;
    }

    private static IEnumerable<Selectable> LitBy(UiTutorialBacklightIndicatorView light) =>
        light.Object.Parent!.GetInParents<UiView>()!.Object.GetAllInChildren<Selectable>()
            .Where(button => light.RectOf().WorldBounds.Contains(ScriptedInput.PositionOf(button)));
}
