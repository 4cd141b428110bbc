using static Engine.Modelling.Shapes;

namespace Content.Levels;

/// <summary>
/// Floors of boards that stand on piles over the sea. In the dark the boards are as bright as the next lamp makes them.
/// </summary>
internal static class Jetties
{
    private const float Board = 0.54f;

    /// <summary>Units from a lamp at which its light is half gone.</summary>
    private const float Reach = 2.7f;

    private static readonly Color Unlit = Color.Hex("#5C5888");
    private static readonly Color Lit = Color.Hex("#FFB868");
    private static readonly Color Pile = Color.Hex("#4A3850");
    private static readonly Material Glowing = new() { OwnLight = 0.45f };

    /// <summary>Where two of them meet, the first one lies on top.</summary>
    public static void Jetty(this LevelBuilder level, IReadOnlyList<Deck> decks, IReadOnlyList<Vector2> lamps)
    {
        for (var number = 0; number < decks.Count; number++)
        {
            var deck = decks[number];
            Add("Boards", Boards(deck, number, [.. decks.Take(number)], Shine), isFloor: true);
            Add("Piles", Piles(deck, [.. decks.Where(other => other != deck)])
                .Paint((point, _) => point.Y > deck.Level ? Shine(new(point.X, point.Z)) : Pile), isFloor: false);
        }

        Color Shine(Vector2 place) => Color.Lerp(Unlit, Lit,
            MathF.Min(1, lamps.Sum(lamp => MathF.Pow(2, -Vector2.DistanceSquared(lamp, place) / (Reach * Reach)))));

        void Add(string name, Shape shape, bool isFloor) => level.Scene.Add(new SceneObject(name)
        {
            Components =
            {
                new MeshRenderer(shape.ToMesh(name, Finish.Bright))
                    { CastsShadow = false, Material = Glowing, Ground = isFloor ? GroundPart.Land : GroundPart.None },
            },
        });
    }

    /// <param name="above">They lie over it.</param>
    /// <param name="shine">The colour that the lamps make of a place.</param>
    private static Shape Boards(Deck deck, int seed, Deck[] above, Func<Vector2, Color> shine)
    {
        var (boards, way) = (new Shape(), deck.To - deck.From);
        var (rows, across) = ((int)MathF.Round(way.Length() / Board), MathF.Max(1, MathF.Round(deck.Half / 1.3f)));
        for (var row = 0; row < rows; row++)
        {
            // No joint lies beside another.
            for (var i = across > 1 && row % 2 == 1 ? -0.5f : 0; i < across; i++)
            {
                var (left, right) = (MathF.Max(0, i), MathF.Min(across, i + 1));
                var place = deck.At((row + 0.5f) / rows, (left + right) / across - 1);
                if (Array.Exists(above, other => other.Inside(place) > 0.1f))
                    continue;
                var (width, depth) = (2 * deck.Half * (right - left) / across, way.Length() / rows);
                var chance = Chance.At(row, (int)(2 * i), seed, 6);
                boards.Add(Box(width - 0.05f, 0.16f, depth - 0.05f, 0).Open(0, -1, 0).At(0, 0.02f * chance - 0.16f, 0)
                    .Turn(Rotations.Along(way)).At(place.X, deck.Level!.Value, place.Y).Paint((point, normal) =>
                        shine(new(point.X, point.Z)).Shade((normal.Y > 0.9f ? 0.92f : 0.6f) + 0.16f * chance)));
            }
        }

        return boards;
    }

    /// <summary>And the beams on them.</summary>
    /// <param name="others">Nobody wants to walk into a pile.</param>
    private static Shape Piles(Deck deck, Deck[] others)
    {
        var (piles, way, height) = (new Shape(), deck.To - deck.From, deck.Level!.Value);
        var count = Math.Max(1, (int)(way.Length() / 2.8f));
        foreach (var side in (int[])[-1, 1])
        {
            var beam = deck.At(0.5f, side * 0.96f);
            piles.Add(Box(0.2f, 0.3f, way.Length(), 0).Turn(Rotations.Along(way)).At(beam.X, height - 0.5f, beam.Y));
            for (var i = 0; i <= count; i++)
            {
                var pile = deck.At(0.04f + 0.92f * i / count, side * 0.99f);
                if (!Array.Exists(others, other => other.Inside(pile) > -0.3f))
                    piles.Add(Lathe(6, (0.2f, -1.7f), (0.17f, height + 0.24f), (0.1f, height + 0.32f)).At(pile.X, 0, pile.Y));
            }
        }

        return piles;
    }
}
