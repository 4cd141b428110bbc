using Game.App;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Ui;
using Game.Units;

namespace Game.UiViews;

/// <summary>
/// Base class of the windows that offer help on an island. Help that is free is given at once, and help that the player has
/// to collect is only described. In both cases there are no buttons, and the window closes by itself.
/// </summary>
public abstract class IslandOffer<TView>(string placement, ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController) : UiRewardPresenterBase<TView>(currencyController, adController, sceneController)
    where TView : UiIslandReward
{
    private const double AutoCloseSeconds = 3.4;

    private TimedCall? _autoClose;

    protected sealed override string AdPlacement => placement;

    public override void Open(GameEntity entity)
    {
        _autoClose?.Kill();
        _view.RootButtons.Active = true;
        _view.RootReceived?.Active = false;
        base.Open(entity);
        if (Offer.IsFree)
            Earn();
        else if (!Offer.IsMade)
            ShowMessage();
    }

    protected override void Earn()
    {
        base.Earn();
        _view.RootReceived?.Active = true;
        ShowMessage();
    }

    private void ShowMessage()
    {
        _view.RootButtons.Active = false;
        ShowWithAnimation();
        _autoClose = After(AutoCloseSeconds, Close);
    }
}

/// <summary>Shows the soldiers on offer and their total strength.</summary>
public abstract class RecruitsOffer<TView>(string placement, ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController) : IslandOffer<TView>(placement, currencyController, adController, sceneController)
    where TView : UiRecruitsRewardBase
{
    private const float CountSeconds = 0.5f;

    public override void Open(GameEntity entity)
    {
        base.Open(entity);
        var camp = entity.ProductionAdvancedCharacter.Data;
        if (camp.Character?.Sample.CharacterData is not { } soldier)
            return;

        _view.Icon.Picture = soldier.Icon;
        _view.Caption.Value = Translate(soldier.GetCaptionTemplateLocalize);
        var squadPower = (long)(soldier.SquadPower * camp.GetMaxUnits);
        _view.TextSquadPower.SetUiTextAnimation(0, squadPower, CountSeconds);
    }
}

/// <summary>Shows the weapon, and by how much it improves the hero's attack and health.</summary>
public abstract class WeaponOffer<TView>(
    string placement,
    ICurrencyController currencyController,
    IAdController adController,
    ISceneController sceneController,
    IWeaponVisualBase weapons)
    : IslandOffer<TView>(placement, currencyController, adController, sceneController) where TView : UiWeaponRewardBase
{
    public override void Open(GameEntity entity)
    {
        _view.Icon.Picture = weapons.GetIcon(entity.RwWeapon.Data.WeaponData?.Id ?? "");
        base.Open(entity);
        _view.TextAttackValue.Value = $"+{(int)OcRwWeapon.AttackIncrementPercent}%";
        _view.TextHealthValue.Value = $"+{(int)OcRwWeapon.HealthIncrementPercent}%";
    }
}

/// <inheritdoc cref="IUiRecruitsRewardPresenter"/>
public sealed class UiRecruitsRewardPresenter(ICurrencyController currencies, IAdController ads, ISceneController scenes)
    : RecruitsOffer<UiRecruitsReward>(Game.Online.AdPlacement.AdRewardedRecruitHireStart, currencies, ads, scenes),
        IUiRecruitsRewardPresenter;

/// <inheritdoc cref="IUiRecruitsRewardFinishInPresenter"/>
public sealed class UiRecruitsRewardFinishInPresenter(ICurrencyController currencies, IAdController ads, ISceneController scenes)
    : RecruitsOffer<UiRecruitsRewardFinishIn>(Game.Online.AdPlacement.AdRewardedRecruitHireDefeat, currencies, ads, scenes),
        IUiRecruitsRewardFinishInPresenter;

/// <inheritdoc cref="IUiWeaponRewardPresenter"/>
public sealed class UiWeaponRewardPresenter(ICurrencyController currencies, IAdController ads, ISceneController scenes,
    IWeaponVisualBase weapons)
    : WeaponOffer<UiWeaponReward>(Game.Online.AdPlacement.AdRewardedCombatBuffStart, currencies, ads, scenes, weapons),
        IUiWeaponRewardPresenter;

/// <inheritdoc cref="IUiWeaponRewardPresenterFinishIn"/>
public sealed class UiWeaponRewardPresenterFinishIn(ICurrencyController currencies, IAdController ads,
    ISceneController scenes, IWeaponVisualBase weapons)
    : WeaponOffer<UiWeaponRewardFinishIn>(Game.Online.AdPlacement.AdRewardedCombatBuffDeath, currencies, ads, scenes, weapons),
        IUiWeaponRewardPresenterFinishIn;
