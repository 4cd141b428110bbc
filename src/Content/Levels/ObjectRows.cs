using Content.Islands;
using Content.Models;
using Content.Models.Raiders;
using Content.Models.Ships;

namespace Content.Levels;

/// <summary>Places objects in rows, along edges, or scattered.</summary>
public static class ObjectRows
{
    /// <summary>Places pieces of a wall or fence along a line. Their outer sides face south.</summary>
    /// <param name="piece">Returns the model for a variant, from 0 to 4.</param>
    /// <param name="length">Length of a piece, in world units.</param>
    public static IReadOnlyList<SceneObject> AddFence(this LevelBuilder level, Func<int, Mesh> piece, float length,
        params Vector2[] corners)
    {
        // Fences at different positions begin with different variants. The number must not be negative.
        var variant = (int)(corners[0].X * 3 + 100);
        var pieces = new List<SceneObject>();
        foreach (var (position, turn) in FindPieces(length, corners))
        {
            pieces.Add(level.Put(piece(variant % 5), position.X, position.Y, turn));
            variant++;
        }

        return pieces;
    }

    /// <summary>Adds a wall of stakes in a bank of earth.</summary>
    public static void AddStakeWall(this LevelBuilder level, params Vector2[] corners)
    {
        foreach (var wall in level.AddFence(Palisades.Wall, 2.2f, corners))
        {
            // The bank is a child of the stakes, so that both are hidden together. Alone, it would look like a caterpillar.
            var bank = wall.Add(Planting.CreateObject(Palisades.Bank, position: default, turn: 0));
            var bankRenderer = bank.Get<MeshRenderer>()!;
            bankRenderer.Tint = level.Land.ColorAt(new Vector2(wall.Transform.Position.X, wall.Transform.Position.Z));
            bankRenderer.CastsShadow = false;
        }
    }

    /// <summary>Returns the positions of pieces along a line, and their rotations in degrees.</summary>
    private static IEnumerable<(Vector2 Position, float Turn)> FindPieces(float length, Vector2[] corners)
    {
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var direction = corners[i + 1] - corners[i];
            var count = Math.Max(1, (int)MathF.Round(direction.Length() / length));

            // The outer side has to face south, whichever way the line runs.
            var turn = TurnOf(direction);
            if (MathF.Abs(turn) < 90)
                turn += 180;

            for (var index = 0; index < count; index++)
                yield return (corners[i] + direction * ((index + 0.5f) / count), turn);
        }
    }

    /// <summary>Places models at the given positions, with random rotation and size.</summary>
    public static void Scatter(this LevelBuilder level, IReadOnlyList<Mesh> models, float size,
        params (float X, float Z)[] positions) => level.Scatter(models, size, tints: null, material: null, positions);

    /// <inheritdoc cref="Scatter(LevelBuilder, IReadOnlyList{Mesh}, float, ValueTuple{float, float}[])"/>
    public static void Scatter(this LevelBuilder level, IReadOnlyList<Mesh> models, float size, Material material,
        params (float X, float Z)[] positions) => level.Scatter(models, size, tints: null, material, positions);

    /// <inheritdoc cref="Scatter(LevelBuilder, IReadOnlyList{Mesh}, float, ValueTuple{float, float}[])"/>
    /// <param name="tints">Colours from which one is chosen at random for each model.</param>
    public static void Scatter(this LevelBuilder level, IReadOnlyList<Mesh> models, float size, string[]? tints,
        Material? material, params (float X, float Z)[] positions)
    {
        foreach (var (x, z) in positions)
        {
            if (level.IsKeptFree(new(x, z)))
                continue;

            var seedX = (int)(x * 10);
            var seedZ = (int)(z * 10);
            var tint = tints?[(int)(SeededRandom.At(seedX, 2, seedZ, 3) * 0.999f * tints.Length)];
            var model = models[(int)(SeededRandom.At(seedX, 1, seedZ, 5) * 0.999f * models.Count)];
            var turn = SeededRandom.At(seedX, 0, seedZ, 1) * 360;
            var scale = size * (0.84f + 0.4f * SeededRandom.At(seedX, 0, seedZ, 9));
            level.Put(model, x, z, turn, scale, lift: 0, material, tint);
        }
    }

    /// <summary>Adds rocks in the surf.</summary>
    public static void AddSkerries(this LevelBuilder level, Mesh[] rocks, float lift,
        params (float X, float Z, float Size)[] positions)
    {
        foreach (var (x, z, size) in positions)
        {
            var rock = rocks[(int)MathF.Abs(x) % rocks.Length];
            level.Put(rock, x, z, x * 40, size, lift, onSea: true).WithSurf(rock, level.Foam);
        }
    }

    /// <summary>Moors a ship with its bow towards the shore. It is moved back until it is afloat.</summary>
    public static void MoorShip(this LevelBuilder level, Mesh ship, float x, float z, float turn)
    {
        const float bow = 3.2f;
        const float halfBeam = 1.1f;
        const float depth = 0.3f;
        const float step = 0.1f;
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        var position = new Vector2(x, z);
        var forward = new Vector2(sin, cos);
        var right = new Vector2(cos, -sin);
        while (IsAground(bow, 0) || IsAground(bow / 2, halfBeam) || IsAground(bow / 2, -halfBeam))
            position -= forward * step;

        level.Put(ship, position.X, position.Y, turn, 0.95f, onSea: true).WithSurf(ship, level.Foam, isShip: true);

        bool IsAground(float along, float across)
        {
            var keel = position + forward * along + right * across;
            return level.Land.Shore.At(keel.X, keel.Y) > -depth;
        }
    }

    /// <summary>Lays logs as steps across a path that rises or falls along Z.</summary>
    /// <param name="z">Of the southernmost log.</param>
    public static void AddSteps(this LevelBuilder level, float x, float z, int count, float distance)
    {
        for (var i = 0; i < count; i++)
        {
            level.Lay(Palisades.Step, new(x, z), turn: 0);
            z += distance;
        }
    }

    /// <summary>
    /// Lays planks across a winding path, except on the battle zone. Planks on slopes should be made with <see
    /// cref="Shape.Soft"/>, or they may become obstacles.
    /// </summary>
    public static void AddBoardwalk(this IslandBuilder level, Mesh plank, params Vector2[] corners)
    {
        const float PlankDistance = 0.53f;
        var index = 0;

        // Distance of the next plank from the last corner. What is left over at a corner continues behind it.
        var distance = 0f;
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var direction = corners[i + 1] - corners[i];
            var turn = Rotations.YawOf(direction);
            for (; distance < direction.Length(); distance += PlankDistance, index++)
            {
                // The planks don't lie exactly in line, and each is turned by up to four degrees.
                var shift = new Vector2(0.1f * (index % 3 - 1), 0);
                var position = corners[i] + Vector2.Normalize(direction) * distance + shift;
                if (level.Land.IsOnDeck(position) || Vector2.Distance(position, level.Muster) < 1.6f)
                    continue;

                var plankTurn = turn + index * 7 % 5 * 2 - 4;
                level.Lay(plank, position, plankTurn, 0.03f, index % 2 == 0 ? "#FFFFFF" : "#E6D8C8");
            }

            distance -= direction.Length();
        }
    }

    /// <summary>Covers a deck with planks.</summary>
    public static void AddPlanks(this LevelBuilder level, Deck deck)
    {
        var direction = deck.To - deck.From;
        var plank = Baked.Once($"Board {deck.HalfWidth}", () => Shapes.Box(2 * deck.HalfWidth, 0.1f, 0.52f, 0.02f)
            .Paint(Wrecks.Bleached.Shade(0.9f), Wrecks.Bleached));
        var count = (int)(direction.Length() / 0.54f);
        for (var i = 0; i < count; i++)
        {
            var position = deck.At((i + 0.5f) / count);
            var turn = Rotations.YawOf(direction) + 1.6f * (SeededRandom.At(i, 1, 0, 3) - 0.5f);
            level.Put(plank, position.X, position.Y, turn, size: 1, lift: -0.08f, tint: i % 3 == 0 ? "#E0CDB8" : "#FFFFFF");
        }
    }

    /// <summary>
    /// Places a log or plank on uneven ground, resting on both ends. On a mound it is sunk halfway, since its ends would
    /// hang in the air.
    /// </summary>
    private static void Lay(this LevelBuilder level, Mesh plank, Vector2 position, float turn, float lift = 0,
        string? tint = null)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        var toEnd = new Vector2(cos, -sin) * plank.Bounds.Size.X / 2;
        var firstHeight = HeightAt(position - toEnd);
        var secondHeight = HeightAt(position + toEnd);

        // How far both ends are above the ground in the middle.
        var shift = (firstHeight + secondHeight) / 2 - HeightAt(position);
        if (shift < 0)
            shift /= 2;

        var tilt = MathF.Atan2(secondHeight - firstHeight, plank.Bounds.Size.X) * 180 / MathF.PI;
        level.Put(plank, position.X, position.Y, turn, size: 1, lift + shift, tint: tint, tilt: new(0, tilt));

        float HeightAt(Vector2 point) => level.Land.HeightAt(point.X, point.Y);
    }

    /// <summary>Places rocks along both sides of a ramp, which hide its smooth slopes.</summary>
    public static void AddRocksAlongRamp(this LevelBuilder level, Mesh[] rocks, Vector2 from, Vector2 to, float halfWidth,
        float size = 0.5f, float sink = -0.45f)
    {
        var direction = Vector2.Normalize(to - from);
        var right = new Vector2(direction.Y, -direction.X);
        for (var distance = 0f; distance <= Vector2.Distance(from, to); distance += 0.85f)
        {
            foreach (var side in (int[])[-1, 1])
            {
                var random = SeededRandom.At((int)((from.Y + distance) * 10), side, 0, 3);
                var position = from + direction * distance + right * side * (halfWidth + 0.25f * random);
                var rock = rocks[(int)(random * 2.99f) % rocks.Length];
                var scale = size * (0.75f + 0.6f * random);
                level.Put(rock, position.X, position.Y, distance * 90 + side * 40, scale, sink);
            }
        }
    }

    /// <summary>Places rocks around the edge of a steep hill, except at its ramps.</summary>
    /// <param name="every">Distance between two rocks.</param>
    /// <param name="margin">Distance between the rocks and the ramps.</param>
    /// <param name="staysFree">Whether there is no rock at a position.</param>
    public static void AddRocksAroundHill(this LevelBuilder level, Hill hill, Mesh[] rocks, float size = 0.7f,
        float every = 1.05f, float margin = 0.95f, float sink = -0.35f, Func<Vector2, bool>? staysFree = null)
    {
        var middle = new Vector2(hill.X, hill.Z);
        var count = (int)(hill.Top * MathF.Tau / every);
        for (var i = 0; i < count; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / count);
            var direction = new Vector2(x, z);

            // The edge isn't a circle, so it is searched for from the inside.
            var radius = hill.Top * 0.75f;
            while (hill.DistanceInside(middle + direction * radius) > -0.55f && radius < hill.Top * 1.5f)
                radius += 0.1f;

            var position = middle + direction * radius;
            if (hill.IsOnRamp(position, margin) || staysFree?.Invoke(position) == true)
                continue;

            var isWet = level.IsInSea(position);
            var scale = size * (1 + 0.32f * (i % 3));
            level.Put(rocks[i % rocks.Length], position.X, position.Y, i * 71, scale, isWet ? 0 : sink, onSea: isWet);
        }
    }

    /// <summary>Surrounds a steep hill with pieces of wall that face outwards, except at its ramps.</summary>
    /// <param name="outwards">Distance between the edge of the hill and the wall.</param>
    /// <param name="lift">Height of the pieces above the sea.</param>
    /// <param name="staysFree">Whether there is no wall at a position.</param>
    public static void AddWallAroundHill(this LevelBuilder level, Hill hill, Func<int, Mesh> piece, float length,
        float outwards = 0, float lift = 0, Func<Vector2, bool>? staysFree = null)
    {
        // A round hill has many sides with one piece each, a square one has four sides with many pieces.
        var pieceCount = (int)MathF.Round(hill.Top * (hill.IsSquare ? 8 : MathF.Tau) / length);
        var (sideCount, piecesPerSide) = hill.IsSquare ? (4, pieceCount / 4) : (pieceCount, 1);
        for (var i = 0; i < sideCount * piecesPerSide; i++)
        {
            // The side faces (x, z). The offset is measured along the side, from its middle.
            var angle = (i / piecesPerSide + (hill.IsSquare ? 0 : 0.5f)) * MathF.Tau / sideCount;
            var (x, z) = MathF.SinCos(angle);
            var offset = (i % piecesPerSide - (piecesPerSide - 1) / 2f) * 2 * hill.Top / piecesPerSide;
            var edge = new Vector2(x * hill.Top + z * offset, (z * hill.Top - x * offset) * hill.Stretch);
            var position = new Vector2(hill.X, hill.Z) + edge + new Vector2(x, z) * outwards;
            if (hill.IsOnRamp(position, 0.7f) || staysFree?.Invoke(position) == true)
                continue;

            level.Put(piece(i), position.X, position.Y, angle * 180 / MathF.PI, size: 1, lift, onSea: true);
        }
    }

    /// <summary>Adds a stone quay along a line. The sea is on its left.</summary>
    public static void AddQuay(this LevelBuilder level, Color color, float lift, params Vector2[] corners)
    {
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var direction = corners[i + 1] - corners[i];
            var count = (int)MathF.Round(direction.Length() / 1.5f);
            for (var index = 0; index < count; index++)
            {
                var position = corners[i] + direction * ((index + 0.5f) / count);
                var piece = Stonework.Quay(color, (index * 7 + i) % 3);
                level.Put(piece, position.X, position.Y, TurnOf(direction), size: 1, lift, onSea: true);
            }
        }
    }

    /// <summary>Returns the rotation, in degrees, of an object whose X axis lies along a direction.</summary>
    private static float TurnOf(Vector2 direction) => MathF.Atan2(-direction.Y, direction.X) * 180 / MathF.PI;
}
