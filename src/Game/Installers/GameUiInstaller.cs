/*
 * Connects the views of a level with their presenters, templates and canvases. Each pair goes
 * through the private Bind method, which finds the template by the name of the view's type and the
 * canvas by the name of a root object in the scene. The canvases must therefore exist before the
 * bindings are made. The canvas providers hand the same canvases to other services, and the
 * handlers bound at the end serve several screens.
 */
using Engine.Composition;
using Engine.Scenes;
using Engine.Storage;
using Engine.Ui;
using Game.Providers.Canvases;
using Game.UiViews.Presenters;
using Game.UiViews.Views;
using Libs.OpenUI;

namespace Game.Installers;

/// <summary>
/// The screens of a level, each on its canvas, in the order in which they lie on each other. What a screen looks like is
/// a template in the folder "Screens", named like its view.
/// </summary>
public sealed class GameUiInstaller : Installer
{
    /// <summary>
    /// Ends with a slash because the name of the view is appended to it directly.
    /// </summary>
    public const string Folder = "Screens/";

    [Inject]
    private readonly Assets _assets = null!;

    [Inject]
    private readonly Scene _scene = null!;

    public override void InstallBindings()
    {
        BindViews();
        Container.Bind(new UiCanvasProvider(Canvas(CanvasName.UI)));
        Container.Bind<WindowsController>().Eager();
        Container.Bind(new TutorialCanvasProvider(Canvas(CanvasName.TUTORIAL)));
        Bind<UiFxView, UiFxViewPresenter>(CanvasName.FX);
        Container.Bind(new FxCanvasProvider(Canvas(CanvasName.FX)));
        Bind<UiCharactersIndicatorView, UiCharactersIndicatorViewPresenter>(CanvasName.DYNAMIC);
        Container.Bind(new DynamicCanvasProvider(Canvas(CanvasName.DYNAMIC)));
        BindHandlers();
    }

    /// <summary>Earlier ones lie behind later ones until they open.</summary>
    private void BindViews()
    {
        Bind<UiBattleActivateView, UiBattleActivateViewPresenter>(CanvasName.UI);
        Bind<UiCastleProgressView, UiCastleProgressViewPresenter>(CanvasName.UI);
        Bind<UiSettingsOpenView, UiSettingsOpenViewPresenter>(CanvasName.UI);
        Bind<UiHintsView, UiHintsViewPresenter>(CanvasName.UI);
        Bind<UiJoystickTutorialView, UiJoystickTutorialViewPresenter>(CanvasName.UI);
        Bind<UiButtonsUpgradeView, UiButtonsUpgradeViewPresenter>(CanvasName.UI);
        Bind<UiSettingsView, UiSettingsViewPresenter>(CanvasName.UI);
        Bind<UiVictoryView, UiVictoryViewPresenter>(CanvasName.UI);
        Bind<UiDefeatView, UiDefeatViewPresenter>(CanvasName.UI);
        Bind<UiLevelNumberView, UiLevelNumberViewPresenter>(CanvasName.UI);
        Bind<UiBattleActivateMapView, UiBattleActivateMapViewPresenter>(CanvasName.UI);
        Bind<UiLevelUpView, UiLevelUpViewPresenter>(CanvasName.UI);
        Bind<UiMissionsView, UiMissionsViewPresenter>(CanvasName.UI);
        Bind<UiPlayerResourcesView, UiPlayerResourcesViewPresenter>(CanvasName.UI);
        // Being last, this view starts in front of all the others on its canvas.
        Bind<UiAccentHandView, UiAccentHandViewPresenter>(CanvasName.UI);
    }

    /// <summary>What several screens share.</summary>
    private void BindHandlers()
    {
        // The handlers are bound without a template or canvas, so their order has no effect on
        // which screen covers which.
        Container.Bind<ScreenPlaces>();
        Container.Bind<ItemIndicatorViewHandler>();
        Container.Bind<PopulationViewHandler>();
        Container.Bind<BattleStart>();
        Container.Bind<ArmyTransfer>();
        Container.Bind<BattleResultServices>();
    }

    /// <summary>
    /// Only root objects are searched, and the first match wins. If no root has the name, First
    /// throws, so renaming a canvas in the scene stops the installation.
    /// </summary>
    private Canvas Canvas(string name) =>
        _scene.Roots.First(root => root.Name == name).Get<Canvas>()!;

    /// <summary>
    /// UiVictoryView, for example, gets the template "Screens/UiVictoryView". Whoever renames a
    /// view class has to rename its template as well.
    /// </summary>
    private void Bind<TView, TPresenter>(string canvas) where TView : UiView where TPresenter : UiPresenter =>
        Container.BindViewPresenter<TView, TPresenter>(_assets.Get<Template>(Folder + typeof(TView).Name), Canvas(canvas));
}
