using Game.Ui;
using Utils;

namespace Game.UiViews;

/// <summary>Base class of the installers for the screens of a feature. Screens that are bound later are drawn in front.</summary>
public abstract class ScreenInstaller : Installer
{
    [Inject]
    private readonly Assets _assets = null!;

    [Inject]
    private readonly Scene _scene = null!;

    protected Canvas GetCanvas(string name) => _scene.Roots.GetByName(name)!.Get<Canvas>()!;

    protected void Bind<TView, TPresenter>(string canvas = CanvasName.UI) where TView : UiView where TPresenter : UiPresenter =>
        Container.BindViewPresenter<TView, TPresenter>(_assets.Get<Template>(ScreenPath.Of<TView>()), GetCanvas(canvas));
}
