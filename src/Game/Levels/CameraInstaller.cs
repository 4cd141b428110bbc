using Game.Buildings;
using Game.World;

namespace Game.Levels;

/// <summary>Services that control the camera and what it shows.</summary>
public sealed class CameraInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<GameCameraProvider>();
        Container.Bind<TargetCameraController>().Eager();
        Container.Bind<CameraHighlightController>().Eager();
        Container.Bind<PresentationQueue>();
        Container.Bind<PlotVisits>();
    }
}
