namespace Game.Units;

/// <summary>Anything that can be attacked.</summary>
public interface ITargetDamage
{
    /// <summary>Null or destroyed if it can't be attacked any more.</summary>
    SceneObject? TargetGo { get; }

    bool IsTowerCharacter { get; }

    /// <summary>Added to the range of attacks on this target, to account for its size.</summary>
    float AttackDistanceOffset { get; }

    Vector3 GetTargetPoint();

    /// <param name="isBaseTarget">False if a melee attack was aimed at another target, and hits this one along with it.</param>
    void ApplyDamage(DamageData data, bool isBaseTarget);
}
