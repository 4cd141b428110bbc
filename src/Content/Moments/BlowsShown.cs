using Content.Clips;
using Content.Units;
using Game.Units;
using R3;

namespace Content.Moments;

/// <summary>Joins a unit to the moments of a fight: it hears of the damage that the rules deal, and of the end.</summary>
public sealed class BlowsShown(SceneObject body, Figure figure) : SceneComponent
{
    /// <summary>From farther away it was an arrow.</summary>
    private const float SwordReach = 2.4f;

    private Vector3 _from;

    protected override void OnStart()
    {
        var unit = Get<CharacterView>()!;
        unit.OnDamage.Subscribe(damage => Show(unit, damage.Damaging?.AttackingTransform)).EndWith(this);
        // The rules take a fallen unit away at once. Its body stays behind to fall.
        body.Get<AnimationHelper>()!.OnDeathEvent
            .Subscribe(_ => Blows.Fell(unit.Squad is null ? LeaveBody() : LeaveCopy(), _from)).EndWith(this);
        if (figure.BreaksGround)
            body.Get<StateAnimator>()!.Happened += Shatter;
    }

    private SceneObject LeaveBody()
    {
        body.SetParent(null, keepWorldPlace: true);
        return body;
    }

    /// <summary>Infirmaries bring back those who belong to a squad, and then they need their own.</summary>
    private SceneObject LeaveCopy()
    {
        var fallen = figure.Build();
        (fallen.Transform.LocalPosition, fallen.Transform.LocalRotation) = (body.Transform.Position, body.Transform.Rotation);
        return Object.Scene!.Add(fallen);
    }

    private void Show(CharacterView unit, Transform? attacker)
    {
        _from = attacker?.Position ?? body.Transform.Position + body.Transform.Forward;
        var isNear = Vector3.Distance(_from, body.Transform.Position) < SwordReach;
        if (isNear && attacker is not null)
            Blows.Swing(attacker.Object, body.Transform.Position, unit.IsEnemy);
        Blows.Land(body, _from, isNear ? 1 : 0.6f);
    }

    private void Shatter(ClipEvent happened)
    {
        if (happened.Name == PeopleClips.Blow)
            Blows.Shatter(body);
    }
}
