using Game.App;
using Game.Online;
using Game.Ui;
using Game.Upgrades;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiUpgradesSkillsViewPresenter"/>
public sealed class UiUpgradesSkillsViewPresenter(ISceneController sceneController, IUiCharUpgradeViewHandler lines,
    IFeatureUnlockController features, HeroUpgrades training)
    : UiWindowPresenter<UiUpgradesSkillsView>, IUiUpgradesSkillsViewPresenter
{
    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;

        On(_view.ButtonClose, Close);
        On(_view.ButtonCloseBack, Close);
        OnShow.Subscribe(_ => lines.Open(_view.UiCharUpgradeView)).AddTo(Disposables);
        OnHide.Subscribe(_ => lines.Close()).AddTo(Disposables);
    }

    public string? WordsOfWaiting
    {
        get
        {
            if (!features.IsFeatureActive(EFeatureUnlockType.CharUpgrades) || training.Awaited is not { Left: 0 } finishedUpgrade)
                return null;

            return Translate("ui_training_ready", Translate(finishedUpgrade.Line.GetCaptionTemplateLocalize()));
        }
    }

    public void Open() => ShowWithAnimation();

    public bool HasAttention() => features.IsFeatureActive(EFeatureUnlockType.CharUpgrades) && training.HasAttention();

    public UiView GetView() => _view;

    private void Close()
    {
        HideWithAnimation();
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialUiPopUpClose));
    }
}
