/*
 * Builds an isle, bakes its walkable ground and sends an expedition from the landing, with the
 * gate as the last of its targets. Two environment variables change the picture without a rebuild:
 * AFTER sets its time and NEAR swaps the overview for a camera that follows the hero.
 */
using System.Numerics;
using Content.Isles;
using Engine.Cameras;
using Engine.Navigation;
using Engine.Scenes;

namespace Showcase.Levels;

/// <summary>An island from above, where one can walk on it, and a squad on its way to the keep.</summary>
public abstract class IsleWalk(int number) : Exhibit
{
    public override string Group => "Isles";

    /// <summary>
    /// The value must be a number in the format of the current culture, or Parse throws.
    /// </summary>
    public override float PictureAfter => float.Parse(Environment.GetEnvironmentVariable("AFTER") ?? "6");

    public override void Build(Scene scene)
    {
        // Here the number counts from 0, so Isle01Walk passes 0.
        var isle = Isles.All[number];
        var land = isle.Land();
        isle.Build(scene, null);
        scene.Stage.Loop.Module<WalkableGround>().Bake();
        var squad = new Expedition(scene, land, isle.Landing, [.. isle.Arms, isle.Gate]);
        scene.Add(new SceneObject("Squad") { Components = { squad } });
        // Only the presence of the variable counts, so NEAR=0 also gives the near view.
        var isNear = Environment.GetEnvironmentVariable("NEAR") is not null;
        if (!isNear)
            scene.Add(new SceneObject("Overlay") { Components = { new GroundOverlay() } });
        var look = Rotations.Euler(isNear ? 50 : 75, 0, 0);
        // From afar this is about 70.5 up and 18.6 south. The same offset places the camera at the
        // start and is handed to it for following.
        var offset = Vector3.Transform(Vector3.UnitZ, look) * (isNear ? -17 : -72) + Vector3.UnitY;
        scene.Add(new SceneObject("Camera")
        {
            Transform = { LocalRotation = look, LocalPosition = new Vector3(0, 0, 0.5f) + offset },
            Components = { new VirtualCamera { FieldOfView = 35, Offset = offset, Follow = isNear ? squad.Hero.Transform : null, Lag = new Vector3(0.2f) } },
        });
    }
}

public sealed class Isle01Walk() : IsleWalk(0);

public sealed class Isle02Walk() : IsleWalk(1);

public sealed class Isle03Walk() : IsleWalk(2);

public sealed class Isle04Walk() : IsleWalk(3);

public sealed class Isle05Walk() : IsleWalk(4);

public sealed class Isle06Walk() : IsleWalk(5);

public sealed class Isle07Walk() : IsleWalk(6);

public sealed class Isle08Walk() : IsleWalk(7);

public sealed class Isle09Walk() : IsleWalk(8);

public sealed class Isle10Walk() : IsleWalk(9);
