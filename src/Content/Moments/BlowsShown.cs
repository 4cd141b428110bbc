using System.Numerics;
using Content.Clips;
using Content.Effects;
using Content.Units;
using Engine.Animation;
using Engine.Scenes;
using Game.Models.Character;
using R3;

namespace Content.Moments;

/// <summary>Joins a unit to the moments of a fight: it hears of the damage that the rules deal.</summary>
public sealed class BlowsShown(SceneObject body) : SceneComponent
{
    private const float Near = 2.4f;

    protected override void OnStart()
    {
        var unit = Get<CharacterView>()!;
        unit.OnDamage.Subscribe(damage =>
        {
            var attacker = damage.Damaging?.AttackingTransform;
            var from = attacker?.Position ?? body.Transform.Position + body.Transform.Forward;
            if (attacker is not null && Vector3.Distance(from, body.Transform.Position) < Near)
                (unit.IsEnemy ? MomentEffects.OurSlash : MomentEffects.TheirSlash).Show(from, 1, (body.Transform.Position - from) with { Y = 0 });
            if (unit.HealthAfterApplyDamage > 0 || unit.IsMainPlayer || unit.IsInInvulnerabilityDamageState)
            {
                Blows.Land(body, from);
                return;
            }

            // The rules take a fallen unit away at once. Its body stays behind to fall.
            body.SetParent(null, keepWorldPlace: true);
            Blows.Fell(body, from);
            body.DestroyAfter(1.2);
        }).EndWith(this);
        if (body.Name == Figures.Brute.Name)
        {
            body.Get<StateAnimator>()!.Happened += happening =>
            {
                if (happening.Name == PeopleClips.Blow)
                    Blows.Shatter(body, []);
            };
        }
    }
}
