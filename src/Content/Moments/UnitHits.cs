using Content.Units;
using Game.Units;
using R3;

namespace Content.Moments;

/// <summary>Shows the blows that a unit receives, and its death, when the game logic reports them.</summary>
public sealed class UnitHits(SceneObject body, Figure figure) : SceneComponent
{
    /// <summary>
    /// Maximum distance to an attacker with a sword, in world units. From farther away, it was an arrow.
    /// </summary>
    private const float MaxSwordDistance = 2.4f;

    private Vector3 _attackerPosition;

    protected override void OnStart()
    {
        var unit = Get<CharacterView>()!;
        unit.OnDamage.Subscribe(damage => Show(unit, damage.Damaging?.AttackingTransform)).EndWith(this);

        // The game logic removes a defeated unit at once. Its body stays for the fall.
        body.Get<AnimationHelper>()!.OnDeathEvent.Subscribe(_ =>
        {
            var fallenBody = unit.Squad is null ? LeaveBody() : LeaveCopy();
            HitEffects.ShowFall(fallenBody, _attackerPosition);
        }).EndWith(this);
        if (figure.BreaksGround)
            body.Get<StateAnimator>()!.EventReached += HitGround;
    }

    private SceneObject LeaveBody()
    {
        body.SetParent(null, keepWorldPlace: true);
        return body;
    }

    /// <summary>
    /// Creates a copy of the body, which falls instead of it. Members of a squad can come back from an infirmary, and need
    /// their body then.
    /// </summary>
    private SceneObject LeaveCopy()
    {
        var copy = figure.Build();
        copy.Transform.LocalPosition = body.Transform.Position;
        copy.Transform.LocalRotation = body.Transform.Rotation;
        return Object.Scene!.Add(copy);
    }

    private void Show(CharacterView unit, Transform? attacker)
    {
        _attackerPosition = attacker?.Position ?? body.Transform.Position + body.Transform.Forward;
        var isNear = Vector3.Distance(_attackerPosition, body.Transform.Position) < MaxSwordDistance;
        if (isNear && attacker is not null)
            HitEffects.ShowSlash(attacker.Object, body.Transform.Position, isOurs: unit.IsEnemy);
        HitEffects.ShowHit(body, _attackerPosition, isNear ? 1 : 0.6f);
    }

    private void HitGround(ClipEvent clipEvent)
    {
        if (clipEvent.Name == AnimationHelper.AttackEvent)
            HitEffects.ShowGroundHit(body);
    }
}
