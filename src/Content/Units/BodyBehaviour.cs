using Content.Moments;

namespace Content.Units;

/// <summary>Adds components to bodies that only change how they look, and not what the units do.</summary>
internal sealed class BodyBehaviour
{
    /// <summary>Maximum angle by which the body of a fighter turns away from its target, in degrees.</summary>
    private const float FightAngle = 50;

    /// <summary>Maximum angle by which the body of an archer turns away from its target, in degrees.</summary>
    private const float ArcherAngle = 45;

    /// <summary>Maximum angle by which the hero's body turns away from its target, in degrees.</summary>
    private const float HeroAngle = 90;

    // Each body gets another number, so that people turn at different times.
    private int _soldierCount;
    private int _otherCount;

    public void AddTo(SceneObject body, Figure figure, UnitRole role)
    {
        if (role == UnitRole.Soldier)
        {
            body.Components.Add(new LooksAtPlayer(_soldierCount));
            _soldierCount++;
            body.Components.Add(new ForgedWeapon());
        }

        if (role != UnitRole.Citizen)
            body.Components.Add(new RaisesWeapon());
        if (role == UnitRole.Hero)
        {
            body.Components.Add(new HeroScale());
            body.Components.Add(new ToolHandSwitch());
        }

        if (role is UnitRole.Hero or UnitRole.Soldier or UnitRole.Raider)
        {
            body.Components.Add(new FightPosture(FightAngleOf(role, figure)));
            body.Components.Add(new ShakesWeapon());
        }

        if (role == UnitRole.Citizen)
            body.Components.Add(new GreetsHero());
        if (role is UnitRole.Citizen or UnitRole.Raider)
        {
            body.Components.Add(new TurnsHeadToPlayer(_otherCount));
            _otherCount++;
        }

        if (role is UnitRole.Citizen or UnitRole.Soldier or UnitRole.Raider)
        {
            body.Components.Add(new StepsAside
            {
                Breadth = figure.Size * figure.Breadth,
                NeverStepsAside = figure.IsChief,
            });
        }

        body.Components.Add(new Flinch
        {
            Glow = role is UnitRole.Raider or UnitRole.TowerGuard ? Flinch.Theirs : Flinch.Ours,
        });
    }

    private static float FightAngleOf(UnitRole role, Figure figure)
    {
        if (figure.IsArcher)
            return ArcherAngle;

        return role == UnitRole.Hero ? HeroAngle : FightAngle;
    }
}
