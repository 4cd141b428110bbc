/*
 * Registers the camera classes in the container; GameCameraProvider implements both
 * IGameCameraProvider and IFxCameraProvider, so the level and the effects share one view.
 */
using Engine.Composition;
using Game.Buildings;
using Game.Guide;

namespace Game.World;

/// <summary>Where the camera looks, and what points there.</summary>
public sealed class CameraInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<GameCameraProvider>();
        Container.Bind<TargetCameraController>().Eager();
        Container.Bind<CameraHighlightController>().Eager();
        Container.Bind<PlotVisits>();
        Container.Bind<TargetIndicatorsController>();
    }
}
