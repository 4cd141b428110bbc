using Content.Models;
using Content.Units;
using Game.Units;

namespace Content.Levels;

/// <summary>
/// They peck in small flocks, scatter before the hero, and come back when he has gone. Where they would seem to stand on his
/// hat or boots they walk on.
/// </summary>
internal static class Hens
{
    /// <summary>The middle of each flock.</summary>
    private static readonly Vector2[] Flocks =
    [
        new(-8.2f, 6.8f), new(-20.8f, 3), new(-4.8f, -12.6f), new(14.8f, 16), new(8.9f, -5.7f), new(-23.4f, 1.8f),
        new(5.6f, 22.2f), new(2.6f, -27.6f), new(20.4f, -6.4f), new(-14.6f, -15.6f), new(-7.4f, -6.4f), new(21.6f, 11.4f),
    ];

    /// <summary>A hen with her chicks each, where the ways are wide and bare.</summary>
    private static readonly Vector2[] Broods = [new(21.4f, -2.4f), new(-18.6f, -8.8f), new(-6.6f, 21.2f), new(14.4f, -27.4f)];

    private const int Chicks = 4;

    /// <summary>Units from which they come when somebody throws grain, and how many make it worth his while.</summary>
    private const float Earshot = 5;

    private const int Enough = 2;

    /// <returns>Whether there are any who come; they stay until he goes.</returns>
    public static bool Call(Stage stage, Vector3 place)
    {
        var near = stage.FindAll<Hen>().FindAll(hen => Vector3.Distance(hen.Transform.Position, place) < Earshot);
        if (near.Count < Enough)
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
                    new MeshRenderer(look) { Roams = true, CastsShadow = false },
                    hen,
                },
            });
        }
    }

    internal sealed class Hen(Landscape land, Vector2 home, float start, List<Hen> all) : SceneComponent
    {
        /// <summary>Units at which the hero is too near, and at which he is gone.</summary>
        private const float Fright = 1.7f, Calm = 4;

        /// <summary>The same for who keeps him company: a hen would sit in his dog.</summary>
        private const float BesideFriend = 0.9f;

        private const float Size = 0.5f;

        /// <summary>Units between two of them.</summary>
        private const float Apart = 0.6f;

        /// <summary>Units a second.</summary>
        private const float Flight = 4.6f, Hungry = 3.4f, Walk = 0.8f;

        /// <summary>Units round the grain, and by which whoever throws it may move.</summary>
        private const float Nearest = 0.95f, Farther = 0.5f, Still = 0.3f;

        private const float AtGrain = 0.15f;

        private SmallFriends? _friends;
        private Vector2? _feeder;
        private Vector2 _grain;
        private Vector2 _place;
        private float _turn;

        protected override void OnStart() =>
            (_place, _turn, _friends) = (home, Transform.LocalEulerAngles.Y, Object.Stage.Find<SmallFriends>());

        protected override void OnUpdate()
        {
            var time = (float)Clock.Time + start;
            var hero = Hero();
            if (_feeder is { } feeder && Vector2.Distance(feeder, hero) > Still)
                _feeder = null;
            var way = _place - hero;
            var distance = way.Length();
            var hop = 0f;
            if (_feeder is not null && Vector2.Distance(_place, _grain) > AtGrain)
            {
                Go(Vector2.Normalize(_grain - _place), Hungry);
            }
            else if (_feeder is not null)
            {
                _turn = Rotations.Along(-way);
                Peck(time);
            }
            else if (distance < Fright)
            {
                hop = Flee(way, time);
            }
            else if (_friends?.Place is { } friend && Vector2.Distance(_place, friend) < BesideFriend)
            {
                hop = Flee(_place - friend, time);
            }
            else if (WayOut(_place) is { } wayOut)
            {
                Go(new Vector2(wayOut.X, wayOut.Z), Walk);
            }
            else if (distance > Calm && Vector2.Distance(_place, home) > 0.3f && WayOut(home) is null)
            {
                Go(Vector2.Normalize(home - _place), Walk);
            }
            else
            {
                Peck(time);
            }

            StepAside(hero);
            Transform.LocalPosition = land.OnGround(_place) + new Vector3(0, hop, 0);
        }

        /// <param name="share">Of the half round him that the player sees.</param>
        public void ComeTo(Vector2 feeder, float share)
        {
            var toPlayer = Loop.Module<MainCamera>().View.Position - new Vector3(feeder.X, 0, feeder.Y);
            var (sin, cos) = MathF.SinCos(MathF.Atan2(toPlayer.X, toPlayer.Z) + (share - 0.5f) * MathF.PI * 1.2f);
            (_feeder, _grain) = (feeder, feeder + new Vector2(sin, cos) * (Nearest + Farther * (start * 5 % 1)));
        }

        /// <summary>
        /// Frightened ones run into each other, hungry ones find the same grain: they would go on pecking there as one.
        /// </summary>
        private void StepAside(Vector2 hero)
        {
            var start = _place;
            foreach (var other in all)
                KeepFrom(other._place, Apart);
            KeepFrom(hero, Nearest);
            // Where it ends up, there is grain as well.
            if (_place != start && Vector2.Distance(_place, _grain) < Apart)
                _grain = _place;
        }

        private void KeepFrom(Vector2 other, float distance)
        {
            var way = _place - other;
            if (way.LengthSquared() > 0 && way.LengthSquared() < distance * distance)
                Step(Vector2.Normalize(way) * Hungry);
        }

        /// <returns>How high it hops.</returns>
        private float Flee(Vector2 way, float time)
        {
            // A little aside, or the whole flock would run in one line before him.
            var aside = new Vector2(way.Y, -way.X) * MathF.Sin(start * 5);
            Go(Vector2.Normalize(way + aside), Flight);
            return 0.3f * MathF.Abs(MathF.Sin(time * 13));
        }

        private void Peck(float time)
        {
            var pecks = _feeder is not null || time % 4.2f < 1.8f ? MathF.Max(0, MathF.Sin(time * 9)) : 0;
            Transform.LocalEulerAngles = new Vector3(38 * pecks, _turn + 50 * MathF.Sin(time * 0.4f), 0);
        }

        private Vector3? WayOut(Vector2 place) => Loop.Module<RoomForHero>().WayOut(new Vector3(place.X, 0, place.Y), Size);

        private Vector2 Hero() => Loop.Module<HeroOnStage>().Hero is { } hero
            ? new(hero.Transform.Position.X, hero.Transform.Position.Z) : new(float.MaxValue);

        private void Go(Vector2 way, float speed)
        {
            if (!Step(way * speed))
                return;
            _turn = Rotations.Along(way);
            Transform.LocalEulerAngles = new Vector3(0, _turn, 0);
        }

        /// <returns>Not into the sea.</returns>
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
