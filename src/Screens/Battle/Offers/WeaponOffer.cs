/*
 * Presents a weapon offer by writing the attack and health increments of the entity's weapon into
 * the view as percentages. The generic base fills the view in Open, while the sealed classes
 * supply the view type and the ad placement. The FinishIn variant also follows the battle: Open
 * does nothing once the battle is complete, and a subscription made in Initialize closes a window
 * that is already showing when the travel is lost.
 */
using Game.Battle;
using Game.Goods;
using Game.Rewards;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>Shows how much stronger the weapon makes the hero.</summary>
public abstract class WeaponOffer<TView>(string placement, ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController) : UiRewardPresenterBase<TView>(currencyController, adController, sceneController)
    where TView : UiWeaponRewardBase
{
    protected sealed override string AdPlacement => placement;

    public override void Open(GameEntity entity)
    {
        base.Open(entity);
        var stand = entity.RwWeapon.Data;
        // The cast cuts the fraction off instead of rounding, so 12.9 is shown as 12%.
        _view.TextAttackValue.Value = $"{(int)stand.AttackIncrementPercent}%";
        _view.TextHealthValue.Value = $"{(int)stand.HealthIncrementPercent}%";
    }
}

/// <inheritdoc cref="IUiWeaponRewardPresenter"/>
public sealed class UiWeaponRewardPresenter(ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController)
    : WeaponOffer<UiWeaponReward>(Game.Rewards.AdPlacement.AdRewardedCombatBuffStart,
        currencyController, adController, sceneController), IUiWeaponRewardPresenter;

/// <inheritdoc cref="IUiWeaponRewardPresenterFinishIn"/>
public sealed class UiWeaponRewardPresenterFinishIn(ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController, IBattleController battleController)
    : WeaponOffer<UiWeaponRewardFinishIn>(Game.Rewards.AdPlacement.AdRewardedCombatBuffDeath, currencyController, adController,
        sceneController), IUiWeaponRewardPresenterFinishIn
{
    public override void Initialize()
    {
        base.Initialize();
        // It would lie over the result.
        battleController.OnTravelLose.Where(_ => IsShow()).Subscribe(_ => Close()).AddTo(Disposables);
    }

    public override void Open(GameEntity entity)
    {
        // Skips the base as well, so a caller gets no window after the battle is complete, and no
        // result that tells it so.
        if (!battleController.IsBattleComplete)
            base.Open(entity);
    }
}
