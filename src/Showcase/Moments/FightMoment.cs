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

        // Clears the space for the fighters.
        foreach (var root in scene.Roots.Where(static root => root.Get<Squad>() is not null
            || root.Name is "Raider standard" or "Brazier" or "Fire" or "Glow" or "Step 3.6"
                && root.Transform.Position.Z > 5).ToList())
        {
            root.Destroy();
        }

        var cast = new Cast(scene, island.Land);
        (Figure Ours, Figure Theirs, float X, float Z, float Gap)[] pairs =
        [
            (Figures.Warden, Figures.Brute, 0, 12.2f, 1.05f), (Figures.Militia, Figures.Raider, -2.1f, 12.7f, 0.72f),
            (Figures.Guard, Figures.Raider, 2.2f, 12.5f, 0.78f),
            (Figures.Guard, Figures.Raider, -4.1f, 12, 0.78f), (Figures.Militia, Figures.Raider, 4.2f, 12.2f, 0.72f),
            (Figures.Militia, Figures.Raider, 6.1f, 12.8f, 0.72f),
            (Figures.Militia, Figures.Raider, -6, 12.6f, 0.72f), (Figures.Archer, Figures.Hunter, -3, 12.4f, 3),
            (Figures.Archer, Figures.Hunter, 3.2f, 12.4f, 3),
            (Figures.Archer, Figures.Hunter, 5.2f, 12.5f, 2.9f),
        ];
        for (var i = 0; i < pairs.Length; i++)
        {
            var (ours, theirs, x, z, gap) = pairs[i];
            var one = ours == Figures.Warden ? cast.Hero(x, z - gap) : cast.Person(ours, x, z - gap, 0);
            var other = cast.Person(theirs, x + 0.15f, z + gap, 180);
            AddFighter(one, other, 0.35f + i * 0.23f % 0.7f, ours == Figures.Archer, isOurs: true,
                strikes: ours == Figures.Warden ? 3 : 2 + i % 3);
            AddFighter(other, one, 0.6f + i * 0.31f % 0.8f, theirs == Figures.Hunter, isOurs: false, strikes: 99);
        }

        var look = Rotations.Euler(50, 0, 0);
        scene.Add(new SceneObject("Fight camera")
        {
            Transform = { LocalRotation = look,
                LocalPosition = island.Land.OnGround(new Vector2(0, 12.4f))
                + Vector3.UnitY - Vector3.Transform(Vector3.UnitZ, look) * 19 },
            Components = { new VirtualCamera { FieldOfView = 35, Priority = 5 } },
        });
    }

    private static void AddFighter(SceneObject fighter, SceneObject enemy, float first, bool shoots, bool isOurs, int strikes)
    {
        fighter.Add(isOurs ? new Flinch { Glow = Flinch.Ours } : new Flinch());
        fighter.Add(new Fighter(enemy) { Left = first, Shoots = shoots, IsOurs = isOurs, Strikes = strikes });
    }

    /// <summary>Attacks one enemy again and again, in place of the game logic.</summary>
    private sealed class Fighter(SceneObject enemy) : SceneComponent
    {
        private int _hits;

        public float Left { get; set; }

        public bool Shoots { get; init; }

        public bool IsOurs { get; init; }

        public int Strikes { get; init; }

        protected override void OnStart()
        {
            Get<StateAnimator>()!.EventReached += happening =>
            {
                if (happening.Name == AnimationHelper.AttackEvent && enemy.Exists())
                    Strike();
            };
        }

        protected override void OnUpdate()
        {
            Left -= Clock.Delta;
            if (Left > 0 || !enemy.Exists() || _hits >= Strikes)
                return;

            Left = Object.Name == "Brute" ? 1.6f : 0.95f;
            Get<StateAnimator>()!.SetTrigger(Object.Name == "Warden" ? "attackSword" : "attack");
        }

        private void Strike()
        {
            if (Shoots)
            {
                Arrows.Loose(Object, enemy, IsOurs, Land);
                return;
            }

            if (Object.Name == "Brute")
            {
                HitEffects.Shatter(Object);
                return;
            }

            HitEffects.Swing(Object, enemy.Transform.Position, IsOurs);
            Land();
        }

        private void Land()
        {
            if (!enemy.Exists())
                return;

            if (++_hits < Strikes)
                HitEffects.Land(enemy, Transform.Position, Shoots ? 0.6f : 1);
            else
                HitEffects.Fell(enemy, Transform.Position);
        }
    }
}
