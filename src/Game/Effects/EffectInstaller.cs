namespace Game.Effects;

/// <summary>Effects, shakes and pictures that many rules ask for.</summary>
public sealed class EffectInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<VisualEffectsService>().Eager();
        Container.Bind<FeedbacksController>().Eager();
        Container.Bind<VfxService>().Eager();
    }
}
