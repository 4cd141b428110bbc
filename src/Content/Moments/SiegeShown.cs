using Content.Units;
using Game.Units;
using R3;
using Zindle.Vfx;

namespace Content.Moments;

/// <summary>
/// Joins a building to the moments of a siege: where a blow lands it flashes and splinters fly, and the longer it goes on
/// the worse the building looks.
/// </summary>
/// <param name="debris">Flies from it.</param>
/// <param name="isManned">Somebody stands on it.</param>
public sealed class SiegeShown(MeshRenderer look, Template<VfxObject> debris, bool isManned) : SceneComponent
{
    /// <summary>Units from the ground at which people strike.</summary>
    private const float Height = 1.1f;

    /// <summary>Units from the striker to the wall: from farther away it was an arrow.</summary>
    private const float SwordReach = 3.4f;

    /// <summary>Units before him at which his blade lands.</summary>
    private const float Blade = 1.3f;

    /// <summary>Of its breadth: at its very edge one would strike past it.</summary>
    private const float Broad = 0.8f;

    private readonly Mesh _whole = look.Mesh;

    protected override void OnStart()
    {
        // The first blow would have to wait for it, and the last one too.
        Background.Run(_whole.Name, () => _ = (Battered.Of(_whole, 1, isManned), Battered.PiecesOf(_whole, isManned)));
        var target = Get<OcBuildingTarget>()!;
        target.OnApplyDamage.Subscribe(blow => Show(target, blow)).EndWith(this);
    }

    private void Show(OcBuildingTarget target, DamageData blow)
    {
        var left = Math.Clamp((target.CurrentHealth - blow.Damage) / target.MaxHealth, 0, 1);
        look.Mesh = Battered.Of(_whole, (int)MathF.Min(Battered.Stages, (1 - left) * (Battered.Stages + 1)), isManned);
        if (blow.Damaging?.AttackingTransform is not { } striker || !Object.IsSeen())
            return;
        var ahead = striker.Object.GetInChildren<Posture>()?.Ahead ?? default;
        var place = PlaceOf(striker.Position + ahead * Blade);
        var way = striker.Position - place;
        debris.Show(place, 1, (way with { Y = 0 }) + new Vector3(0, 0, 0.001f));
        if (way.Length() < SwordReach)
            Blows.Swing(striker.Object, place, isOurs: true);
    }

    /// <returns>Where somebody there strikes the wall.</returns>
    private Vector3 PlaceOf(Vector3 striker)
    {
        var (bounds, half) = (_whole.Bounds, _whole.Bounds.Size / 2 * new Vector3(Broad, 1, 1));
        var inside = look.Transform.InverseTransformPoint(striker + new Vector3(0, Height, 0));
        return look.Transform.TransformPoint(Vector3.Clamp(inside, bounds.Center - half, bounds.Center + half));
    }
}
