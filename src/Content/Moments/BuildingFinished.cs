using Content.Clips;
using Content.Effects;
using Content.Models;
using Game.Effects;
using Game.Units;

namespace Content.Moments;

/// <summary>
/// Shows that a building is finished: the scaffold shakes and flies apart, walls, roof and smaller parts drop into
/// place one after the other, and light spreads over the ground.
/// </summary>
public static class BuildingFinished
{
    /// <summary>The foundation, followed by the planks, which are grouped by the corner to which they belong.</summary>
    private static readonly IReadOnlyList<MeshPiece> Scaffold = MeshPieces.Split(Groundwork.Scaffold, ScaffoldGroupOf);

    /// <param name="parent">Contains the building's model, with its front facing Z.</param>
    /// <param name="finishedModel">The final model, which stays hidden until the end.</param>
    /// <param name="gain">
    /// Creates the sign above the roof that shows what the building brings. It is called when the sign should appear.
    /// </param>
    public static void Play(SceneObject parent, MeshRenderer finishedModel, IReadOnlyList<SceneObject> onlookers,
        Func<SceneObject?>? gain = null)
    {
        var center = parent.Transform.Position;
        var width = finishedModel.Mesh.Bounds.Size.X;
        var stage = parent.Add(new SceneObject("Building moment"));
        var scaffold = stage.Add(new SceneObject("Scaffold") { Components = { new ClipPlayer() } });
        var foundation = scaffold.AddProp(Scaffold[0]).MakeVisible();
        var planks = Scaffold.Skip(1).Select(piece => scaffold.AddProp(piece).MakeVisible()).ToArray();
        var parts = BuildingParts.Of(finishedModel.Mesh).Select(stage.AddProp).ToArray();
        var walls = parts[0];
        finishedModel.Enabled = false;

        var moment = new Moment(finishedModel.Object)
            .At(0).Play(scaffold, ObjectClips.Shake).Show(MomentEffects.Trickle, center).Sound("ScaffoldShakes")
            .At(0.4).Call(() => FlyApart(planks, center)).Show(MomentEffects.Burst, center + Vector3.UnitY)
                .Sound("ScaffoldBursts")
            .At(0.44).Play(walls, ObjectClips.DropIn)
            .At(0.68).Call(() => foundation.Active = false).Show(MomentEffects.Thud, center, width * 0.42f).Quake(0.14f)
                .Sound("WallsLand").React(onlookers, UnitAnimations.Startle, spacing: 0)
            .At(0.72);
        if (parts.Length > 1)
        {
            var roof = parts[1];
            var eaves = center + new Vector3(0, roof.Transform.LocalPosition.Y, 0);
            moment.Play(roof, ObjectClips.DropIn)
                .In(0.24).Play(walls, ObjectClips.Settle).Show(MomentEffects.SmallThud, eaves, 2.4f).Quake(0.07f, 0.2f)
                    .Sound("RoofLands");
        }

        for (var i = 2; i < parts.Length; i++)
            moment.In(0.055).Play(parts[i], ObjectClips.Pop).Note("Tap", i - 2);

        moment.In(0.2).Call(() =>
            {
                stage.Destroy();
                finishedModel.Enabled = true;
                finishedModel.Object.Play("proud");
            })
            .In(0.1).Show(MomentEffects.LightRing, center).React(onlookers, UnitAnimations.Marvel).Sound("BuildingUpgrade")
                // At both corners, so that the middle stays free for the sign.
                .Show(MomentEffects.Celebration, Corner(-1), 1.1f).Show(MomentEffects.Celebration, Corner(1), 1.1f)
            .In(0.15).Call(() => UpgradeSign.Show(gain?.Invoke()));

        Vector3 Corner(int side) => parent.Transform.TransformPoint(new Vector3(side * width * 0.6f, 0, 1.4f));
    }

    private static void FlyApart(SceneObject[] planks, Vector3 center)
    {
        for (var i = 0; i < planks.Length; i++)
        {
            var plank = planks[i];
            var position = plank.Transform.Position - center;

            // A value from 0 to 1 that looks random.
            var variation = (i + 1) * 0.37f % 1;

            // Away from the player. In front of the site the planks would hide the new building, and next to it the
            // onlookers.
            var outward = Vector3.Normalize(new Vector3(position.X * 0.6f, 0, 1 + MathF.Abs(position.Z)));

            // Long planks disappear earlier, since they would cover the door.
            var isLong = plank.Get<MeshRenderer>()!.Mesh.Bounds.Size.X > 2.5f;
            var velocity = outward * (isLong ? 9 : 3.4f + 2.4f * variation) + new Vector3(0, 5 + 3 * variation, 0);
            var spin = new Vector3(outward.Z * 460, 140 * (variation - 0.5f), -outward.X * 460);
            var seconds = isLong ? 0.38f : 0.5f + 0.2f * variation;
            plank.Transform.Fling(velocity, spin, center.Y + 0.1f, seconds);
        }
    }

    private static int ScaffoldGroupOf(Bounds body)
    {
        var isFoundation = body.Min.Y < 0.26f && body.Size.Y < 0.8f && body.Size.X + body.Size.Z > 2;
        if (isFoundation)
            return 0;

        var storey = body.Center.Y > 1.3f ? 1 : 0;
        return 1 + CellAt(body.Center.X) + 4 * CellAt(body.Center.Z) + 16 * storey;
    }

    /// <summary>Returns the number of the grid cell at this coordinate, from 0 to 3.</summary>
    private static int CellAt(float coordinate) => Math.Clamp((int)MathF.Floor(coordinate / 1.1f) + 2, 0, 3);
}
