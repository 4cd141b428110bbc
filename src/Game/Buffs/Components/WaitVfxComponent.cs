namespace Game.Buffs;

/// <summary>The effects of the buff are still to be made.</summary>
public sealed class WaitVfxComponent : IComponent
{
    public override string ToString() => "IsWaitVfx";
}
