namespace Game.Buffs;

/// <summary>Marks buffs whose visual effects haven't been created yet.</summary>
public sealed class WaitVfxComponent : IComponent
{
    public override string ToString() => "IsWaitVfx";
}
