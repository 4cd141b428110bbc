namespace Game.Units;

/// <summary>Anything that can attack: a unit, a tower or the ballista.</summary>
public interface IAttacking
{
    Transform? AttackingTransform { get; }

    bool ShouldIgnoreRaycastToTarget { get; }

    Transform? BulletSpawnPoint { get; }

    bool IsEnemy { get; }

    /// <summary>Seconds between two attacks.</summary>
    float AttackSpeed { get; }
}
