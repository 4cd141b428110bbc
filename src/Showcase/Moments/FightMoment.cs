/*
 * Stages a fight in which simple components replace the game logic. Build clears the space on an
 * island, and AddPairs sets up ten pairs, in which each unit gets a Fighter that knows its enemy.
 * The Fighter counts down and starts the attack animation, whose event then calls Attack. Attack
 * shows the effects and, except for the brute, leads to HitEnemy, which counts the hits until the
 * enemy falls. The two Fighters of a pair share no state and only check whether the other unit
 * still exists.
 */
using Content.Islands;
using Content.Moments;
using Content.Units;
using Game.Units;
using Showcase.Screens;

namespace Showcase.Moments;

/// <summary>A fight of ten against ten.</summary>
public sealed class FightMoment : Exhibit
{
    public override string Group => "Moments";

    public override float PictureAfter => 1;

    public override void Build(Scene scene)
    {
        var island = Island.All()[0];
        island.Build(scene, Samples.Islands.TableData[0]);

        foreach (var root in scene.Roots.Where(IsInTheWay).ToList())
            root.Destroy();

        AddPairs(new Cast(scene, island.Land));
        AddCamera(scene, island.Land);
    }

    private static void AddPairs(Cast cast)
    {
        (Figure Ours, Figure Theirs, float X, float Z, float Gap)[] pairs =
        [
            (Figures.Warden, Figures.Brute, 0, 12.2f, 1.05f), (Figures.Militia, Figures.Raider, -2.1f, 12.7f, 0.72f),
            (Figures.Guard, Figures.Raider, 2.2f, 12.5f, 0.78f), (Figures.Guard, Figures.Raider, -4.1f, 12, 0.78f),
            (Figures.Militia, Figures.Raider, 4.2f, 12.2f, 0.72f), (Figures.Militia, Figures.Raider, 6.1f, 12.8f, 0.72f),
            (Figures.Militia, Figures.Raider, -6, 12.6f, 0.72f), (Figures.Archer, Figures.Hunter, -3, 12.4f, 3),
            (Figures.Archer, Figures.Hunter, 3.2f, 12.4f, 3), (Figures.Archer, Figures.Hunter, 5.2f, 12.5f, 2.9f),
        ];
        for (var i = 0; i < pairs.Length; i++)
        {
            // The gap is measured from the middle of the pair, so the two stand twice as far apart
            // along z: 1.44 units for a gap of 0.72, and 6 units for archers with a gap of 3.
            var (ours, theirs, x, z, gap) = pairs[i];
            var isHero = ours == Figures.Warden;
            var ally = isHero ? cast.AddHero(x, z - gap) : cast.AddPerson(ours, x, z - gap, 0);
            var raider = cast.AddPerson(theirs, x + 0.15f, z + gap, 180);

            // The attacks begin at different times. Raiders never win.
            var allyDelay = 0.35f + i * 0.23f % 0.7f;
            // The remainder is taken before the sum, so only the product wraps around: for i = 3,
            // this is 0.6 + 0.93 % 0.8 = 0.73. Raiders thus start after 0.6 to 1.4 seconds, and
            // allies after 0.35 to 1.05.
            var raiderDelay = 0.6f + i * 0.31f % 0.8f;
            // Apart from the hero, the pairs take 2, 3 or 4 hits in turn: i = 1 gives 3, i = 2
            // gives 4, and i = 3 gives 2. The raiders therefore don't all fall after the same
            // number of hits.
            var allyHitsToKill = isHero ? 3 : 2 + i % 3;
            AddFighter(ally, raider, allyDelay, shoots: ours == Figures.Archer, isOurs: true, allyHitsToKill);
            AddFighter(raider, ally, raiderDelay, shoots: theirs == Figures.Hunter, isOurs: false, hitsToKill: 99);
        }
    }

    private static void AddCamera(Scene scene, Landscape land)
    {
        // Aims at a point 1 unit above the ground in the middle of the fight and moves back from
        // it by 19 units along the line of sight.
        var rotation = Rotations.Euler(50, 0, 0);
        scene.Add(new SceneObject("Fight camera")
        {
            Transform =
            {
                LocalRotation = rotation,
                LocalPosition = land.OnGround(new Vector2(0, 12.4f)) + Vector3.UnitY
                    - Vector3.Transform(Vector3.UnitZ, rotation) * 19,
            },
            Components = { new VirtualCamera { FieldOfView = 35, Priority = 5 } },
        });
    }

    /// <summary>Whether an object of the island occupies the space of the fighters.</summary>
    private static bool IsInTheWay(SceneObject root)
    {
        if (root.Get<Squad>() is not null)
            return true;

        // Squads are removed wherever they are, but decorations only beyond z = 5, as the pairs
        // stand around z = 12. The position counts for all of these names, which must match those
        // of the island's objects.
        return root.Transform.Position.Z > 5
            && root.Name is "Raider standard" or "Brazier" or "Fire" or "Glow" or "Step 3.6";
    }

    /// <param name="delay">Seconds until the first attack.</param>
    private static void AddFighter(SceneObject unit, SceneObject enemy, float delay, bool shoots, bool isOurs,
        int hitsToKill)
    {
        unit.Add(isOurs ? new Flinch { Glow = Flinch.Ours } : new Flinch());
        unit.Add(new Fighter(enemy)
        {
            SecondsUntilAttack = delay,
            Shoots = shoots,
            IsOurs = isOurs,
            HitsToKill = hitsToKill,
        });
    }

    /// <summary>Attacks one enemy again and again, in place of the game logic.</summary>
    private sealed class Fighter(SceneObject enemy) : SceneComponent
    {
        /// <summary>
        /// Hits that this unit has landed on its enemy, not hits that it has taken.
        /// </summary>
        private int _hits;

        public float SecondsUntilAttack { get; set; }

        public bool Shoots { get; init; }

        public bool IsOurs { get; init; }

        public int HitsToKill { get; init; }

        protected override void OnStart()
        {
            // The enemy is checked again here, because it can disappear between the start of the
            // animation and its attack event.
            Get<StateAnimator>()!.EventReached += animationEvent =>
            {
                if (animationEvent.Name == AnimationHelper.AttackEvent && enemy.Exists())
                    Attack();
            };
        }

        protected override void OnUpdate()
        {
            SecondsUntilAttack -= Clock.Delta;
            // After the last hit that is needed, the unit stops attacking, even while the enemy's
            // object still exists.
            if (SecondsUntilAttack > 0 || !enemy.Exists() || _hits >= HitsToKill)
                return;

            // Sets the time anew and drops what is left below 0, so the real interval can be
            // longer by up to a frame. The kind of unit is read from the object's name, so a
            // renamed figure would get the default interval and animation.
            SecondsUntilAttack = Object.Name == "Brute" ? 1.6f : 0.95f;
            Get<StateAnimator>()!.SetTrigger(Object.Name == "Warden" ? UnitAnimations.AttackSword : UnitAnimations.Attack);
        }

        private void Attack()
        {
            if (Shoots)
            {
                Arrows.Shoot(Object, enemy, IsOurs, HitEnemy);
                return;
            }

            // The blow with the club shows its effect but never reaches HitEnemy, so a brute
            // counts no hits, whatever its HitsToKill is.
            if (Object.Name == "Brute")
            {
                HitEffects.ShowGroundHit(Object);
                return;
            }

            HitEffects.ShowSlash(Object, enemy.Transform.Position, IsOurs);
            HitEnemy();
        }

        private void HitEnemy()
        {
            // Matters for arrows, as the enemy can be gone before one arrives.
            if (!enemy.Exists())
                return;

            _hits++;
            // With HitsToKill = 3, the first two hits make the enemy flinch and the third one
            // makes it fall.
            if (_hits < HitsToKill)
                HitEffects.ShowHit(enemy, Transform.Position, Shoots ? 0.6f : 1);
            else
                HitEffects.ShowFall(enemy, Transform.Position);
        }
    }
}
