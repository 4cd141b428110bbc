using Game.Tables;

namespace Game.Buffs;

/// <summary>What works for a while.</summary>
public sealed class BuffInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<BuffGroupUtils>();
        Container.Bind<BuffImplRepository>();
        Container.Bind<BuffService>();
        foreach (var buff in Kinds.ClassesOf<IBuff>())
            Container.Bind(buff);
    }
}
