/*
 * Stages ten islands for a picture and for a row of steps that move the camera or change the
 * scene. The base class does the work, and the small classes at the end choose an island by number
 * and adjust the view. Build must run first, because it fills the scene, cast and camera fields
 * that the steps use. Positions on the map are Vector2 values whose Y is the world's z, and the
 * island's land supplies the height.
 */
using System.Numerics;
using Content.Islands;
using Content.Models;
using Content.Units;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Scenes;
using Game.ObjectComponents.Buildings;
using Showcase.Moments;
using Showcase.Screens;

namespace Showcase.Levels;

/// <summary>An island of the raiders as the play camera sees it when the hero and his men have just landed.</summary>
/// <param name="ahead">How far north of the landing the camera looks.</param>
/// <param name="aside">How far to the east of them.</param>
/// <param name="hasBallista">As for a player who has built one at home.</param>
public abstract class IslandView(int number, float ahead = 9, float aside = 0, bool hasBallista = false) : Exhibit
{
    /// <summary>
    /// The number counts from 1 and the list from 0, so Island07 gets element 6.
    /// </summary>
    private readonly Island _island = Island.All()[number - 1];
    private Scene _scene = null!;
    private SceneObject _camera = null!;
    private Cast _cast = null!;

    private Vector2 Beach => new(_island.Muster.X, _island.Landing.Y + ahead);

    private Vector2 Shown => Beach + new Vector2(aside, 0);

    public override string Group => "Islands";

    public override float PictureAfter => 2;

    public override void Build(Scene scene)
    {
        _scene = scene;
        // The table must have a row whose IslandScene equals the island's Scene, since Find gives
        // null when nothing matches.
        _island.Build(scene, Samples.Islands.TableData.Find(row => row.IslandScene == _island.Scene)!);
        _cast = new Cast(scene, _island.Land);
        Disembark();
        if (hasBallista)
            scene.Add(new SceneObject("Ballista")
            {
                Transform = { LocalPosition = _island.Land.OnGround(_island.Ballista),
                    LocalEulerAngles = new Vector3(0, -16, 0) },
                Components = { new MeshRenderer(Props.Ballista[2]) },
            });
        _camera = scene.Add(new SceneObject("Camera") { Components = { new VirtualCamera { FieldOfView = 35 } } });
        LookAt(Shown);
    }

    /// <summary>
    /// The first five steps only move the camera. Ranks and Ruins change the scene and leave the
    /// camera where it was, and no later step undoes them.
    /// </summary>
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Landing", () => LookAt(Shown)),
        new("Wall", () => LookAt(_island.Muster + new Vector2(0, 7))),
        new("Camp", () => LookAt(new Vector2(0, 3))),
        new("Keep", () => LookAt(_island.Gate + new Vector2(0, 0.3f))),
        new("Overview", () => LookAt(new Vector2(0, 0.2f), 67, 53)),
        new("Ranks", LineUp),
        new("Ruins", Raze),
        new("Ways", ShowWays),
    ];

    /// <summary>The hero and the first who follow him.</summary>
    private void Disembark()
    {
        // Counted from Beach and not from Shown, so that a sideways shift moves the camera but
        // leaves the people on the landing.
        var (x, z) = (Beach.X, Beach.Y - 1.2f);
        _cast.Hero(x, z);
        _cast.Person(Figures.Militia, x - 1.5f, z - 1.1f, 8);
        _cast.Person(Figures.Militia, x + 1.6f, z - 1.3f, -10);
        _cast.Person(Figures.Archer, x - 0.9f, z - 2.9f, 4);
        _cast.Person(Figures.Guard, x + 1, z - 3.2f);
    }

    /// <summary>Where those stand who come when he calls.</summary>
    private void LineUp()
    {
        const float Gap = 1.15f;
        // The minus makes the rows turn the same way as the people's heading: for a Turn of 90, an
        // offset of (0, 1) becomes (1, 0).
        var turned = Matrix3x2.CreateRotation(-_island.Ranks.Turn * MathF.PI / 180);
        foreach (var (figure, front) in new[] { Figures.Militia, Figures.Archer, Figures.Guard }.Zip(_island.Ranks.Fronts))
        {
            for (var i = 0; i < 5; i++)
            {
                // Three stand in front and two behind. For i = 4 the offset is (0, -1) * 1.15, so
                // the fifth is right behind the middle one.
                var place = front + Vector2.Transform(new Vector2(1 - i % 3, -(i / 3)) * Gap, turned);
                _cast.Person(figure, place.X, place.Y, _island.Ranks.Turn);
            }
        }
    }

    /// <summary>What stays of all that can fall.</summary>
    private void Raze()
    {
        // The roots are copied first, because the loop adds ruins to the same scene.
        foreach (var building in _scene.Roots.ToList())
        {
            if (building.Get<OcBuildingTarget>()?.NonDestroyedTemplate?.Build() is not { } ruin)
                continue;
            ruin.Transform.LocalPosition = building.Transform.LocalPosition;
            building.Active = false;
            _scene.Add(ruin);
        }
    }

    private void LookAt(Vector2 place, float distance = 25, float pitch = 50)
    {
        var look = Rotations.Euler(pitch, 0, 0);
        _camera.Transform.LocalRotation = look;
        // The camera aims one unit above the ground and backs away along its line of sight. At
        // distance 25 and pitch 50 it is about 20.2 above the ground and 16.1 south of the place.
        _camera.Transform.LocalPosition = _island.Land.OnGround(place)
            + Vector3.UnitY - Vector3.Transform(Vector3.UnitZ, look) * distance;
    }

    /// <summary>White is where people can walk, yellow where a squad can.</summary>
    private void ShowWays()
    {
        _scene.Stage.Loop.Module<WalkableGround>().Bake();
        _scene.Add(new SceneObject("Overlay") { Components = { new GroundOverlay() } });
        LookAt(new Vector2(0, 0.2f), 72, 75);
    }
}

public sealed class Island01() : IslandView(1);

public sealed class Island02() : IslandView(2);

public sealed class Island03() : IslandView(3);

public sealed class Island04() : IslandView(4);

public sealed class Island05() : IslandView(5, aside: 1.7f);

public sealed class Island06() : IslandView(6);

/// <summary>
/// Looking 4.7 ahead instead of 9 moves the landing party 4.3 south together with the view, as both
/// start from Beach.
/// </summary>
public sealed class Island07() : IslandView(7, ahead: 4.7f, hasBallista: true);

public sealed class Island08() : IslandView(8);

public sealed class Island09() : IslandView(9);

public sealed class Island10() : IslandView(10);
