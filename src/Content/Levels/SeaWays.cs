using System.Numerics;
using Content.Models.Wilds;
using Engine.Drawing;
using Engine.Landscapes;
using Engine.Modelling;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>Ways over the sea that carry one man, but no squad.</summary>
internal static class SeaWays
{
    private const float Half = 0.85f;

    private static readonly Material Shimmer = new() { OwnLight = 0.25f };

    /// <summary>To be walked on; <see cref="IceWay"/> or <see cref="TurtleWay"/> shows them.</summary>
    public static IEnumerable<Deck> Decks(params Vector2[] corners)
    {
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            // They overlap where the way turns.
            var ahead = Vector2.Normalize(corners[i + 1] - corners[i]) * Half * 0.7f;
            yield return new Deck(corners[i] - ahead, corners[i + 1] + ahead, Half) { Level = Ice.Top };
        }
    }

    /// <summary>Floes that have frozen together along a line.</summary>
    public static void IceWay(this LevelBuilder level, params Vector2[] corners)
    {
        var (ice, number) = (new Shape(), 0);
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var way = corners[i + 1] - corners[i];
            var count = Math.Max(1, (int)MathF.Ceiling(way.Length() / 1.05f));
            for (var at = 0; at <= count; at++, number++)
            {
                var place = corners[i] + way * at / count;
                ice.Add(Ice.Floe(1.12f + 0.25f * Chance.At(number, 0, 0, 2), number).At(place.X, 0, place.Y));
            }
        }

        level.Float("Ice way", ice);
    }

    /// <summary>What is left of a bridge.</summary>
    public static void PlankWay(this LevelBuilder level, params Vector2[] corners)
    {
        var (planks, number) = (new Shape(), 0);
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var way = corners[i + 1] - corners[i];
            for (var at = 0f; at < way.Length(); at += 0.52f, number++)
            {
                var place = corners[i] + Vector2.Normalize(way) * at;
                var chance = Chance.At(number, 4, 0, 2);
                planks.Add(Shapes.Box(1.9f + 0.5f * chance, 0.14f, 0.44f, 0.02f)
                    .Turn(0, MathF.Atan2(way.X, way.Y) * 180 / MathF.PI + 16 * (chance - 0.5f), 0)
                    .At(place.X + 0.3f * (chance - 0.5f), Ice.Top - 0.13f, place.Y)
                    .Paint(Color.Hex("#8A5C48").Shade(0.85f + 0.3f * chance)));
            }
        }

        level.Float("Plank way", planks);
    }

    /// <summary>Turtles that sleep on the water. Their shells glow a little.</summary>
    public static void TurtleWay(this LevelBuilder level, params Vector2[] corners)
    {
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var way = corners[i + 1] - corners[i];
            var count = Math.Max(1, (int)MathF.Round(way.Length() / 2.7f));
            for (var at = 0; at < count; at++)
            {
                var place = corners[i] + way * ((at + 0.5f) / count);
                level.Drift(Beasts.SleepingTurtle, place, MathF.Atan2(way.X, way.Y) * 180 / MathF.PI);
            }
        }
    }

    /// <summary>Her shell is a small island.</summary>
    public static void OldTurtle(this LevelBuilder level, Vector2 place, float turn) =>
        level.Drift(Beasts.SleepingTurtle, place, turn, 2.3f);

    private static void Drift(this LevelBuilder level, Mesh turtle, Vector2 place, float turn, float size = 1) =>
        level.Scene.Add(new SceneObject(turtle.Name)
        {
            Transform =
            {
                LocalPosition = new Vector3(place.X, 0, place.Y),
                LocalEulerAngles = new Vector3(0, turn, 0),
                LocalScale = new Vector3(size, 1, size),
            },
            Components = { new MeshRenderer(turtle) { Material = Shimmer } },
        });

    /// <summary>Loose floes along the coast.</summary>
    /// <param name="isFree">Where ships and people pass.</param>
    public static void DriftIce(this LevelBuilder level, int count, Func<Vector2, bool> isFree)
    {
        var ice = new Shape();
        for (var i = 0; i < count; i++)
        {
            var place = new Vector2(Chance.At(i, 1, 0, 8) - 0.5f, Chance.At(i, 2, 0, 8) - 0.5f) * new Vector2(52, 62);
            var size = 0.5f + 1.1f * Chance.At(i, 3, 0, 8);
            if (level.Land.Shore.At(place.X, place.Y) < -0.7f - size && !isFree(place))
                ice.Add(Ice.Floe(size, i).At(place.X, -0.08f, place.Y));
        }

        level.Float("Drift ice", ice);
    }

    private static void Float(this LevelBuilder level, string name, Shape ice) => level.Scene.Add(new SceneObject(name)
    {
        Components = { new MeshRenderer(ice.ToMesh(name, Finish.Loose with { Darkening = 0 })) { CastsShadow = false } },
    });
}
