namespace Game.Units;

/// <summary>Anything that can be hit.</summary>
public interface ITargetDamage
{
    /// <summary>None or destroyed: there is nothing left to aim at.</summary>
    SceneObject? TargetGo { get; }

    bool IsTowerCharacter { get; }

    /// <summary>Added to the reach of whoever strikes at it.</summary>
    float AttackDistanceOffset { get; }

    Vector3 GetTargetPoint();

    /// <param name="isBaseTarget">False for those whom a strike at another one caught.</param>
    void ApplyDamage(DamageData data, bool isBaseTarget);
}
