using static Engine.Modelling.Shapes;

namespace Content.Levels;

/// <summary>
/// Wooden jetties on piles over the sea. At night, the boards are lit by the nearest lamps. The light is part of their
/// colours.
/// </summary>
internal static class Jetties
{
    private const float BoardDepth = 0.54f;

    /// <summary>Distance from a lamp at which its light has half its strength, in world units.</summary>
    private const float HalfLightDistance = 2.7f;

    private static readonly Color Unlit = Color.Hex("#5C5888");
    private static readonly Color Lit = Color.Hex("#FFB868");
    private static readonly Color Pile = Color.Hex("#4A3850");
    private static readonly Material Glowing = new() { Emission = 0.45f };

    /// <summary>Adds jetties. Where two of them overlap, the first one is on top.</summary>
    public static void AddJetties(this LevelBuilder level, IReadOnlyList<Deck> decks, IReadOnlyList<Vector2> lamps)
    {
        for (var index = 0; index < decks.Count; index++)
        {
            var deck = decks[index];
            var boards = CreateBoards(deck, index, [.. decks.Take(index)], ColorAt);
            Add("Boards", boards, isFloor: true);

            var piles = CreatePiles(deck, [.. decks.Where(other => other != deck)]);
            piles = piles.Paint((point, _) => point.Y > deck.Level ? ColorAt(new(point.X, point.Z)) : Pile);
            Add("Piles", piles, isFloor: false);
        }

        Color ColorAt(Vector2 position)
        {
            var light = lamps.Sum(lamp =>
                MathF.Pow(2, -Vector2.DistanceSquared(lamp, position) / (HalfLightDistance * HalfLightDistance)));
            return Color.Lerp(Unlit, Lit, MathF.Min(1, light));
        }

        void Add(string name, Shape shape, bool isFloor) => level.Scene.Add(new SceneObject(name)
        {
            Components =
            {
                new MeshRenderer(shape.ToMesh(name, Finish.Bright))
                    { CastsShadow = false, Material = Glowing, Ground = isFloor ? GroundPart.Land : GroundPart.None },
            },
        });
    }

    /// <param name="decksAbove">The jetties that lie on top of this one.</param>
    /// <param name="colorAt">Returns the colour at a position, including the light of the lamps.</param>
    private static Shape CreateBoards(Deck deck, int seed, Deck[] decksAbove, Func<Vector2, Color> colorAt)
    {
        var boards = new Shape();
        var axis = deck.To - deck.From;
        var rowCount = (int)MathF.Round(axis.Length() / BoardDepth);
        var boardsPerRow = MathF.Max(1, MathF.Round(deck.HalfWidth / 1.3f));
        for (var row = 0; row < rowCount; row++)
        {
            // Every other row is shifted by half a board. Positions are counted in boards.
            var isShifted = boardsPerRow > 1 && row % 2 == 1;
            for (var start = isShifted ? -0.5f : 0; start < boardsPerRow; start++)
            {
                var left = MathF.Max(0, start);
                var right = MathF.Min(boardsPerRow, start + 1);
                var position = deck.At((row + 0.5f) / rowCount, (left + right) / boardsPerRow - 1);
                if (Array.Exists(decksAbove, other => other.DistanceInside(position) > 0.1f))
                    continue;

                var width = 2 * deck.HalfWidth * (right - left) / boardsPerRow;
                var depth = axis.Length() / rowCount;
                var random = SeededRandom.At(row, (int)(2 * start), seed, 6);
                var board = Box(width - 0.05f, 0.16f, depth - 0.05f, 0).Open(0, -1, 0).At(0, 0.02f * random - 0.16f, 0)
                    .Turn(Rotations.YawOf(axis)).At(position.X, deck.Level!.Value, position.Y);
                boards.Add(board.Paint((point, normal) =>
                {
                    var brightness = normal.Y > 0.9f ? 0.92f : 0.6f;
                    return colorAt(new(point.X, point.Z)).Shade(brightness + 0.16f * random);
                }));
            }
        }

        return boards;
    }

    /// <summary>Returns the piles and the beams on them.</summary>
    /// <param name="otherDecks">There are no piles where other jetties are, since they would be in the way.</param>
    private static Shape CreatePiles(Deck deck, Deck[] otherDecks)
    {
        var piles = new Shape();
        var axis = deck.To - deck.From;
        var height = deck.Level!.Value;
        var count = Math.Max(1, (int)(axis.Length() / 2.8f));
        foreach (var side in (int[])[-1, 1])
        {
            var beam = deck.At(0.5f, side * 0.96f);
            piles.Add(Box(0.2f, 0.3f, axis.Length(), 0).Turn(Rotations.YawOf(axis)).At(beam.X, height - 0.5f, beam.Y));
            for (var i = 0; i <= count; i++)
            {
                var pile = deck.At(0.04f + 0.92f * i / count, side * 0.99f);
                if (!Array.Exists(otherDecks, other => other.DistanceInside(pile) > -0.3f))
                    piles.Add(Lathe(6, (0.2f, -1.7f), (0.17f, height + 0.24f), (0.1f, height + 0.32f)).At(pile.X, 0, pile.Y));
            }
        }

        return piles;
    }
}
