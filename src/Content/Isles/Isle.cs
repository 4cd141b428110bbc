/*
 * Furnishes a scene with an island by adding scene objects to it one call at a time. An Isle holds
 * the scene, the landscape and the weather, and its methods share nothing else, so pieces can be
 * placed in whatever order a level likes. Begin sets the daylight and builds ground and water; it
 * should run before Look, which may change the fog that Begin writes. Solid pieces go through Put,
 * which finds their height and gives them obstacles, while paving, plates and lava are built as
 * shapes and added directly. Halo, Striking and Later are the small parts that glow, repeat an
 * animation and delay an effect.
 */
using System.Numerics;
using Content.Effects;
using Content.Models;
using Content.Units;
using Engine.Animation;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Effects;
using Engine.Landscapes;
using Engine.Modelling;
using Engine.Navigation;
using Engine.Scenes;
using R3;

namespace Content.Isles;

/// <summary>A soft round light: a halo round a fire, a ray through crowns, a bank of mist.</summary>
public sealed class Halo(float width, float height, Color color) : Visual
{
    /// <summary>Its longer axis; without it the halo faces the camera.</summary>
    public Vector3? Along { get; init; }

    public float Shine { get; init; } = 1;

    /// <summary>
    /// Wins over Along if both are set, because Draw tests it first. Width then runs along the
    /// world's X and height along its Z.
    /// </summary>
    public bool LiesFlat { get; init; }

    /// <summary>
    /// The share of the alpha that comes and goes: 0 is steady, and 0.15 lets the alpha swing
    /// between 85 and 100 percent.
    /// </summary>
    public float Flicker { get; init; }

    public float Softness { get; init; } = 1;

    /// <summary>
    /// Takes nothing but the position from the transform. Turning or scaling the object does not
    /// change the disc, so callers work a size into width and height themselves, as Fire does.
    /// </summary>
    public override void Draw(FrameContent frame)
    {
        var place = Transform.Position;
        var (x, y) = (frame.Right * width, frame.Up * height);
        // The axes start out facing the camera and are replaced in two cases. With Along set, the
        // long axis stays fixed in the world and the width axis is put square to both it and the
        // line to the camera, so a ray turns about its own length and shows its full width.
        if (LiesFlat)
            (x, y) = (Vector3.UnitX * width, Vector3.UnitZ * height);
        else if (Along is { } along)
            (x, y) = (Vector3.Normalize(Vector3.Cross(along, frame.View.Position - place)) * width, Vector3.Normalize(along) * height);
        // The sine is brought into 0 to 1 before Flicker weighs it. At 9 radians per unit of time
        // it beats about 1.4 times, and place.X shifts the phase so that fires at different X do
        // not pulse together.
        var alpha = color.A * (1 - Flicker * (0.5f + 0.5f * MathF.Sin((float)Clock.Time * 9 + place.X)));
        frame.AddDisc(place, x, y, color.WithAlpha(alpha), new SoftRim(Softness, Shine, 0));
    }
}

/// <summary>Strikes again and again.</summary>
public sealed class Striking(string trigger, float pause, float first) : SceneComponent
{
    /// <summary>
    /// Time until the next strike. It starts from its own value, so figures with the same pause can
    /// strike out of step.
    /// </summary>
    private float _left = first;

    protected override void OnUpdate()
    {
        _left -= Clock.Delta;
        if (_left > 0)
            return;
        // Set afresh rather than added to, so a long frame causes one strike and not several in a
        // row. The true interval is the pause plus whatever the last frame ran over.
        _left = pause;
        // Without a StateAnimator on the object nothing is triggered, and the timer simply runs
        // on.
        Get<StateAnimator>()?.SetTrigger(trigger);
    }
}

/// <summary>Plays an effect at a set moment.</summary>
public sealed class Later(float seconds) : SceneComponent
{
    /// <summary>
    /// Must start above 0, or the test in OnUpdate never lets the effect play.
    /// </summary>
    private float _left = seconds;

    protected override void OnUpdate()
    {
        // The order of the two tests makes this happen once. With 0.01 left and a frame of 0.016
        // the value falls to -0.006 and the effect plays; from then on the first test fails and
        // nothing is counted any more. The object must also carry a ParticleEmitter.
        if (_left > 0 && (_left -= Clock.Delta) <= 0)
            Get<ParticleEmitter>()!.Play();
    }
}

/// <summary>The light over an island.</summary>
public sealed record Weather
{
    /// <summary>
    /// Points from the ground towards the sun. Its length does not matter, since Shine and Rays
    /// both normalize it, but it must not be zero.
    /// </summary>
    public Vector3 ToSun { get; init; } = new(-0.6f, 1.1f, -0.66f);

    /// <summary>
    /// Colors are kept as hex text and parsed when the weather is applied, so a malformed one shows
    /// up then and not when the record is made.
    /// </summary>
    public string Sun { get; init; } = "#FFF1D6";

    public string SkyLight { get; init; } = "#C3DAF2";

    public string GroundLight { get; init; } = "#CDB98F";

    public string Shade { get; init; } = "#4C6BE6";

    public string Fog { get; init; } = "#BFE6F2";

    public string SkyTop { get; init; } = "#6DB9EA";

    public float FogStart { get; init; } = 70;

    public float FogEnd { get; init; } = 190;

    /// <summary>
    /// Shallow, Deep and Foam belong to the water: Isle.Begin hands them to the WaterSurface, and
    /// Shine leaves them out.
    /// </summary>
    public string Shallow { get; init; } = "#5FD0DE";

    public string Deep { get; init; } = "#2E8FC0";

    public string Foam { get; init; } = "#F4FFFF";

    /// <summary>
    /// Writes each value but the three water colors. Isle.Begin relies on that to restore the light
    /// with a default Weather, so a new light property has to be written here too, or it would leak
    /// from one island into the next scene.
    /// </summary>
    public void Shine(Daylight light)
    {
        light.ToSun = Vector3.Normalize(ToSun);
        (light.Sun, light.SkyLight, light.GroundLight) = (Color.Hex(Sun), Color.Hex(SkyLight), Color.Hex(GroundLight));
        (light.Shade, light.FogColor, light.SkyTop) = (Color.Hex(Shade), Color.Hex(Fog), Color.Hex(SkyTop));
        (light.FogStart, light.FogEnd) = (FogStart, FogEnd);
    }
}

/// <summary>Furnishes an island.</summary>
/// <param name="hasPeople">They only pose: a level that is played has its own.</param>
public sealed class Isle(Scene scene, Landscape land, Weather weather, bool hasPeople)
{
    public Landscape Land => land;

    public Scene Scene => scene;

    /// <summary>Where a thing stands: on the ground or on a deck that was laid over it.</summary>
    public Vector3 Foot(float x, float z) => land.OnGround(new Vector2(x, z));

    /// <summary>
    /// Rim asks this to decide whether a rock stands at sea level or is sunk into the ground.
    /// </summary>
    public bool IsWet(Vector2 place) => land.Shore.At(place.X, place.Y) < 0.05f;

    /// <summary>Paves a level deck with cut stone.</summary>
    public void Floor(Color color, Deck deck, float stone = 1.2f, float gaps = 0, int seed = 1)
    {
        // Takes the deck to run along Z with From.Y below To.Y, and Half to be half its width
        // along X. Level must be set, as a sloping deck has no single height to pave at.
        var (middle, size) = ((deck.From + deck.To) / 2, new Vector2(2 * deck.Half, deck.To.Y - deck.From.Y));
        var (min, max, height) = (middle - size / 2, middle + size / 2, deck.Level!.Value);
        // Mortar below, or the ground would shine through the joints.
        scene.Add(new SceneObject("Mortar")
        {
            Transform = { LocalPosition = new Vector3(middle.X, height - 0.56f, middle.Y) },
            Components = { new MeshRenderer(Shapes.Box(size.X, 0.5f, size.Y, 0).Paint(color.Shade(0.62f)).ToMesh("Mortar", Finish.Loose with { Darkening = 0 })) { CastsShadow = false } },
        });
        // Courses follow the longer side. The line runs 0.4 of a stone past the end because Pave
        // uses its last point just to close the row before it; without the surplus a strip at the
        // far end could stay bare. The level is passed on so that the stones lie at the deck's
        // height and not at the ground's.
        if (size.Y > size.X)
            Pave(color, [new(middle.X, min.Y), new(middle.X, max.Y + stone * 0.4f)], size.X / 2, gaps, stone, 0, seed, level: height);
        else
            Pave(color, [new(min.X, middle.Y), new(max.X + stone * 0.4f, middle.Y)], size.Y / 2, gaps, stone, 0, seed, level: height);
    }

    /// <summary>To be walked on: a pier and the boards that lead down to the beach. <see cref="Pier"/> shows them.</summary>
    public static Deck[] PierDecks(float x, float z) =>
    [
        new(new(x, z), new(x, z - 7.3f), 1.3f) { Level = 0.69f },
        new(new(x, z + 1.7f), new(x, z - 0.5f), 1.1f) { ToLevel = 0.69f },
    ];

    /// <summary>
    /// Shows what PierDecks lets people walk on, so both need the same x and z.
    /// </summary>
    public void Pier(float x, float z)
    {
        Put(Props.LandingStage, x, z, 180, onSea: true);
        var board = Wild.Once("Gangboard", () => Shapes.Box(2.2f, 0.1f, 0.36f, 0.02f).Paint(Palette.PaleWood).Mottle(0.08f));
        // Four boards 0.42 apart, from z + 0.2 to z + 1.46, which falls within the sloping second
        // deck of PierDecks. They take their height from Foot, then sit 0.1 lower.
        for (var i = 0; i < 4; i++)
            Put(board, x, z + 0.2f + i * 0.42f, 0, 1, -0.1f, tilt: new(15, 0, 0));
    }

    public void Begin()
    {
        // Daylight is a module of the loop and not of this scene, so what is written to it
        // outlives the island. That is why closing the scene has to set it back.
        var daylight = scene.Stage.Loop.Module<Daylight>();
        weather.Shine(daylight);
        // At home the sun shines as always.
        scene.CloseFirst(Disposable.Create(() => new Weather().Shine(daylight)));
        // The built ground must carry a WaterSurface; its colors are set before the ground joins
        // the scene.
        var ground = land.Build();
        var water = ground.Get<WaterSurface>()!;
        (water.Shallow, water.Deep, water.Foam) = (Color.Hex(weather.Shallow), Color.Hex(weather.Deep), Color.Hex(weather.Foam));
        scene.Add(ground);
    }

    public void Look(float x, float z, float distance = 25, float pitch = 50)
    {
        // With this variable set, the caller's view is replaced by one fixed view from 67 units
        // away, and the fog starts at 110. Begin writes the weather's own fog start, so calling it
        // after this would undo the change.
        if (Environment.GetEnvironmentVariable("OVERVIEW") is not null)
        {
            (x, z, distance, pitch) = (0, 0.2f, 67, 53);
            scene.Stage.Loop.Module<Daylight>().FogStart = 110;
        }

        // The camera aims at a point one unit above the ground and steps back from there along its
        // own line of sight. At pitch 50 and distance 25 it stands about 19 units above that point
        // and 16 behind it.
        var look = Rotations.Euler(pitch, 0, 0);
        scene.Add(new SceneObject("Camera")
        {
            Transform =
            {
                LocalRotation = look,
                LocalPosition = land.OnGround(new Vector2(x, z)) + Vector3.UnitY - Vector3.Transform(Vector3.UnitZ, look) * distance,
            },
            Components = { new VirtualCamera { FieldOfView = 35 } },
        });
    }

    /// <summary>
    /// Stands a mesh on the ground, or at height 0 with onSea, and then adds lift to that. Of tilt,
    /// X and Z count; its Y is ignored because turn takes that place.
    /// </summary>
    public SceneObject Put(Mesh mesh, float x, float z, float turn = 0, float size = 1, float lift = 0, Material? material = null, string? tint = null,
        Vector3? tilt = null, bool onSea = false)
    {
        var place = onSea ? new Vector3(x, 0, z) : Foot(x, z);
        var thing = scene.Add(new SceneObject(mesh.Name)
        {
            Transform =
            {
                LocalPosition = place + new Vector3(0, lift, 0),
                LocalEulerAngles = tilt is { } lean ? new Vector3(lean.X, turn, lean.Z) : new Vector3(0, turn, 0),
                LocalScale = new Vector3(size),
            },
            Components = { new MeshRenderer(mesh) { Material = material ?? Material.Plain, Tint = tint is null ? Color.White : Color.Hex(tint) } },
        });
        // The obstacles are worked out from the transform as it stands here, so position, turn and
        // size have to be set before this step.
        foreach (var obstacle in Outline.Of(mesh, thing.Transform, land.FloorAt))
            thing.Add(obstacle);
        return thing;
    }

    /// <summary>Sets pieces of 2.2 units along a line of corners.</summary>
    public void Fence(Func<int, Mesh> piece, float length, params Vector2[] corners)
    {
        // The first corner picks the piece to start with, so that fences do not all begin alike: X
        // = 4 gives 112 and thus piece 2. Adding 100 keeps the number from going negative down to
        // an X of about -33; a negative one would give the remainder below a minus sign.
        var number = (int)(corners[0].X * 3 + 100);
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var way = corners[i + 1] - corners[i];
            // Pieces keep their size and the spacing gives way. A run of 5 units with a length of
            // 2.2 gets 2 pieces, centered at 1.25 and 3.75. Even a very short run gets one.
            var count = Math.Max(1, (int)MathF.Round(way.Length() / length));
            // The Y of these vectors is the world's Z, hence the minus sign: a run towards +X
            // gives 0 degrees. Adding 180 below keeps a piece on its line and swaps its two sides.
            var turn = MathF.Atan2(-way.Y, way.X) * 180 / MathF.PI;
            // The outer side looks to the south.
            if (MathF.Abs(turn) < 90)
                turn += 180;
            for (var at = 0; at < count; at++)
            {
                var place = corners[i] + way * ((at + 0.5f) / count);
                // The number runs on across corners, so the sequence of pieces does not start
                // again at each one.
                Put(piece(number++ % 5), place.X, place.Y, turn);
            }
        }
    }

    /// <summary>Plants a few kinds at many places, turned and sized by chance.</summary>
    public void Grow(IReadOnlyList<Mesh> kinds, float size, string[]? tints, Material? material, params (float X, float Z)[] places)
    {
        foreach (var (x, z) in places)
        {
            // Chance is fed with the place in tenths of a unit and not with the position in the
            // list, so adding a plant does not reshuffle the others.
            var (cx, cz) = ((int)(x * 10), (int)(z * 10));
            var tint = tints?[(int)(Chance.At(cx, 2, cz, 3) * 0.999f * tints.Length)];
            // The factor 0.999 keeps the index in range even for a chance of 1: with three kinds,
            // 2.997 becomes 2. The list of kinds must not be empty. Sizes run from 0.84 to 1.24
            // times the given one.
            Put(kinds[(int)(Chance.At(cx, 1, cz, 5) * 0.999f * kinds.Count)], x, z, Chance.At(cx, 0, cz, 1) * 360,
                size * (0.84f + 0.4f * Chance.At(cx, 0, cz, 9)), 0, material, tint);
        }
    }

    /// <summary>Lays a glowing stream into its bed. Plates of crust swim on it.</summary>
    public void Lava(Trench bed)
    {
        var shape = new Shape();
        var points = new List<Vector2>();
        for (var i = 0; i + 1 < bed.Line.Length; i++)
        {
            // Rounds down, so steps are 0.8 or longer unless the whole stretch is shorter: 3 units
            // give 3 steps of 1. Each stretch leaves out its own end, which the next one supplies,
            // and the last corner is added after the loop.
            var steps = Math.Max(1, (int)(Vector2.Distance(bed.Line[i], bed.Line[i + 1]) / 0.8f));
            for (var step = 0; step < steps; step++)
                points.Add(Vector2.Lerp(bed.Line[i], bed.Line[i + 1], step / (float)steps));
        }

        points.Add(bed.Line[^1]);
        float[] across = [-1, -0.62f, 0, 0.62f, 1];
        Color[] colors = [Color.Hex("#8E1E1C"), Color.Hex("#FF6A1A"), Color.Hex("#FFC63A"), Color.Hex("#FF7A1E"), Color.Hex("#8E1E1C")];
        // Colors are looked up by exact position when the shape is painted, so points must not be
        // moved between being added and being painted.
        var paint = new Dictionary<Vector3, Color>();
        for (var i = 0; i < points.Count; i++)
        {
            // The direction is taken from the neighbors on both sides, which rounds the bends; at
            // either end the point itself stands in for the missing neighbor.
            var way = Vector2.Normalize(points[Math.Min(i + 1, points.Count - 1)] - points[Math.Max(i - 1, 0)]);
            var side = new Vector2(-way.Y, way.X);
            // Averages the earth over five points along the line, so that the surface does not
            // copy each bump. Near the ends the end point counts several times.
            var height = 0f;
            for (var j = -2; j <= 2; j++)
                height += land.EarthAt(points[Math.Clamp(i + j, 0, points.Count - 1)].X, points[Math.Clamp(i + j, 0, points.Count - 1)].Y) / 5;
            for (var j = 0; j < 5; j++)
            {
                // The three inner lines weave by up to 0.22 of the half width. The two outer ones
                // stay put, so the stream keeps its edge along the banks.
                var wander = 0.22f * MathF.Sin(i * 0.9f + j * 2.1f) * (j is 0 or 4 ? 0 : 1);
                var place = points[i] + side * (across[j] + wander) * (bed.Width + 0.25f);
                // Lies half the bed's depth above the averaged earth, but no lower than 0.02, just
                // over the sea's level of 0.
                var point = new Vector3(place.X, MathF.Max(height + bed.Depth * 0.5f, 0.02f), place.Y);
                shape.Point(point);
                paint[point] = Color.Lerp(colors[j], Color.Hex("#FFE88A"), j is 0 or 4 ? 0 : 0.35f * Chance.At(i, j, 0, 3));
            }
        }

        for (var i = 0; i + 1 < points.Count; i++)
        {
            // Each row has five points, so adding 5 to an index gives the same line one row on.
            // The first quad joins 0, 1, 6 and 5.
            for (var j = 0; j < 4; j++)
                shape.Quad(i * 5 + j, i * 5 + j + 1, i * 5 + j + 6, i * 5 + j + 5, 80);
        }

        shape.Paint((point, _) => paint[point]);
        // The first triangle speaks for the whole strip, since the quads are all built in the same
        // order. If it looks down, the faces are turned over.
        var upwards = Vector3.Cross(shape.Points[1] - shape.Points[0], shape.Points[6] - shape.Points[0]).Y > 0;
        if (!upwards)
            shape = Flip(shape);
        var crust = new Shape();
        for (var i = 1; i < points.Count - 1; i++)
        {
            if (Chance.At(i, 7, 7, 2) < 0.45f)
                continue;
            // Picks one of the three inner points of the row, so no plate lies on an edge. This
            // index, like the one for the glow, still holds after Flip, which keeps the points in
            // their order.
            var place = shape.Points[i * 5 + 1 + (int)(Chance.At(i, 1, 1, 2) * 2.99f)];
            crust.Add(Shapes.Lathe(6, (0.34f, -0.05f), (0.3f, 0.06f), (0, 0.09f)).Scale(1.2f, 1, 0.8f).Jitter(0.08f, i).Turn(i * 50)
                .Paint(Color.Hex("#5E2A30"), Color.Hex("#6E3E42")).At(place));
        }

        var own = Finish.Loose with { Darkening = 0, LighterShare = 1 };
        scene.Add(new SceneObject("Lava") { Components = { new MeshRenderer(shape.ToMesh("Lava", own)) { Material = new Material { OwnLight = 1 }, CastsShadow = false } } });
        scene.Add(new SceneObject("Crust") { Components = { new MeshRenderer(crust.ToMesh("Crust", own)) { CastsShadow = false } } });

        // Puts a flat glow over the middle line at each fourth row. A stream of fewer than four
        // points gets none.
        for (var i = 2; i < points.Count - 1; i += 4)
        {
            scene.Add(new SceneObject("Glow")
            {
                Transform = { LocalPosition = shape.Points[i * 5 + 2] + new Vector3(0, 0.35f, 0) },
                Components = { new Halo(3.1f, 2.6f, Color.Hex("#FF7A2A").WithAlpha(0.26f)) { LiesFlat = true } },
            });
        }

        static Shape Flip(Shape shape)
        {
            // Swapping B and C reverses a face. Their colors must swap with them, or they would
            // land on the wrong corners.
            var other = new Shape();
            other.Points.AddRange(shape.Points);
            foreach (var face in shape.Faces)
                other.Faces.Add(face with { B = face.C, C = face.B, ColorB = face.ColorC, ColorC = face.ColorB });
            return other;
        }
    }

    /// <summary>Lays planks across a way that winds.</summary>
    public void Boardwalk(Mesh plank, params Vector2[] corners)
    {
        // The rest carries the distance over a corner so that planks stay 0.53 apart. On a stretch
        // of 1.2 they lie at 0, 0.53 and 1.06, and the next stretch starts at 0.39.
        var (number, rest) = (0, 0f);
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var way = corners[i + 1] - corners[i];
            var turn = MathF.Atan2(way.X, way.Y) * 180 / MathF.PI;
            for (; rest < way.Length(); rest += 0.53f, number++)
            {
                var place = corners[i] + Vector2.Normalize(way) * rest;
                // Where a deck lies already no plank is put, but the number counts on. It drives
                // the sideways shift of up to 0.1, a twist between -4 and 4 degrees, and the two
                // alternating tints.
                if (!land.IsOnDeck(place))
                    Put(plank, place.X + 0.1f * (number % 3 - 1), place.Y, turn + number * 7 % 5 * 2 - 4, 1, 0.03f, tint: number % 2 == 0 ? "#FFFFFF" : "#E6D8C8");
            }

            rest -= way.Length();
        }
    }

    /// <summary>Rocks along both sides of a way up, so that no smooth slope shows beside it.</summary>
    public void Hem(Mesh[] rocks, float x, float half, float fromZ, float toZ, float size = 0.5f) => Hem(rocks, new Vector2(x, fromZ), new Vector2(x, toZ), half, size);

    public void Hem(Mesh[] rocks, Vector2 from, Vector2 to, float half, float size = 0.5f, float sink = -0.45f)
    {
        // The two ends must differ, or there is no direction to follow.
        var way = Vector2.Normalize(to - from);
        var aside = new Vector2(way.Y, -way.X);
        for (var at = 0f; at <= Vector2.Distance(from, to); at += 0.85f)
        {
            foreach (var side in (int[])[-1, 1])
            {
                // One chance decides kind, distance and size together, so larger rocks stand
                // further out and leave the way clear. With half = 1 and size = 0.5, a chance of 0
                // gives size 0.375 at 1.0, and a chance near 1 gives almost 0.675 at 1.25. The
                // side is part of the seed, so the two rows differ.
                var chance = Chance.At((int)((from.Y + at) * 10), side, 0, 3);
                var place = from + way * at + aside * side * (half + 0.25f * chance);
                // The index before the remainder is 0, 1 or 2, so no more than the first three
                // rocks are used; the remainder serves shorter arrays.
                Put(rocks[(int)(chance * 2.99f) % rocks.Length], place.X, place.Y, at * 90 + side * 40, size * (0.75f + 0.6f * chance), sink);
            }
        }
    }

    /// <summary>Rocks round the rim of a steep hill; its ways up stay free.</summary>
    public void Rim(Hill hill, Mesh[] rocks, float size = 0.7f, float every = 1.05f, float margin = 0.95f, float sink = -0.35f, Func<Vector2, bool>? isFree = null)
    {
        var middle = new Vector2(hill.X, hill.Z);
        // Treats Top as a radius and spaces the rocks along its circumference: a Top of 2 with
        // 1.05 between them gives 11.
        var count = (int)(hill.Top * MathF.Tau / every);
        for (var i = 0; i < count; i++)
        {
            var angle = i * MathF.Tau / count;
            var way = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
            var rim = hill.Top * 0.75f;
            // Walks outwards in steps of 0.1 until Inside has dropped to -0.55, which finds the
            // foot of the slope where the hill is not a plain circle. The limit of 1.5 times Top
            // ends the search if that value is not reached.
            while (hill.Inside(middle + way * rim) > -0.55f && rim < hill.Top * 1.5f)
                rim += 0.1f;
            var place = middle + way * rim;
            // A place for which isFree returns true is kept free of rocks, just like the ramps.
            if (hill.IsOnRamp(place, margin) || isFree?.Invoke(place) == true)
                continue;
            var isWet = IsWet(place);
            Put(rocks[i % rocks.Length], place.X, place.Y, i * 71, size * (1 + 0.32f * (i % 3)), isWet ? 0 : sink, onSea: isWet);
        }
    }

    /// <summary>Walls a steep hill with pieces that look outwards; its ways up stay free.</summary>
    public void Round(Hill hill, Func<int, Mesh> piece, float length, float outwards = 0)
    {
        var count = (int)MathF.Round(hill.Top * MathF.Tau / length);
        for (var i = 0; i < count; i++)
        {
            // The half step puts each piece in the middle of its share of the circle. The same
            // angle serves as its turn, which makes it look away from the hill's middle.
            var angle = (i + 0.5f) * MathF.Tau / count;
            var place = new Vector2(hill.X, hill.Z) + new Vector2(MathF.Sin(angle), MathF.Cos(angle)) * (hill.Top + outwards);
            // onSea stands the pieces at height 0, so the wall rises from one level however high
            // the ground beside it is.
            if (!hill.IsOnRamp(place, 0.7f))
                Put(piece(i % 2), place.X, place.Y, angle * 180 / MathF.PI, onSea: true);
        }
    }

    /// <summary>Lays cut stones in courses along a line; here and there one is missing.</summary>
    public void Pave(Color color, IReadOnlyList<Vector2> line, float half, float gaps = 0.05f, float stone = 0.95f, float lift = 0.05f, int seed = 1, Func<int, Color>? course = null, float? level = null)
    {
        var points = new List<(Vector2 Place, Vector2 Side)>();
        var rest = 0f;
        for (var i = 0; i + 1 < line.Count; i++)
        {
            var way = line[i + 1] - line[i];
            var length = way.Length();
            // The direction of the stretch before. The first stretch has none, and neither does
            // one whose start repeats the point before it; both use their own.
            var before = line[Math.Max(i - 1, 0)] == line[i] ? way : line[i] - line[Math.Max(i - 1, 0)];
            for (; rest < length; rest += stone * 0.84f)
            {
                // Eases the courses round a corner: they begin halfway between the old and the new
                // direction and are fully turned by the middle of the stretch. After a right angle
                // the first course thus lies at 45 degrees.
                var ahead = Vector2.Normalize(Vector2.Lerp(Vector2.Normalize(before), Vector2.Normalize(way), Math.Clamp(0.5f + rest / length, 0, 1)));
                points.Add((line[i] + way / length * rest, new Vector2(ahead.Y, -ahead.X)));
            }

            rest -= length;
        }

        // Splits the paving into meshes of 14 rows. A row lies between its own point and the next,
        // so the last row of one mesh ends on the point where the following mesh begins and no
        // seam opens. One point fewer than there are gives the number of rows.
        for (var from = 0; from + 1 < points.Count; from += 14)
        {
            var paving = new Shape();
            for (var row = from; row < Math.Min(from + 14, points.Count - 1); row++)
            {
                var count = Math.Max(1, (int)MathF.Round(2 * half / stone));
                for (var i = 0; i < count; i++)
                {
                    if (Chance.At(row, i, 3, seed) < gaps)
                        continue;
                    var (left, right) = (Joint(i), Joint(i + 1));
                    var up = lift + 0.035f * Chance.At(row, i, 5, seed);
                    var tone = (course?.Invoke(row) ?? color).Shade(0.9f + 0.17f * Chance.At(row, i, 7, seed));
                    var first = paving.Points.Count;
                    var piece = new Shape();
                    // Two rings of four corners: 0 to 3 below, and 4 to 7 on top and further in,
                    // which slopes the sides. Neighbors are about 0.04 apart at the bottom and
                    // 0.17 at the top.
                    foreach (var (inset, height) in (ReadOnlySpan<(float, float)>)[(0.02f, up - 0.12f), (0.085f, up)])
                    {
                        piece.Point(Corner(row, left, inset, inset, height));
                        piece.Point(Corner(row, right, -inset, inset, height));
                        piece.Point(Corner(row + 1, right, -inset, -inset, height));
                        piece.Point(Corner(row + 1, left, inset, -inset, height));
                    }

                    // Which way the corners run round depends on the line's direction, so the top
                    // is tested and the quads are reversed if it would look down.
                    var isUpwards = Vector3.Cross(piece.Points[5] - piece.Points[4], piece.Points[6] - piece.Points[4]).Y > 0;
                    // Side -1 stands for the top and 0 to 3 for the flanks. The underside is left
                    // out, as nobody sees it.
                    for (var side = -1; side < 4; side++)
                    {
                        var next = (side + 1) % 4;
                        var (a, b, c, d) = side < 0 ? (4, 5, 6, 7) : (side, next, next + 4, side + 4);
                        if (isUpwards)
                            piece.Quad(a, b, c, d, 15);
                        else
                            piece.Quad(d, c, b, a, 15);
                    }

                    paving.Add(piece.Paint((point, normal) => normal.Y > 0.9f ? tone : tone.Shade(0.8f)));

                    // The outer joints stay at the edge so that the paving keeps a straight
                    // border. Inner ones are evenly spread and then shifted by up to 0.21 of a
                    // stone: with half = 2 and four stones, joint 1 starts from -1. Neighboring
                    // stones ask with the same numbers and so agree on their joint.
                    float Joint(int joint) => joint == 0 ? -half : joint == count ? half
                        : half * (2f * joint / count - 1) + 0.42f * stone * (Chance.At(row, joint, 1, seed) - 0.5f);
                }
            }

            if (paving.Faces.Count > 0)
                scene.Add(new SceneObject("Paving") { Components = { new MeshRenderer(paving.ToMesh("Paving", Finish.Loose with { Darkening = 0, LighterShare = 1 })) { CastsShadow = false } } });
        }

        // The sign of along chooses which neighboring point to move towards, and its size says how
        // far, so a stone shrinks away from both its row lines. At the ends of the line there may
        // be no such neighbor; the zero vector then avoids normalizing nothing.
        Vector3 Corner(int row, float aside, float inset, float along, float height)
        {
            var (place, side) = points[row];
            var other = points[Math.Clamp(row + MathF.Sign(along), 0, points.Count - 1)].Place;
            var way = other == place ? Vector2.Zero : Vector2.Normalize(other - place);
            place += side * (aside + inset) + way * MathF.Abs(along);
            return new Vector3(place.X, (level ?? Foot(place.X, place.Y).Y) + height, place.Y);
        }
    }

    /// <summary>Lays flat stones into a winding way, side by side like the plates of a shell.</summary>
    public void Plates(IReadOnlyList<Vector2> line, float half, float size, Func<int, int, Color> color, float gaps = 0.1f, bool isShell = true)
    {
        var (row, rest) = (0, 0f);
        var plates = new Shape();
        for (var i = 0; i + 1 < line.Count; i++)
        {
            // Divides by the length, so two points in a row must not be the same.
            var way = line[i + 1] - line[i];
            var length = way.Length();
            way /= length;
            for (; rest < length; rest += size * 1.56f, row++)
            {
                // Odd rows get one stone more, which shifts them by half a stone against the even
                // ones. With half = 1 and size = 0.25 the rows hold 4 and 5 stones in turn.
                var count = (int)(2 * half / (size * 1.8f)) + (row % 2 == 0 ? 0 : 1);
                for (var stone = 0; stone < count; stone++)
                {
                    if (Chance.At(row, stone, 4, 2) < gaps)
                        continue;
                    var aside = (stone - (count - 1) / 2f) * size * 1.8f;
                    var place = line[i] + way * rest + new Vector2(way.Y, -way.X) * aside;
                    var tone = color(row, stone).Shade(0.93f + 0.14f * Chance.At(row, stone, 6, 2));
                    var plate = isShell
                        ? Shapes.Lathe(6, (size * 0.99f, -0.06f), (size * 0.9f, 0.05f), (size * 0.55f, 0.062f), (size * 0.5f, 0.05f), (0, 0.05f)).Open(0, -1, 0).Jitter(0.03f, row * 7 + stone)
                        : Shapes.Lathe(7, (size, -0.06f), (size * 0.88f, 0.055f)).Open(0, -1, 0).Scale(1.12f - 0.3f * Chance.At(row, stone, 8, 2), 1, 0.8f + 0.25f * Chance.At(row, stone, 9, 2)).Turn(row * 50 + stone * 80);
                    // Painted before it is turned and placed, because the paint tests height and
                    // distance from the plate's own middle: points below 0 are the dark lower rim.
                    // Once placed, those heights would be the world's.
                    plates.Add(plate
                        .Paint((point, _) => point.Y < 0 ? tone.Shade(0.7f) : isShell && new Vector2(point.X, point.Z).Length() < size * 0.52f ? tone.Shade(0.94f) : tone)
                        .Turn(MathF.Atan2(way.X, way.Y) * 180 / MathF.PI + 30).At(Foot(place.X, place.Y)));
                }

                // Starts a new mesh after every twelfth row; the call after the loops lays what is
                // left.
                if (row % 12 == 11)
                    Lay();
            }

            rest -= length;
        }

        Lay();

        // Adds the plates gathered so far and begins an empty shape. With nothing gathered, no
        // object is added.
        void Lay()
        {
            if (plates.Faces.Count > 0)
                scene.Add(new SceneObject("Plates") { Components = { new MeshRenderer(plates.ToMesh("Plates", Finish.Loose with { Darkening = 0, LighterShare = 1 })) { CastsShadow = false } } });
            plates = new Shape();
        }
    }

    /// <summary>Walls the sea off with cut stone along a line whose sea lies to the left.</summary>
    public void Quay(Color color, float lift, params Vector2[] corners)
    {
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var way = corners[i + 1] - corners[i];
            // Unlike in Fence, a short stretch may get no stone at all: 0.7 units round to 0.
            var count = (int)MathF.Round(way.Length() / 1.5f);
            for (var at = 0; at < count; at++)
            {
                var place = corners[i] + way * ((at + 0.5f) / count);
                // The turn follows the line and is not flipped as in Fence, so the order of the
                // corners decides which side faces the sea. Here lift counts from sea level.
                Put(Stones.Quay(color, (at * 7 + i) % 3), place.X, place.Y, MathF.Atan2(-way.Y, way.X) * 180 / MathF.PI, 1, lift, onSea: true);
            }
        }
    }

    public void Fire(float x, float z, float height, float size = 1, bool big = false)
    {
        // The height counts from the ground or deck below. The flame grows through its object's
        // scale, while the glow needs size in its own measures, because a Halo ignores scale. The
        // flag big changes nothing but the rate of embers.
        var place = Foot(x, z) + new Vector3(0, height, 0);
        scene.Add(new SceneObject("Fire")
        {
            Transform = { LocalPosition = place, LocalScale = new Vector3(size) },
            Components =
            {
                new MeshRenderer(Forts.Flame) { Material = new Material { OwnLight = 1, Sway = 0.6f }, CastsShadow = false },
                new ParticleEmitter(Embers with { Rate = big ? 16 : 7 }),
            },
        });
        scene.Add(new SceneObject("Glow")
        {
            Transform = { LocalPosition = place + new Vector3(0, 0.45f * size, 0) },
            Components = { new Halo(1.5f * size, 1.5f * size, Color.Hex("#FF9A3C").WithAlpha(0.42f)) { Flicker = 0.15f } },
        });
    }

    /// <summary>Rays that fall through a gap between crowns, and the spot that they light.</summary>
    public void Rays(float x, float z, float size = 1, float strength = 0.2f, string color = "#FFE7A8")
    {
        var toSun = Vector3.Normalize(weather.ToSun);
        var foot = land.OnGround(new Vector2(x, z));
        // Each entry holds a sideways offset, a width and a share of the strength. At a strength
        // of 0.2 the three alphas are 0.16, 0.2 and 0.14, so the middle ray is the widest and
        // brightest.
        foreach (var (aside, wide, part) in (ReadOnlySpan<(float, float, float)>)[(-0.8f, 0.42f, 0.8f), (0.15f, 0.75f, 1), (1.05f, 0.34f, 0.7f)])
        {
            scene.Add(new SceneObject("Ray")
            {
                Transform = { LocalPosition = foot + new Vector3(aside * size, 0, aside * 0.3f) + toSun * 3.9f * size },
                Components = { new Halo(wide * size, 5 * size, Color.Hex(color).WithAlpha(strength * part)) { Along = toSun, Shine = 0.75f, Softness = 0.85f } },
            });
        }
    }

    public void Mist(float x, float z, float width, float depth, string color, float strength, float up = 0.5f) => scene.Add(new SceneObject("Mist")
    {
        Transform = { LocalPosition = land.OnGround(new Vector2(x, z)) + new Vector3(0, up, 0) },
        Components = { new Halo(width, depth, Color.Hex(color).WithAlpha(strength)) { LiesFlat = true, Shine = 0 } },
    });

    /// <param name="open">Degrees by which its lid stands open.</param>
    public void Chest(float x, float z, float turn, float size, float open = 0)
    {
        // The shift follows the chest's turn, so the lid stays at the same edge however the chest
        // stands. It is applied after Put, so that the lid takes its ground height from the
        // chest's place and not from beside it.
        var way = Vector3.Transform(-Vector3.UnitZ, Rotations.Euler(0, turn, 0)) * 0.38f * size;
        Put(Props.ChestBox, x, z, turn, size);
        var lid = Put(Props.ChestLid, x, z, turn, size, 0.5f * size, tilt: new(-open, 0, 0));
        lid.Transform.LocalPosition += way;
    }

    public void Brazier(float x, float z, float size = 1)
    {
        Put(Forts.BrazierBowl, x, z, 0, size);
        // The flame's height scales with the bowl, so it stays in place at other sizes.
        Fire(x, z, 1.32f * size, 0.8f * size);
    }

    public void Campfire(float x, float z)
    {
        Put(Forts.Hearth, x, z, 20);
        Fire(x, z, 0.1f, 1.05f);
    }

    public SceneObject Person(Figure figure, float x, float z, float turn, float speed = 0, string? does = null, float when = 0.3f, float lift = 0)
    {
        var body = figure.Build();
        body.Transform.LocalPosition = Foot(x, z) + new Vector3(0, lift, 0);
        body.Transform.LocalEulerAngles = new Vector3(0, turn, 0);
        // Without people the figure is still built, placed and returned, but it does not join the
        // scene and gets no animation. Callers can go on using the result, as Hero does when it
        // hands out the weapons.
        if (!hasPeople)
            return body;
        if (does is not null)
            body.Add(new Striking(does, 0.95f, when));
        scene.Add(body).Get<StateAnimator>()!.SetFloat(FigureAnimator.Speed, speed);
        return body;
    }

    public SceneObject Hero(float x, float z, float turn = 0, float speed = 0, string? does = null, float when = 0.3f)
    {
        var hero = Person(Figures.Warden, x, z, turn, speed, does, when);
        Figure.PartOf(hero, Figure.Hand).Add(new MeshRenderer(Tools.Sword));
        Figure.PartOf(hero, Figure.OtherHand).Add(new MeshRenderer(Tools.Buckler));
        return hero;
    }

    /// <summary>Sparks, dust and a flash where two weapons meet, at their best when the picture is taken.</summary>
    public void Clash(float x, float z, float y = 0.9f, float at = 2.47f)
    {
        // The dust comes first, then the sparks, then the flash: 2.32, 2.42 and 2.47 by default.
        // PlaysOnEnable is off so that Later alone starts them. It needs a time above 0, so at has
        // to be more than 0.15.
        foreach (var (effect, height, when) in (ReadOnlySpan<(ParticleEffect, float, float)>)[(Particles.Flash with { Size = 0.55f }, y, at), (Particles.Sparks, y, at - 0.05f), (Particles.Puff, 0.1f, at - 0.15f)])
        {
            scene.Add(new SceneObject("Clash")
            {
                Transform = { LocalPosition = Foot(x, z) + new Vector3(0, height, 0) },
                Components = { new ParticleEmitter(effect) { PlaysOnEnable = false }, new Later(when) },
            });
        }
    }

    /// <summary>An arrow on its way, part of which lies behind it.</summary>
    public void Arrow(Vector3 from, Vector3 to, float part, string trail = "#F6C445")
    {
        // The Y of both ends is a height above the ground there and not a height in the world.
        var (start, end) = (Foot(from.X, from.Z) + new Vector3(0, from.Y, 0), Foot(to.X, to.Z) + new Vector3(0, to.Y, 0));
        // The added term is 0 at both ends and greatest halfway, where 4 * 0.5 * 0.5 * 0.9 lifts
        // the arrow 0.9 above the straight line.
        Vector3 At(float t) => Vector3.Lerp(start, end, t) + new Vector3(0, 4 * t * (1 - t) * 0.9f, 0);
        // The direction comes from two points just before and after on the curve, so the arrow
        // points up while it climbs and down while it falls.
        var way = Vector3.Normalize(At(part + 0.02f) - At(part - 0.02f));
        var turn = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
        // The angle counts from upright: level flight gives 90 and straight up gives 0, as for a
        // mesh modelled standing on end.
        var lean = 90 - MathF.Asin(way.Y) * 180 / MathF.PI;
        scene.Add(new SceneObject("Arrow")
        {
            Transform = { LocalPosition = At(part), LocalRotation = Rotations.Euler(lean, turn, 0), LocalScale = new Vector3(1.15f) },
            Components = { new MeshRenderer(Tools.Arrow) },
        });
        // Sits 0.09 of the path behind the arrow and is stretched along the same direction, so the
        // streak seems to follow it.
        scene.Add(new SceneObject("Trail")
        {
            Transform = { LocalPosition = At(part - 0.09f) },
            Components = { new Halo(0.07f, 0.8f, Color.Hex(trail).WithAlpha(0.75f)) { Along = way, Shine = 0.5f } },
        });
    }

    public void Puff(ParticleEffect effect, float x, float y, float z, float size = 1) => scene.Add(new SceneObject("Effect")
    {
        Transform = { LocalPosition = Foot(x, z) + new Vector3(0, y, 0), LocalScale = new Vector3(size) },
        Components = { new ParticleEmitter(effect) },
    });

    /// <summary>Sparks that rise from fires and sail away.</summary>
    public static readonly ParticleEffect Embers = new()
    {
        Rate = 7,
        Area = new Vector3(0.25f, 0.2f, 0.25f),
        Angle = 30,
        Speed = (0.7f, 1.7f),
        Gravity = -0.4f,
        Life = (0.9f, 2),
        Size = (0.07f, 0.15f),
        Growth = 0.4f,
        Colors = [Color.Hex("#FFD75A"), Color.Hex("#FF9A3C")],
        LastColor = Color.Hex("#FF5A26"),
        FadeIn = 0.1f,
        Softness = 0.5f,
        Shine = 0.7f,
    };
}
