/*
 * Fills the popup that offers the harvest boost for an advertisement or a ticket. The base class
 * handles buttons, closing and results; this presenter adds only the placement and the two texts,
 * which it works out at each opening.
 */
using Game.App;
using Game.Buffs;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Utils;

namespace Game.UiViews;

/// <summary>Shows the effect of the harvest boost and how long it lasts.</summary>
public sealed class UiRwChestHarvestBoostView : UiRewardBase
{
    public Text TimerText { get; set; } = null!;

    public Text IncreaseValueText { get; set; } = null!;
}

/// <inheritdoc cref="IUiRwChestHarvestBoostPresenter"/>
public sealed class UiRwChestHarvestBoostPresenter(
    ICurrencyController currencyController,
    IAdController adController,
    ISceneController sceneController,
    IBuffDatabase buffDatabase,
    IUpgradeRWx3BoostDurationPlusX boostDurationUpgrade)
    : UiRewardPresenterBase<UiRwChestHarvestBoostView>(currencyController, adController, sceneController),
        IUiRwChestHarvestBoostPresenter
{
    /// <summary>
    /// With false, the base class connects the buttons at home too, instead of leaving Initialize
    /// early.
    /// </summary>
    public override bool IsTravelLevelRequired => false;

    protected override string AdPlacement => Game.Online.AdPlacement.AdRewardedHarvestBuffStart;

    public override void Open(GameEntity entity)
    {
        base.Open(entity);
        if (buffDatabase.Get(EBuffType.IncreaseObjectDamage)?.GetVariables<IncreaseObjectDamageVariable>() is not { } boost)
            return;

        // Both parts are in seconds: a duration of 60 with an upgrade of 30 shows 90 seconds.
        _view.TimerText.Value = TimeSpan.FromSeconds(boost.Duration + boostDurationUpgrade.GetValue()).ToHmsString();
        // The P0 format multiplies by 100, so 0.5 reads as plus 50 percent.
        _view.IncreaseValueText.Value = $"+{boost.DamagePercent:P0}";
    }
}
