/*
 * Binds the three effect services as eager, since signals can only reach FeedbacksController once
 * it exists and has subscribed.
 */
namespace Game.Effects;

/// <summary>Installs visual effects and feedbacks.</summary>
public sealed class EffectInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<VisualEffectsService>().Eager();
        Container.Bind<FeedbacksController>().Eager();
        Container.Bind<VfxService>().Eager();
    }
}
