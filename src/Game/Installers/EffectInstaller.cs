/*
 * Registers the services for effects, feedback, icons and indicators, of which the first three are
 * eager and the last two are not.
 */
using Engine.Composition;
using Game.Services.Feedbacks;
using Game.Services.Icons;
using Game.Services.Indicators.Impls;
using Game.Services.Vfx.Impls;

namespace Game.Installers;

/// <summary>Effects, shakes and pictures that many rules ask for.</summary>
public sealed class EffectInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<VisualEffectsService>().Eager();
        Container.Bind<FeedbacksController>().Eager();
        Container.Bind<VfxService>().Eager();
        Container.Bind<IconsService>();
        Container.Bind<UiIndicatorService>();
    }
}
