/*
 * Draws a sea map with seven castles along a dotted route, and the enemy's level and the attack
 * button on top. Make adds waves, route, castles, banks and controls to one box in that order, so
 * that the later ones cover the earlier. Castle renders each island as its own picture and adds
 * marks for its state, and Route places the dots between the stops. Castles and stops are separate
 * lists of positions that have to be moved together.
 */
using System.Numerics;
using Content.Models;
using Content.Theme;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using static Engine.Modelling.Shapes;

namespace Showcase.Designs;

/// <summary>The raiders' castles, one after the other across the sea.</summary>
public sealed class MapDesign : Design
{
    private enum State { Won, Next, Locked }

    /// <summary>
    /// Four discs of shrinking radius and growing height make up water, foam, sand and grass. The
    /// mesh is built once and shared by the castles, so they have the same coast.
    /// </summary>
    private static readonly Mesh Land = new Shape
    {
        Lathe(44, (7.7f, 0), (0, 0.01f)).Paint(Color.Hex("#62D3E0")),
        Lathe(44, (6.25f, 0.03f), (0, 0.04f)).Paint(Color.Hex("#F4FFFF")),
        Lathe(44, (5.95f, 0.05f), (5.55f, 0.34f), (0, 0.35f)).Paint(Palette.Sand.Shade(0.94f), Palette.Sand),
        Lathe(44, (5.15f, 0.3f), (4.95f, 0.78f), (4.7f, 0.84f), (0, 0.85f)).Paint(Palette.DarkGrass, Palette.Grass),
    }.Warp(Coast).ToMesh("Map land", Finish.Loose with { Darkening = 0 });

    /// <summary>
    /// Bends the round discs into a natural coast. The factor depends on the direction only and
    /// stays between 0.92 and 1.08, so the layers bulge together and none pokes through the next.
    /// At angle 0 it is about 1.056, which moves the outer edge from 7.7 to 8.13.
    /// </summary>
    private static Vector3 Coast(Vector3 point)
    {
        var angle = MathF.Atan2(point.Z, point.X);
        var reach = 1 + 0.05f * MathF.Sin(3 * angle + 0.6f) + 0.03f * MathF.Sin(5 * angle + 2);
        return new Vector3(point.X * reach, point.Y, point.Z * reach);
    }

    private static readonly Mesh Captured = Stages.CapturedFlag;

    protected override SceneComponent Make()
    {
        var map = new Box().Stretched().And(new Image(new RoundedBox { Radius = 0, Top = Color.Hex("#2A7FC2"), Bottom = Color.Hex("#3BB4DC") }));
        foreach (var (x, y, size) in new[] { (-760, 60, 70), (-300, 160, 60), (120, -430, 66), (700, -130, 70), (-560, -470, 60), (820, 330, 60), (60, 300, 56), (-860, -250, 54), (420, 60, 50), (880, -420, 60) })
            map.With(Wave(size).At(Side.Center, x, y));
        // From the second on, each stop lies 50 to 110 below the centre of a castle, near the foot
        // of its island: the stop at -660, -180 belongs to the castle at -660, -130. The first
        // lies outside to the left and only lets the route come in from there.
        Route(map, new(-1080, -60), new(-660, -180), new(-270, -280), new(170, -180), new(670, 50), new(400, 330), new(-250, 270), new(-720, 330));
        Castle(map, Strongholds.Camp[3], -660, -130, 320, State.Won, 3);
        Castle(map, Strongholds.Tower[3], -270, -230, 320, State.Won, 2);
        Castle(map, Strongholds.Keep[1], 670, 110, 330, State.Locked);
        Castle(map, Strongholds.Keep[3], 400, 400, 330, State.Locked);
        Castle(map, Strongholds.Keep[2], -250, 330, 330, State.Locked, isHard: true);
        Castle(map, Strongholds.Keep[1], -720, 390, 330, State.Locked);
        Castle(map, Strongholds.Keep[3], 170, -70, 520, State.Next);
        map.With(Labels.Icon(Pictures.Group(160, 160, 60, 30, Pictures.Put(Props.Boat)), 150).At(Side.Center, -70, -290));
        foreach (var (x, y, size) in new[] { (-930, 500, 520), (-500, 560, 600), (0, 570, 560), (480, 580, 640), (930, 510, 560), (-960, 330, 260), (960, 350, 300), (-1330, 500, 620), (1330, 520, 620) })
            map.With(Stages.Bank(size).At(Side.Center, x, y));
        return map.With(
            new Box().Sized(200, 70).At(Side.TopLeft, 60, -34).With(
                Panels.Shade().Stretched(),
                Labels.Icon(Good("BattleEnergy"), 92).At(Side.Left, Side.Center, 26, 2),
                Labels.Number("3/5", 42).Stretched(new Margins(66, 16, 0, 0))),
            Panels.Ribbon(Tone.Danger, 620, Labels.Bright(In("Enemy level 7", "Feind Stufe 7"), 50)).At(Side.Top, Side.Center, 0, -66),
            Buttons.Close().Sized(84, 84).At(Side.TopRight, -34, -28),
            new Row { Spacing = 26, Alignment = Side.Center }.Fitting().At(Side.Bottom, 0, 40).With(
                Buttons.Of(Tone.Neutral, Labels.Sign(Signs.Home, 76)).Sized(140, 120),
                Buttons.Of(Tone.Danger, Labels.Sign(Signs.Swords, 76), Labels.Bright(In("Attack", "Angriff"), 54), Labels.Icon(Good("BattleEnergy"), 70),
                    Labels.Number("1", 54)).Sized(520, 124)));
    }

    /// <summary>
    /// Position and size are for the centre of a square spot on the map. Stars are read only for a
    /// won castle and isHard only for a locked one; in other states they have no effect.
    /// </summary>
    private static void Castle(Box map, Mesh castle, float x, float y, float size, State state, int stars = 0, bool isHard = false)
    {
        // The grass ends at 0.85 and things stand at 0.75, so their feet sink in a little and
        // leave no gap.
        var things = new List<SceneObject> { Pictures.Put(Land), Pictures.Put(castle, 0, 0.75f, -0.4f, size: 1.12f), Pictures.Put(Trees.Pine[0], -3.6f, 0.75f, 1.4f, size: 1.1f),
            Pictures.Put(Trees.Pine[0], 3.5f, 0.75f, 1.6f, 40, 0.9f) };
        // Positions 2 and 3 are the two pines, so new things belong at the end of the list, as the
        // flag does.
        things[2].Get<MeshRenderer>()!.CastsShadow = things[3].Get<MeshRenderer>()!.CastsShadow = false;
        if (state == State.Won)
            things.Add(Pictures.Put(Captured, 1.9f, 0.75f, 2.4f));
        var picture = new Image(Pictures.Group(520, 520, 20, 32, [.. things])) { CatchesPointer = false };
        // Only the picture is greyed and faded; the lock and the badge are added to the spot later
        // and keep their full colours.
        if (state == State.Locked)
            (picture.Greyness, picture.Color) = (0.45f, Color.Hex("#CFE2FF").WithAlpha(0.72f));
        var spot = new Box().Sized(size, size).At(Side.Center, x, y).With(picture.Stretched());
        map.With(spot);
        if (state == State.Won)
        {
            var row = new Row { Spacing = 0, Alignment = Side.Center }.Fitting().At(Side.Bottom, Side.Center, 0, 40);
            // There are three places in any case: with two stars the first two are filled and the
            // third is a faint outline.
            for (var i = 0; i < 3; i++)
            {
                row.With(i < stars ? Labels.Icon(Portraits.Of(Goods.StarBadge), 66)
                    : Labels.Sign(Signs.Star, 60, Tone.Ink.WithAlpha(0.55f)));
            }

            spot.With(row);
        }
        else if (state == State.Locked)
        {
            spot.With(Badges.Locked().Sized(72, 72).At(Side.Bottom, Side.Center, 0, 56));
            if (isHard)
                spot.With(Badges.Word(Tone.Danger, Labels.Bright(In("Hard", "Schwer"), 30)).At(Side.Bottom, Side.Center, 0, 2));
        }
        else
        {
            // What remains is State.Next, the castle that can be attacked now.
            spot.With(Attack().At(Side.Top, Side.Bottom, 0, -36));
        }
    }

    private static Box Attack() => new Box().Sized(150, 150).With(
        new Image(Signs.Tail) { Color = Tone.Danger.Dark, Outline = 5, OutlineColor = Tone.Ink, CatchesPointer = false }.Sized(70, 60).At(Side.Bottom, Side.Center, 0, 4),
        new Image(Tone.Danger.Button) { CatchesPointer = false }.Stretched(new Margins(10, 10, 0, 20)).With(Labels.Sign(Signs.Swords, 100).At(Side.Center, 0, 4)));

    /// <summary>
    /// Dots each pair of neighbouring stops. They must be at least 46 apart, because count is a
    /// divisor below and must not be zero.
    /// </summary>
    private static void Route(Box map, params Vector2[] stops)
    {
        for (var i = 1; i < stops.Length; i++)
        {
            var way = stops[i] - stops[i - 1];
            // The first leg is about 437 long, which gives 9 steps. Both ends are included, so the
            // loop tries ten places.
            var count = (int)(way.Length() / 46);
            for (var j = 0; j <= count; j++)
            {
                // The sine lets the dots sag below the straight line, by nothing at the ends and
                // up to 40 in the middle. The products come before the division to stay in
                // floating point; j / count alone would be whole-number division.
                var place = stops[i - 1] + way * j / count + new Vector2(0, -40 * MathF.Sin(MathF.PI * j / count));
                // Leaves out dots in an ellipse 178 to either side and 96 up and down, centred 16
                // below a stop, so that none runs into an island. Every stop is checked, not only
                // the two of this leg. The ends of the legs fall out as well, so a shared stop
                // never gets two dots.
                if (stops.Any(stop => ((place - stop - new Vector2(0, -16)) / new Vector2(178, 96)).Length() < 1))
                    continue;
                map.With(new Image(new RoundedBox { Radius = 9, Fill = Color.White.WithAlpha(0.85f) }) { CatchesPointer = false }.Sized(26, 16)
                    .At(Side.Center, place.X, place.Y));
            }
        }
    }

    private static Image Wave(float size) => new Image(WaveSign) { CatchesPointer = false, Color = Color.White.WithAlpha(0.35f) }.Sized(size, size);

    /// <summary>
    /// The two arcs differ only in the sign of 0.45, so they sit side by side as one double wave.
    /// </summary>
    private static readonly Sign WaveSign = new("Wave", p => Shapes2D.Join(Shapes2D.Arc(p, -0.45f, -0.2f, 0.42f, 0.06f, 20, 160),
        Shapes2D.Arc(p, 0.45f, -0.2f, 0.42f, 0.06f, 20, 160)));
}
