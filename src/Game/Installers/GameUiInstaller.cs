using Engine.Composition;
using Engine.Scenes;
using Engine.Storage;
using Engine.Ui;
using Game.Providers.Canvases;
using Libs.OpenUI;

namespace Game.Installers;

/// <summary>
/// The screens of a level, each on its canvas, in the order in which they lie on each other. What a screen looks like is
/// a template in the folder "Screens", named like its view.
/// </summary>
public sealed class GameUiInstaller : Installer
{
    public const string Folder = "Screens/";

    [Inject]
    private readonly Assets _assets = null!;

    [Inject]
    private readonly Scene _scene = null!;

    public override void InstallBindings()
    {
        Container.Bind(new UiCanvasProvider(Canvas(CanvasName.UI)));
        Container.Bind(new TutorialCanvasProvider(Canvas(CanvasName.TUTORIAL)));
        Container.Bind(new FxCanvasProvider(Canvas(CanvasName.FX)));
        Container.Bind(new DynamicCanvasProvider(Canvas(CanvasName.DYNAMIC)));
    }

    private Canvas Canvas(string name) =>
        _scene.Roots.First(root => root.Name == name).Get<Canvas>()!;

    private void Bind<TView, TPresenter>(string canvas) where TView : UiView where TPresenter : UiPresenter =>
        Container.BindViewPresenter<TView, TPresenter>(_assets.Get<Template>(Folder + typeof(TView).Name), Canvas(canvas));
}
