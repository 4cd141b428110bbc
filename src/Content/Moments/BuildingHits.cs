using Content.Units;
using Game.Units;
using R3;
using Zindle.Vfx;

namespace Content.Moments;

/// <summary>
/// Shows the attack on a building: splinters fly where it is hit, and it looks more and more damaged.
/// </summary>
/// <param name="debris">Effect of each blow.</param>
/// <param name="isManned">Whether units stand on the building.</param>
public sealed class BuildingHits(MeshRenderer model, Template<VfxObject> debris, bool isManned) : SceneComponent
{
    /// <summary>Height above the ground at which blows land, in world units.</summary>
    private const float HitHeight = 1.1f;

    /// <summary>
    /// Maximum distance between the wall and an attacker with a sword, in world units. From farther away, it was an arrow.
    /// </summary>
    private const float MaxSwordDistance = 3.4f;

    /// <summary>Distance between an attacker and the blade when it lands, in world units.</summary>
    private const float BladeDistance = 1.3f;

    /// <summary>Fraction of the building's width that can be hit. Blows at its very edge would seem to miss.</summary>
    private const float HitWidth = 0.8f;

    private readonly Mesh _undamaged = model.Mesh;

    protected override void OnStart()
    {
        // The damaged models are prepared in the background. Otherwise the first and the last blow would be delayed.
        Background.Run(_undamaged.Name, () =>
        {
            DamagedModels.Of(_undamaged, 1, isManned);
            DamagedModels.PiecesOf(_undamaged, isManned);
        });
        var target = Get<OcBuildingTarget>()!;
        target.OnApplyDamage.Subscribe(damage => Show(target, damage)).EndWith(this);
    }

    private void Show(OcBuildingTarget target, DamageData damage)
    {
        var health = Math.Clamp((target.CurrentHealth - damage.Damage) / target.MaxHealth, 0, 1);
        var stage = (int)MathF.Min(DamagedModels.Stages, (1 - health) * (DamagedModels.Stages + 1));
        model.Mesh = DamagedModels.Of(_undamaged, stage, isManned);
        if (damage.Damaging?.AttackingTransform is not { } attacker || !Object.IsSeen())
            return;

        var direction = attacker.Object.GetInChildren<Posture>()?.Ahead ?? default;
        var position = HitPositionOf(attacker.Position + direction * BladeDistance);
        var toAttacker = attacker.Position - position;

        // The small offset is for attackers who stand exactly there.
        debris.Show(position, 1, (toAttacker with { Y = 0 }) + new Vector3(0, 0, 0.001f));
        if (toAttacker.Length() < MaxSwordDistance)
            HitEffects.ShowSlash(attacker.Object, position, isOurs: true);
    }

    /// <returns>The point of the wall that the attacker hits.</returns>
    private Vector3 HitPositionOf(Vector3 attackerPosition)
    {
        var bounds = _undamaged.Bounds;
        var halfSize = bounds.Size / 2 * new Vector3(HitWidth, 1, 1);
        var localPosition = model.Transform.InverseTransformPoint(attackerPosition + new Vector3(0, HitHeight, 0));
        return model.Transform.TransformPoint(
            Vector3.Clamp(localPosition, bounds.Center - halfSize, bounds.Center + halfSize));
    }
}
