/*
 * Runs the card that shows a building's next level, its price and the improvement it brings. Open
 * stores the entity and shows the card, or closes it if there is no price to pay; Refresh then
 * fills it in. Refresh also runs on changes of currency, language or building levels, so it checks
 * for itself that the card is shown. A paid or rewarded LevelUp either opens the card again for
 * the following level or closes it.
 */
using Game.Buildings;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiButtonsUpgradeViewPresenter"/>
public sealed class UiButtonsUpgradeViewPresenter(
    ICurrencyController currencyController,
    IAdController adController,
    IUpgradeProvider upgradeProvider,
    LevelPurchase levelPurchase,
    LevelImprovements levelImprovements)
    : UiWindowPresenter<UiButtonsUpgradeView>, IUiButtonsUpgradeViewPresenter
{
    private RewardButtons _rewardButtons = null!;
    private GameEntity? _entity;

    /// <summary>
    /// Whether the building was upgraded just before the card was opened, or with it. Otherwise, closing it can show an
    /// advertisement.
    /// </summary>
    private bool _hasUpgrade;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonUpgrade, () => LevelUp(isFree: false));

        // Currencies, the language and the levels of buildings can change while the card is open.
        currencyController.OnCurrencyChange.Merge(_localization.OnChangeLanguage).Subscribe(_ => Refresh())
            .AddTo(Disposables);
        // The upgrade of another building can fulfil the requirement that blocks this one.
        _signalBus.Subscribe<SignalBuildingLevelUp>(Refresh).AddTo(Disposables);

        var offer = new RewardOffer(AdPlacement.AdRewardedUpgradeBuildingLevel, adController, _signalBus);
        // There is no ticket button here, and the upgrade runs just if the reward was earned.
        _rewardButtons = new RewardButtons(offer, currencyController, _view.ButtonUpgradeFree, ticketButton: null,
            RewardOffer.IfEarned(() => LevelUp(isFree: true)))
        {
            IsReusable = true,
        };
    }

    public void Open(GameEntity entity, bool hasUpgradeBeforeOpen)
    {
        _entity = entity;
        _hasUpgrade = hasUpgradeBeforeOpen;
        // No price or an empty one means there is nothing to buy, as after the last level. The
        // flag is already set at this point, so Close decides about the interstitial with the new
        // value.
        if (!currencyController.HasUpgradePrice(entity, out var price) || price is [])
        {
            Close();
            return;
        }

        // A card that is already shown is just refreshed, without a second animation or a second
        // start of the reward offer.
        if (!IsShow())
        {
            ShowWithAnimation();
            _rewardButtons.Begin();
        }

        Refresh();
    }

    public void Close()
    {
        if (!IsShow())
            return;

        HideWithAnimation();
        if (!_hasUpgrade)
            _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialUiBarrackClose));
    }

    private void Refresh()
    {
        // Close keeps the entity, so after closing it is the visibility check that stops refreshes
        // from the subscriptions.
        if (!IsShow() || _entity is not { } entity)
            return;
        // The list pattern rejects both a missing and an empty price, and takes the first amount
        // for display.
        if (!currencyController.HasUpgradePrice(entity, out var price) || price is not [var firstAmount, ..])
            return;

        var canUpgrade = upgradeProvider.CanUpgrade(entity, out _);
        _view.MaxLevel.Active = !canUpgrade;
        if (!upgradeProvider.CheckRequiredBuildings(entity, out var required) && required is not null)
        {
            // The level of the castle is the player's level.
            var buildingName = required.BuildingId == BuildingData.CastleId
                ? ""
                : Translate("building_caption_" + required.BuildingId) + " ";
            _view.TextNeed.Value = $"{Translate("general_need")} {buildingName}{Translate("general_lvl")}";
            _view.TextLevelNumber.Value = $"{required.Level}";
        }

        _view.CurrencyView.Set(firstAmount.Currency, firstAmount.Amount);
        // The card has room for one amount, but the button checks the whole price: with 100 of one
        // currency and 5 of another, 100 is shown and both are needed.
        _view.ButtonUpgrade.Interactable = canUpgrade && currencyController.HasCurrency(price);
        _view.ButtonUpgradeFree.Object.Active = canUpgrade && adController.CanActivateReward(_view.ButtonUpgradeFree.AdPlacement);
        ShowLevelsInfo(entity);
    }

    private void ShowLevelsInfo(GameEntity entity)
    {
        // Buildings that produce characters show their unit limit now and after the upgrade.
        // Others show the level itself, for example 4 and 5.
        if (entity.HasProductionCharacter)
        {
            var production = entity.ProductionCharacter.Data;
            ShowStat("ui_building_max_units", production.GetMaxUnits, production.GetMaxUnitsNext);
        }
        else
        {
            var level = entity.Building.Level;
            ShowStat("general_level", level, level + 1);
        }

        _view.TextGain.Value = levelImprovements.DescribeNextLevel(entity);
    }

    private void ShowStat(string captionKey, int currentValue, int nextValue)
    {
        _view.StatCaption.Value = Translate(captionKey);
        _view.StatCurrent.Value = $"{currentValue}";
        _view.StatNext.Value = $"{nextValue}";
    }

    private void LevelUp(bool isFree)
    {
        if (_entity is not { } entity || !levelPurchase.TryLevelUp(entity, isFree))
            return;

        // Has to be set before Close below, which would otherwise fire an interstitial right after
        // the upgrade.
        _hasUpgrade = true;
        // The card stays open for the next level just while the building's trigger zone is active
        // in the scene; without a trigger or zone it closes.
        if (entity.HasUpgradeTrigger
            && entity.UpgradeTrigger.Data.UpgradeTriggerZone is { Object.IsActiveInHierarchy: true })
        {
            Open(entity, hasUpgradeBeforeOpen: true);
        }
        else
        {
            Close();
        }
    }
}
