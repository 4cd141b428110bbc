namespace Game.Ui;

/// <summary>Installs messages that are shown above all scenes.</summary>
/// <param name="canvas">A canvas without other content.</param>
public sealed class ProjectModalUiInstaller(Canvas canvas) : Installer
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
