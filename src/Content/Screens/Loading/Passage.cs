using Content.Levels;
using Content.Models.Ships;
using Content.Models.Wilds;
using Content.Theme;
using Content.Units;

namespace Content.Screens;

/// <summary>The image of a journey: the hero and his soldiers on their ship, with their destination in the background.</summary>
internal static class Passage
{
    /// <summary>
    /// Direction of the ship in degrees. It doesn't point at the viewer, so that the side of the ship and the faces are
    /// visible.
    /// </summary>
    private const float Course = 118;

    /// <summary>Distance from the ship to the end of its foam, in world units.</summary>
    private const float FoamRadius = 15;

    private static readonly Vector3 LandPosition = new(-15, 0.1f, 58);

    /// <summary>Camera of the image. It is close to the water, so that the horizon is visible.</summary>
    private static readonly CameraPose Camera = new(new Vector3(-0.3f, 3.5f, -15), Rotations.Euler(4, 0, 0), 27);

    /// <summary>
    /// The position of each person on the deck, the direction, and the angle of the raised arm, in degrees. Null stands for
    /// the hero.
    /// </summary>
    private static readonly (Figure? Person, Vector3 Position, float Turn, float Arm)[] Crew =
    [
        (null, new(0.1f, 0.85f, 2.45f), 50, 150),
        (Figures.Militia, new(0.45f, 0.35f, 1.6f), 55, 0),
        (Figures.Archer, new(0.5f, 0.3f, -0.9f), 62, 0),
        (Figures.Militia, new(0.35f, 0.35f, -1.9f), 50, 0),
    ];

    /// <param name="land">The destination, with its centre at its origin.</param>
    /// <param name="light">Daylight of the level from which the ship comes.</param>
    public static ScenePicture To(SceneObject land, Figure hero, Daylight light, WaterSurface? sea) =>
        new(() => CreateScene(land, hero, sea))
        {
            Camera = Camera,
            Light = new Daylight
            {
                // The sun is low and at the side, for long shadows and a bright edge on the sail.
                ToSun = Vector3.Normalize(new Vector3(0.7f, 0.75f, -0.85f)),
                Sun = light.Sun,
                SkyLight = light.SkyLight,
                GroundLight = light.GroundLight,
                Shade = light.Shade,
                Lamps = light.Lamps,
                FogColor = light.FogColor,
                SkyTop = light.SkyTop,
                SkyRise = 0.3f,
                FogStart = 40,
                FogEnd = 330,
            },
        };

    private static SceneObject CreateScene(SceneObject land, Figure hero, WaterSurface? sea)
    {
        var ship = Pictures.Put(Fleet.Outbound, turn: Course);
        foreach (var (figure, position, turn, arm) in Crew)
            ship.Add(Pose((figure ?? hero).Build(), position, turn, arm));

        var water = new WaterSurface(new GridField(new Vector2(-16), 0.25f, 128, 128).Fill(GetFoamDistance));
        if (sea is not null)
        {
            water.Shallow = sea.Shallow;
            water.Deep = sea.Deep;
            water.Foam = sea.Foam;
        }

        land.Transform.LocalPosition = LandPosition;

        // The front of the land is turned to the camera, as models for images face the other way.
        land.Transform.LocalEulerAngles = new Vector3(0, 190, 0);
        return new SceneObject("Passage")
        {
            Components = { water },
            Children =
            {
                ship, land,
                Cloud(0, 33, 21, 1.5f), Cloud(2, 74, 13, 1.2f), Cloud(1, -70, 17, 1.6f),
                Pictures.Put(Beasts.Dolphin, 3.2f, 0.15f, -3.9f, 75),
                Gull(-6, 5.6f, 0, 70), Gull(4, 5.2f, 3, 110), Gull(6.4f, 5.4f, 8, 80),
            },
        };
    }

    private static SceneObject Cloud(int kind, float x, float y, float size)
    {
        var cloud = Pictures.Put(HomeLife.Clouds[kind], x, y, 150, size: size);
        cloud.Get<MeshRenderer>()!.Material = new Material { Emission = 0.4f };
        return cloud;
    }

    private static SceneObject Gull(float x, float y, float z, float turn) =>
        Pictures.Put(Beasts.Gull(flies: true), x, y, z, turn, 0.7f);

    private static SceneObject Pose(SceneObject figure, Vector3 position, float turn, float arm)
    {
        figure.Put(position.X, position.Y, position.Z, turn);

        // Weapons are held upright. They would point through the deck otherwise.
        Figure.PartOf(figure, Figure.Hand).Transform.LocalEulerAngles = new Vector3(-85, 0, 0);
        if (arm > 0)
            Figure.PartOf(figure, Figure.ArmRight).Transform.LocalEulerAngles = new Vector3(-20, 0, arm);
        return figure;
    }

    /// <summary>
    /// Returns the distance from the hull or its waves in world units, negative in the water. <see cref="WaterSurface"/>
    /// needs it in this form, as for a shore.
    /// </summary>
    private static float GetFoamDistance(Vector2 position)
    {
        // Values at the edge of the grid also apply outside it.
        if (MathF.Max(MathF.Abs(position.X), MathF.Abs(position.Y)) > FoamRadius)
            return -20;

        // The position in the coordinate system of the ship.
        var (sin, cos) = MathF.SinCos(Course * MathF.PI / 180);
        var side = MathF.Abs(position.X * cos - position.Y * sin);
        var ahead = position.X * sin + position.Y * cos;

        // The hull is an ellipse. Two waves spread from the bow, and the wake behind the stern becomes narrower.
        var hull = 1.1f * (new Vector2(side / 1.1f, ahead / 3.5f).Length() - 1);
        var behind = 2.8f - ahead;
        var wave = behind < 0 ? float.MaxValue : MathF.Abs(side - 0.5f - 0.36f * behind) - 0.3f + 0.05f * behind;
        var wake = ahead > -3 ? float.MaxValue : side - 0.7f - 0.3f * (ahead + 3);
        var distance = MathF.Min(hull, MathF.Min(wave, wake));

        // The value falls off quickly, so that only the water close to the ship is bright.
        return -distance - 5 * MathF.Max(0, distance - 0.5f);
    }
}
