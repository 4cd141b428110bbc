/*
 * Binds the factories of both message windows with their templates from the assets, and passes the
 * canvas to an eager ModalWindowController, which hides it in its constructor until the first
 * message is created.
 */
namespace Game.Ui;

/// <summary>Messages above all scenes.</summary>
/// <param name="canvas">Has nothing else on it.</param>
public sealed class ModalUiInstaller(Canvas canvas) : Installer
{
    [Inject]
    private readonly Assets _assets = null!;

    public override void InstallBindings()
    {
        Container.Bind<UiNotificationOk.Factory>().With(
            _assets.Get<Template<UiNotificationOk>>(ScreenPath.Of<UiNotificationOk>()));
        Container.Bind<UiNotificationOkCancel.Factory>().With(
            _assets.Get<Template<UiNotificationOkCancel>>(ScreenPath.Of<UiNotificationOkCancel>()));
        Container.Bind<ModalWindowController>().With(canvas).Eager();
    }
}
