/*
 * Builds the ice of the sea in two ways. Decks yields the surfaces to walk on, and IceWay draws
 * floes along a line; both need the same corners, or people would walk where no ice is seen.
 * DriftIce scatters floes only for show. Both kinds of floes are gathered in one shape and end in
 * Float.
 */
using System.Numerics;
using Content.Models.Wilds;
using Engine.Drawing;
using Engine.Landscapes;
using Engine.Modelling;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>Ice that carries one man, but no squad.</summary>
internal static class FrozenSea
{
    private const float Half = 0.85f;

    /// <summary>To be walked on; <see cref="IceWay"/> shows them.</summary>
    public static IEnumerable<Deck> Decks(params Vector2[] corners)
    {
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            // They overlap where the way turns.
            var ahead = Vector2.Normalize(corners[i + 1] - corners[i]) * Half * 0.7f;
            // Each deck runs 0.85 * 0.7 = 0.595 units past both its corners. Neighbouring corners
            // must differ, since a zero vector can't be normalized.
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
            // At least one step, as it divides below. A way of 5 units gets 5 steps and so 6
            // floes.
            var count = Math.Max(1, (int)MathF.Ceiling(way.Length() / 1.05f));
            // The number runs on over corners, so the two floes at a turn get different ones.
            for (var at = 0; at <= count; at++, number++)
            {
                var place = corners[i] + way * at / count;
                ice.Add(Ice.Floe(1.12f + 0.25f * Chance.At(number, 0, 0, 2), number).At(place.X, 0, place.Y));
            }
        }

        level.Float("Ice way", ice);
    }

    /// <summary>Loose floes along the coast.</summary>
    /// <param name="isFree">Where ships and people pass.</param>
    public static void DriftIce(this LevelBuilder level, int count, Func<Vector2, bool> isFree)
    {
        var ice = new Shape();
        for (var i = 0; i < count; i++)
        {
            var place = new Vector2(Chance.At(i, 1, 0, 8) - 0.5f, Chance.At(i, 2, 0, 8) - 0.5f) * new Vector2(52, 62);
            var size = 0.5f + 1.1f * Chance.At(i, 3, 0, 8);
            // Larger floes need more water: one of size 1 only where the shore value is below
            // -1.7. Rejected places aren't replaced, so count is an upper limit.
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
