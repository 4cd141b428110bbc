/*
 * Builds an island, removes its defenders and places a squad in front of the castle, then plays
 * the fall of the gate and the capture. Build stores the keep, the squad and the standards, which
 * both effects need. A timer starts Play for the first time, and the step repeats it. Play hands
 * Capture to the gate effects as a callback, so they decide when the capture begins. A derived
 * class selects another island through IslandIndex.
 */
using Content.Islands;
using Content.Models.Raiders;
using Content.Moments;
using Content.Units;
using Game.Battle;
using Game.Units;
using Showcase.Screens;

namespace Showcase.Moments;

/// <summary>The effects when an enemy's castle is captured.</summary>
public class CaptureMoment : Exhibit
{
    private Island _island = null!;
    private MeshRenderer _keep = null!;
    private List<SceneObject> _squad = null!;
    private List<SceneObject> _standards = null!;

    public override string Group => "Moments";

    public override float PictureAfter => GateFallen.Seconds + 4;

    /// <summary>
    /// Used for the list of islands and for the table data alike, so both must have the same order.
    /// </summary>
    protected virtual int IslandIndex => 0;

    public override void Build(Scene scene)
    {
        _island = Island.All()[IslandIndex];
        _island.Build(scene, Samples.Islands.TableData[IslandIndex]);
        // Finds the castle by its trigger zone, not by its name. First throws if no root has such
        // a zone.
        _keep = scene.Roots.First(static root => root.Get<CompleteLevelTriggerZone>() is not null)
            .GetInChildren<MeshRenderer>()!;
        var gate = _keep.Transform.Position;
        // Takes only the standards less than 14 units in front of the gate, or behind it: with the
        // gate at z = 30, a standard at 17 is included and one at 15 is not.
        _standards = [.. scene.Roots.Where(root =>
            root.Name == CampGear.Standard.Name && root.Transform.Position.Z > gate.Z - 14)];
        RemoveDefenders(scene);

        var squadPosition = new Vector2(gate.X, gate.Z - 6.6f);
        _squad = AddSquad(new Cast(scene, _island.Land), squadPosition.X, squadPosition.Y);
        AddCamera(scene, _island.Land.OnGround(squadPosition));
        scene.Stage.Loop.Module<WalkableGround>().Bake();

        // The effects depend on the camera, which must be in position first.
        scene.Stage.Loop.Timers.After(0.07, Play).EndWith(_keep);
    }

    public override IEnumerable<ExhibitStep> Steps() => [new("Capture", Play, GateFallen.Seconds + 4)];

    private static void RemoveDefenders(Scene scene)
    {
        // Collects the squads before it destroys them, so that the loop doesn't read the roots
        // while they change. The guards below are handled in the same way.
        foreach (var squad in scene.Roots.Where(static root => root.Get<Squad>() is not null).ToList())
            squad.Destroy();
        foreach (var guard in scene.Stage.FindAll<WallGuard>().ToList())
            guard.Object.Destroy();
    }

    private static List<SceneObject> AddSquad(Cast cast, float x, float z) =>
    [
        cast.AddHero(x, z),
        cast.AddPerson(Figures.Militia, x - 1.9f, z - 0.9f, 8),
        cast.AddPerson(Figures.Militia, x + 1.9f, z - 1, -8),
        cast.AddPerson(Figures.Guard, x - 0.9f, z - 2.4f, 4),
        cast.AddPerson(Figures.Archer, x + 1, z - 2.8f, -4),
        cast.AddPerson(Figures.Archer, x - 2.6f, z - 3, 10),
    ];

    private static void AddCamera(Scene scene, Vector3 target)
    {
        // The camera moves back from the target by 23 units along its line of sight, so the squad
        // stays in the centre of the picture. At 50 degrees, that is about 14.8 units horizontally
        // and 17.6 vertically.
        var rotation = Rotations.Euler(50, 0, 0);
        scene.Add(new SceneObject("Battle camera")
        {
            Transform =
            {
                LocalRotation = rotation,
                LocalPosition = target - Vector3.Transform(Vector3.UnitZ, rotation) * 23,
            },
            Components = { new VirtualCamera { FieldOfView = 35 } },
        });
    }

    private void Play() => GateFallen.Play(_keep, _squad, Capture);

    private void Capture() =>
        CastleCaptured.Play(_keep, _island.Land.OnGround(_island.Gate), _island.CurrentWeather, _squad, _standards);
}

/// <summary>The same with a wooden castle.</summary>
public sealed class TimberCaptureMoment : CaptureMoment
{
    protected override int IslandIndex => 1;
}
