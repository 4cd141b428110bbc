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

    private TimedCall? _autoCloseTimer;

    protected sealed override string AdPlacement => placement;

    public override void Open(GameEntity entity)
    {
        _autoCloseTimer?.Kill();
        _view.RootButtons.Active = true;
        _view.RootReceived?.Active = false;
        base.Open(entity);
        if (Offer.IsFree)
            Earn();
        else if (!Offer.IsOffered)
            ShowMessage();
    }

    protected override void Earn()
    {
        base.Earn();

        // The popup is closing now. It is shown again as a message, without buttons.
        _view.RootReceived?.Active = true;
        ShowMessage();
    }

    private void ShowMessage()
    {
        _view.RootButtons.Active = false;
        ShowWithAnimation();
        _autoCloseTimer = After(AutoCloseSeconds, Close);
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
    IWeaponVisualBase weaponVisualBase)
    : IslandOffer<TView>(placement, currencyController, adController, sceneController) where TView : UiWeaponRewardBase
{
    public override void Open(GameEntity entity)
    {
        _view.Icon.Picture = weaponVisualBase.GetIcon(entity.RwWeapon.Data.WeaponData?.Id ?? "");
        base.Open(entity);
        _view.TextAttackValue.Value = $"+{(int)OcRwWeapon.AttackIncrementPercent}%";
        _view.TextHealthValue.Value = $"+{(int)OcRwWeapon.HealthIncrementPercent}%";
    }
}

/// <inheritdoc cref="IUiRecruitsRewardPresenter"/>
public sealed class UiRecruitsRewardPresenter(ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController)
    : RecruitsOffer<UiRecruitsReward>(Game.Online.AdPlacement.AdRewardedRecruitHireStart, currencyController, adController,
            sceneController),
        IUiRecruitsRewardPresenter;

/// <inheritdoc cref="IUiRecruitsRewardFinishInPresenter"/>
public sealed class UiRecruitsRewardFinishInPresenter(ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController)
    : RecruitsOffer<UiRecruitsRewardFinishIn>(Game.Online.AdPlacement.AdRewardedRecruitHireDefeat, currencyController,
            adController, sceneController),
        IUiRecruitsRewardFinishInPresenter;

/// <inheritdoc cref="IUiWeaponRewardPresenter"/>
public sealed class UiWeaponRewardPresenter(ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController, IWeaponVisualBase weaponVisualBase)
    : WeaponOffer<UiWeaponReward>(Game.Online.AdPlacement.AdRewardedCombatBuffStart, currencyController, adController,
            sceneController, weaponVisualBase),
        IUiWeaponRewardPresenter;

/// <inheritdoc cref="IUiWeaponRewardPresenterFinishIn"/>
public sealed class UiWeaponRewardPresenterFinishIn(ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController, IWeaponVisualBase weaponVisualBase)
    : WeaponOffer<UiWeaponRewardFinishIn>(Game.Online.AdPlacement.AdRewardedCombatBuffDeath, currencyController, adController,
            sceneController, weaponVisualBase),
        IUiWeaponRewardPresenterFinishIn;
