namespace Game.Units;

/// <summary>Anything that strikes: a unit, a tower, the ballista.</summary>
public interface IAttacking
{
    Transform? AttackingTransform { get; }

    bool ShouldIgnoreRaycastToTarget { get; }

    Transform? BulletSpawnPoint { get; }

    bool IsEnemy { get; }

    /// <summary>Seconds from one strike to the next.</summary>
    float AttackSpeed { get; }
}
