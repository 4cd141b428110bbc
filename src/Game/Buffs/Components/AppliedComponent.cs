/*
 * Marks buffs that have taken effect; BuffService ignores others when removing.
 */
namespace Game.Buffs;

public sealed class AppliedComponent : IComponent
{
    public override string ToString() => "IsApplied";
}
