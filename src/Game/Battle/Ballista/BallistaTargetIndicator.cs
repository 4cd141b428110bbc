using Game.Units;

namespace Game.Battle;

/// <summary>The marker that the player steers. Shots aim at it; nothing hurts it.</summary>
public sealed class BallistaTargetIndicator : SceneComponent, ITargetDamage
{
    public SceneObject? TargetGo => Object;

    public bool IsTowerCharacter => false;

    public float AttackDistanceOffset => 0;

    public Vector3 GetTargetPoint() => Transform.Position;

    public void ApplyDamage(DamageData data, bool isBaseTarget)
    {
    }
}
