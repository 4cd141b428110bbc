/*
 * Connects the window of the hero's upgrades with its close buttons and with
 * charUpgradeViewHandler, which is opened at each show and closed at each hide. On a travel level
 * none of this is wired. WaitingText and HasAttention report whether something waits for the
 * player, and both report nothing while the feature is locked.
 */
using Game.App;
using Game.Online;
using Game.Ui;
using Game.Upgrades;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiUpgradesSkillsViewPresenter"/>
public sealed class UiUpgradesSkillsViewPresenter(
    ISceneController sceneController,
    IUiCharUpgradeViewHandler charUpgradeViewHandler,
    IFeatureUnlockController featureUnlockController,
    HeroUpgrades heroUpgrades)
    : UiWindowPresenter<UiUpgradesSkillsView>, IUiUpgradesSkillsViewPresenter
{
    private bool IsUnlocked => featureUnlockController.IsFeatureActive(EFeatureUnlockType.CharUpgrades);

    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;

        On(_view.ButtonClose, Close);
        On(_view.ButtonCloseBack, Close);
        OnShow.Subscribe(_ => charUpgradeViewHandler.Open(_view.UiCharUpgradeView)).AddTo(Disposables);
        OnHide.Subscribe(_ => charUpgradeViewHandler.Close()).AddTo(Disposables);
    }

    public string? WaitingText
    {
        get
        {
            // The remaining time has to be exactly 0: an upgrade with half a second left still
            // gives null, as does having none in training.
            if (!IsUnlocked || heroUpgrades.NextInTraining is not { RemainingSeconds: 0 } finishedUpgrade)
                return null;

            return Translate("ui_training_ready", Translate(finishedUpgrade.Line.GetCaptionTemplateLocalize()));
        }
    }

    public void Open() => ShowWithAnimation();

    public bool HasAttention() => IsUnlocked && heroUpgrades.HasAttention();

    public UiView GetView() => _view;

    private void Close()
    {
        HideWithAnimation();
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialUiPopUpClose));
    }
}
