using Game.Tables;

namespace Game.Buffs;

/// <summary>Registers the services for buffs, and all classes that implement <see cref="IBuff"/>.</summary>
public sealed class BuffInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<BuffGroupUtils>();
        Container.Bind<BuffImplRepository>();
        Container.Bind<BuffService>();
        foreach (var buff in NamedTypes.ClassesOf<IBuff>())
            Container.Bind(buff);
    }
}
