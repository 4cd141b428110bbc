namespace Game.Units;

/// <summary>Whether a friend has an enemy to fight.</summary>
public sealed class CheckFriendTarget : ConditionTask
{
    public Parameter<CharacterView> Friend { get; init; } = Bound<CharacterView>();

    protected override bool OnCheck() => Friend.Value?.AttackedUnit is not null;
}
