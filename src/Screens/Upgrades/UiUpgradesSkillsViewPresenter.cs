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

    public string? WordsOfWaiting => features.IsFeatureActive(EFeatureUnlockType.CharUpgrades)
        && training.Awaited is { Left: 0 } ready
        ? Translate("ui_training_ready", Translate(ready.Line.GetCaptionTemplateLocalize()))
        : null;

    public void Open() => ShowWithAnimation();

    public bool HasAttention() => features.IsFeatureActive(EFeatureUnlockType.CharUpgrades) && training.HasAttention();

    public UiView GetView() => _view;

    private void Close()
    {
        HideWithAnimation();
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialUiPopUpClose));
    }
}
