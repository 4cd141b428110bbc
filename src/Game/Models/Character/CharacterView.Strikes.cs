using Engine.Scenes;
using Game.Models.AttackSettings;

namespace Game.Models.Character;

/// <summary>What the unit strikes, with what, and how hard.</summary>
public partial class CharacterView
{
    private IAttackSettings? _attackSettings;

    /// <summary>The time to the next strike stands still: the weapon isn't ready.</summary>
    public bool IsBlockAttackTimer { get; private set; }

    public Transform? BulletSpawnPoint => BulletSpawnPointObject ?? Transform;

    public bool ShouldIgnoreRaycastToTarget => GetAttackSetting()?.ShouldIgnoreRaycastToTarget ?? false;

    /// <summary>Seconds from one strike to the next.</summary>
    public float AttackSpeed => Kind.AttackSpeed;

    public IAttackSettings? GetAttackSetting() => _attackSettings ??= CharacterData?.MakeAttackSettings?.Invoke();
}
