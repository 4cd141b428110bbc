using System.Numerics;
using Engine.Drawing;
using Engine.Landscapes;
using Engine.Modelling;
using Engine.Scenes;
using static Engine.Modelling.Shapes;

namespace Content.Levels;

/// <summary>Floors of boards that stand on piles over the sea. In the dark the boards are as bright as the next lamp makes
/// them.</summary>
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
            var (deck, others) = (decks[number], decks.Take(number).ToArray());
            var (way, height) = (deck.To - deck.From, deck.Level!.Value);
            var turn = MathF.Atan2(way.X, way.Y) * 180 / MathF.PI;
            var (rows, across) = ((int)MathF.Round(way.Length() / Board), MathF.Max(1, MathF.Round(deck.Half / 1.3f)));
            var (floor, below) = (new Shape(), new Shape());
            for (var row = 0; row < rows; row++)
            {
                // No joint lies beside another.
                for (var i = across > 1 && row % 2 == 1 ? -0.5f : 0; i < across; i++)
                {
                    var (left, right) = (MathF.Max(0, i), MathF.Min(across, i + 1));
                    var chance = Chance.At(row, (int)(2 * i), number, 6);
                    var place = On((row + 0.5f) / rows, (left + right) / across - 1);
                    if (others.Any(other => other.Inside(place) > 0.1f))
                        continue;
                    var (width, depth) = (2 * deck.Half * (right - left) / across, way.Length() / rows);
                    floor.Add(Box(width - 0.05f, 0.16f, depth - 0.05f, 0).Open(0, -1, 0).At(0, 0.02f * chance - 0.16f, 0)
                        .Turn(turn).At(place.X, height, place.Y).Paint((point, normal) =>
                            Shine(new(point.X, point.Z)).Shade((normal.Y > 0.9f ? 0.92f : 0.6f) + 0.16f * chance)));
                }
            }

            foreach (var side in (int[])[-1, 1])
            {
                var beam = On(0.5f, side * 0.96f);
                below.Add(Box(0.2f, 0.3f, way.Length(), 0).Turn(turn).At(beam.X, height - 0.5f, beam.Y));
                var piles = Math.Max(1, (int)(way.Length() / 2.8f));
                for (var i = 0; i <= piles; i++)
                {
                    var pile = On(0.04f + 0.92f * i / piles, side * 0.99f);
                    if (!others.Concat(decks.Skip(number + 1)).Any(other => other.Inside(pile) > -0.3f))
                        below.Add(Lathe(6, (0.2f, -1.7f), (0.17f, height + 0.24f), (0.1f, height + 0.32f))
                            .At(pile.X, 0, pile.Y));
                }
            }

            Add("Boards", floor, isFloor: true);
            Add("Piles", below.Paint((point, _) => point.Y > height ? Shine(new(point.X, point.Z)) : Pile), isFloor: false);

            Vector2 On(float along, float aside) =>
                deck.From + way * along + new Vector2(way.Y, -way.X) / way.Length() * aside * deck.Half;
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
}
