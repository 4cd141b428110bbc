using System.Numerics;
using Content.Isles;
using Content.Moments;
using Content.Units;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;

namespace Showcase.Moments;

/// <summary>The castle of the first island is taken.</summary>
public sealed class CaptureMoment : Exhibit
{
    private MeshRenderer _keep = null!;
    private List<SceneObject> _squad = null!;
    private List<SceneObject> _standards = null!;

    public override string Group => "Moments";

    public override float PictureAfter => 0.3f;

    public override void Build(Scene scene)
    {
        var entry = Content.Isles.Isles.All[0];
        entry.Build(scene, false);
        _keep = scene.Roots.First(root => root.Name.StartsWith(entry.Keep, StringComparison.Ordinal)).Get<MeshRenderer>()!;
        var gate = _keep.Transform.Position;
        _standards = [.. scene.Roots.Where(root => root.Name == Forts.Standard.Name && root.Transform.Position.Z > gate.Z - 14)];
        var land = entry.Land();
        var isle = new Isle(scene, land, new Weather(), hasPeople: true);
        var (x, z) = (gate.X, gate.Z - 6.6f);
        _squad =
        [
            isle.Hero(x, z), isle.Person(Figures.Militia, x - 1.9f, z - 0.9f, 8), isle.Person(Figures.Militia, x + 1.9f, z - 1, -8),
            isle.Person(Figures.Guard, x - 0.9f, z - 2.4f, 4), isle.Person(Figures.Archer, x + 1, z - 2.8f, -4),
            isle.Person(Figures.Archer, x - 2.6f, z - 3, 10),
        ];
        var look = Rotations.Euler(50, 0, 0);
        scene.Add(new SceneObject("Keep camera")
        {
            Transform =
            {
                LocalRotation = look,
                LocalPosition = land.OnGround(new Vector2(x, z + 3.2f)) + Vector3.UnitY - Vector3.Transform(Vector3.UnitZ, look) * 23,
            },
            Components = { new VirtualCamera { FieldOfView = 35, Priority = 5 } },
        });
        // The moment asks the camera where it is, so that has to stand first.
        scene.Stage.Loop.Timers.After(0.07, () => CastleCaptured.Play(_keep, _squad, _standards)).EndWith(_keep);
    }
}
