using Game.Units;

namespace Game.Battle;

/// <summary>
/// The marker that the player moves to aim the ballista. It can be attacked, so that shots can use it as their target, but
/// takes no damage.
/// </summary>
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
