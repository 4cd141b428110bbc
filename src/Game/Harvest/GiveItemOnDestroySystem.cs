using Game.Equipment;
using Game.Goods;
using Game.Rewards;
using Game.World;
using R3;

namespace Game.Harvest;

/// <summary>Gives the player the contents of objects that he collects.</summary>
// Has to run in the same frame, because destroyed entities are removed at its end.
[RunsAfter(typeof(DestroyWhenPlayerStayTimeSystem))]
public sealed class GiveItemOnDestroySystem(
    GameContext context,
    IRewardController rewardController,
    SignalBus signalBus,
    PresentationQueue presentations,
    IUiCharItemReceivedInfoViewPresenter receivedPopup,
    IEquipmentAnimationService equipmentAnimationService) : ReactiveSystem<GameEntity>(context), IDisposable
{
    private readonly Subject<GameEntity> _onGive = new();
    private readonly SerialDisposable _popup = new();

    public Observable<GameEntity> OnGive => _onGive;

    public void Dispose() => _popup.Dispose();

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.Destroyed);

    protected override bool Filter(GameEntity entity) => entity is { IsDestroyed: true, HasGiveItemOnDestroy: true };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            _onGive.OnNext(entity);
            var gift = entity.GiveItemOnDestroy.Values;
            var rewards = new RewardsListItem();
            rewards.Currencies.AddRange(gift.Currencies);
            rewardController.ApplyRewardItems(gift.Items, rewards);
            rewardController.ApplyRewardSkins(gift.Skins, rewards);
            rewardController.ApplyRewardCurrencies(gift.Currencies);
            foreach (var item in gift.Items.Where(static item => item.PlayEquipAnimation))
                equipmentAnimationService.PlayWeaponEquip(item.Name);
            if (gift.NotificationType == ENotificationType.Indicator)
                ShowIndicators(entity, gift, rewards);
            else
                ShowPopup(gift.ShowWindowDelay, rewards);
        }
    }

    private void ShowIndicators(GameEntity entity, GiveItemOnDestroyValues gift, RewardsListItem rewards)
    {
        var place = (gift.IndicatorTransform ?? entity.Transform.Value).Position;
        foreach (var currency in rewards.Currencies)
            signalBus.Fire(SignalShowItemIndicator.Currency(currency, place));
        foreach (var (id, count) in rewards.Items)
            signalBus.Fire(new SignalShowItemIndicator(EItemCategoryType.Item, id, place, count));
        foreach (var (id, count) in rewards.Skins)
            signalBus.Fire(new SignalShowItemIndicator(EItemCategoryType.Skin, id, place, count));
    }

    private void ShowPopup(float delay, RewardsListItem rewards)
    {
        var popup = presentations.Add(Presentation.Card, () => receivedPopup.OpenRewardsListItem(rewards, null), delay);

        // If several objects are collected within the delay, only the popup of the last one is shown.
        if (delay > 0)
            _popup.Disposable = popup;
    }
}
