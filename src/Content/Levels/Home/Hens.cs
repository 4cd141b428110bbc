using Content.Models;
using Content.Units;
using Game.World;

namespace Content.Levels;

/// <summary>
/// Hens that peck in small flocks. They run away from the hero and return when he has gone. They also walk on where they
/// would cover his hat or boots on the screen.
/// </summary>
internal static class Hens
{
    /// <summary>Centres of the flocks.</summary>
    private static readonly Vector2[] Flocks =
    [
        new(-8.2f, 6.8f), new(-20.8f, 3), new(-4.8f, -12.6f), new(14.8f, 16), new(8.9f, -5.7f), new(-23.4f, 1.8f),
        new(5.6f, 22.2f), new(2.6f, -27.6f), new(20.4f, -6.4f), new(-14.6f, -15.6f), new(-7.4f, -6.4f), new(21.6f, 11.4f),
    ];

    /// <summary>Positions of hens with chicks, on wide paths without plants.</summary>
    private static readonly Vector2[] Broods = [new(21.4f, -2.4f), new(-18.6f, -8.8f), new(-6.6f, 21.2f), new(14.4f, -27.4f)];

    private const int Chicks = 4;

    /// <summary>Distance from which hens come when somebody throws grain, and how many have to be near for that.</summary>
    private const float CallDistance = 5;

    private const int MinHensToFeed = 2;

    /// <returns>Whether any hens come. They stay until the person moves.</returns>
    public static bool Call(Stage stage, Vector3 place)
    {
        var near = stage.FindAll<Hen>().FindAll(hen => Vector3.Distance(hen.Transform.Position, place) < CallDistance);
        if (near.Count < MinHensToFeed)
            return false;

        for (var i = 0; i < near.Count; i++)
            near[i].ComeTo(new Vector2(place.X, place.Z), (i + 0.5f) / near.Count);
        return true;
    }

    public static IEnumerable<SceneObject> AddTo(Scene scene, Landscape land)
    {
        var all = new List<Hen>();
        for (var i = 0; i < 2 * Flocks.Length + 4; i++)
            yield return Add(i % 3 == 1 ? Homestead.BrownChicken : Homestead.Chicken, Flocks[i % Flocks.Length], 0.75f, i);
        foreach (var brood in Broods)
        {
            yield return Add(Homestead.BrownChicken, brood, 0, 0);
            for (var i = 1; i <= Chicks; i++)
                yield return Add(Homestead.Chick, brood, 0.5f + 0.1f * i, i);
        }

        SceneObject Add(Mesh look, Vector2 middle, float away, int number)
        {
            var (sin, cos) = MathF.SinCos(number * 2.4f);
            var home = middle + new Vector2(sin, cos) * away;
            var hen = new Hen(land, home, number * 0.7f, all);
            all.Add(hen);
            return scene.Add(new SceneObject("Hen")
            {
                Transform = { LocalPosition = land.OnGround(home), LocalEulerAngles = new Vector3(0, number * 77, 0),
                    LocalScale = new Vector3(1.15f) },
                Components =
                {
                    new MeshRenderer(look) { IsDynamic = true, CastsShadow = false },
                    hen,
                },
            });
        }
    }

    internal sealed class Hen(Landscape land, Vector2 home, float start, List<Hen> all) : SceneComponent
    {
        /// <summary>Distances to the hero at which a hen flees, and at which it returns.</summary>
        private const float FleeDistance = 1.7f, ReturnDistance = 4;

        /// <summary>Distance at which a hen flees from the hero's companion, such as his dog.</summary>
        private const float CompanionDistance = 0.9f;

        private const float Size = 0.5f;

        /// <summary>Minimum distance between two hens.</summary>
        private const float MinHenDistance = 0.6f;

        /// <summary>Speeds in units per second.</summary>
        private const float FleeSpeed = 4.6f, FeedSpeed = 3.4f, WalkSpeed = 0.8f;

        /// <summary>
        /// Minimum distance from the grain to the person who throws it, random addition to that, and how far he may move
        /// before the hens stop eating.
        /// </summary>
        private const float MinGrainDistance = 0.95f, GrainDistanceRange = 0.5f, MaxFeederMovement = 0.3f;

        private const float AtGrain = 0.15f;

        private SmallFriends? _friends;
        private Vector2? _feeder;
        private Vector2 _grain;
        private Vector2 _place;
        private float _turn;

        protected override void OnStart()
        {
            _place = home;
            _turn = Transform.LocalEulerAngles.Y;
            _friends = Object.Stage.Find<SmallFriends>();
        }

        protected override void OnUpdate()
        {
            var time = (float)Clock.Time + start;
            var hero = Hero();
            if (_feeder is { } feeder && Vector2.Distance(feeder, hero) > MaxFeederMovement)
                _feeder = null;
            var direction = _place - hero;
            var distance = direction.Length();
            var hop = 0f;
            if (_feeder is not null && Vector2.Distance(_place, _grain) > AtGrain)
            {
                Go(Vector2.Normalize(_grain - _place), FeedSpeed);
            }
            else if (_feeder is not null)
            {
                _turn = Rotations.Along(-direction);
                Peck(time);
            }
            else if (distance < FleeDistance)
            {
                hop = Flee(direction, time);
            }
            else if (_friends?.Place is { } friend && Vector2.Distance(_place, friend) < CompanionDistance)
            {
                hop = Flee(_place - friend, time);
            }
            else if (WayOut(_place) is { } wayOut)
            {
                Go(new Vector2(wayOut.X, wayOut.Z), WalkSpeed);
            }
            else if (distance > ReturnDistance && FreePlaceAt(home) is var goal && Vector2.Distance(_place, goal) > 0.3f
                && WayOut(goal) is null)
            {
                Go(Vector2.Normalize(goal - _place), WalkSpeed);
            }
            else
            {
                Peck(time);
            }

            StepAside(hero);
            Transform.LocalPosition = land.OnGround(_place) + new Vector3(0, hop, 0);
        }

        /// <param name="fraction">Position within the half circle around the person that faces the camera, from 0 to 1.</param>
        public void ComeTo(Vector2 feeder, float fraction)
        {
            var toPlayer = Loop.Module<MainCamera>().View.Position - new Vector3(feeder.X, 0, feeder.Y);
            var (sin, cos) = MathF.SinCos(MathF.Atan2(toPlayer.X, toPlayer.Z) + (fraction - 0.5f) * MathF.PI * 1.2f);
            _feeder = feeder;
            _grain = FreePlaceAt(feeder + new Vector2(sin, cos) * (MinGrainDistance + GrainDistanceRange * (start * 5 % 1)));
        }

        /// <summary>
        /// Keeps the hens apart, since fleeing ones run into each other, and hungry ones may choose the same grain. Also moves
        /// them out of trees and rocks that have grown around them.
        /// </summary>
        private void StepAside(Vector2 hero)
        {
            var start = _place;
            foreach (var other in all)
                KeepFrom(other._place, MinHenDistance);
            KeepFrom(hero, MinGrainDistance);
            if (FreePlaceAt(_place) is var free && free != _place)
                Step(Vector2.Normalize(free - _place) * FeedSpeed);

            // A hen that was pushed aside finds grain there as well.
            if (_place != start && Vector2.Distance(_place, _grain) < MinHenDistance)
                _grain = _place;
        }

        private void KeepFrom(Vector2 other, float distance)
        {
            var direction = _place - other;
            if (direction.LengthSquared() > 0 && direction.LengthSquared() < distance * distance)
                Step(Vector2.Normalize(direction) * FeedSpeed);
        }

        /// <returns>The height of its hop.</returns>
        private float Flee(Vector2 direction, float time)
        {
            // Slightly to the side. Otherwise the whole flock would run in a line in front of the hero.
            var aside = new Vector2(direction.Y, -direction.X) * MathF.Sin(start * 5);
            Go(Vector2.Normalize(direction + aside), FleeSpeed);
            return 0.3f * MathF.Abs(MathF.Sin(time * 13));
        }

        private void Peck(float time)
        {
            var pecks = _feeder is not null || time % 4.2f < 1.8f ? MathF.Max(0, MathF.Sin(time * 9)) : 0;
            Transform.LocalEulerAngles = new Vector3(38 * pecks, _turn + 50 * MathF.Sin(time * 0.4f), 0);
        }

        /// <summary>Returns the nearest position that isn't inside a tree, rock or building.</summary>
        private Vector2 FreePlaceAt(Vector2 place)
        {
            var wayOut = Loop.Module<WalkableGround>().FindWayOut(new Vector3(place.X, 0, place.Y));
            return place + new Vector2(wayOut.X, wayOut.Z);
        }

        private Vector3? WayOut(Vector2 place) => Loop.Module<HeroClearance>().WayOut(new Vector3(place.X, 0, place.Y), Size);

        private Vector2 Hero() => Loop.Module<HeroLocator>().Hero is { } hero
            ? new(hero.Transform.Position.X, hero.Transform.Position.Z)
            : new(float.MaxValue);

        private void Go(Vector2 direction, float speed)
        {
            if (!Step(direction * speed))
                return;

            _turn = Rotations.Along(direction);
            Transform.LocalEulerAngles = new Vector3(0, _turn, 0);
        }

        /// <returns>Whether it could move. Hens don't go into the sea.</returns>
        private bool Step(Vector2 speed)
        {
            var next = _place + speed * Clock.Delta;
            if (land.Shore.At(next.X, next.Y) < 1)
                return false;

            _place = next;
            return true;
        }
    }
}
