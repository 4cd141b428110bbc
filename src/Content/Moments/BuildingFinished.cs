using Content.Clips;
using Content.Effects;
using Content.Models;
using Game.Effects;

namespace Content.Moments;

/// <summary>
/// The scaffold trembles and flies apart, walls, roof and all the rest come down one after the other, and light runs over
/// the ground.
/// </summary>
public static class BuildingFinished
{
    /// <summary>The bed on the ground first, then planks by the corner that they belong to.</summary>
    private static readonly IReadOnlyList<MeshPiece> Scaffold = MeshPieces.Split(Groundwork.Scaffold, static body =>
        body.Min.Y < 0.26f && body.Size.Y < 0.8f && body.Size.X + body.Size.Z > 2 ? 0
        : 1 + Cell(body.Center.X) + 4 * Cell(body.Center.Z) + 16 * (body.Center.Y > 1.3f ? 1 : 0));

    /// <param name="look">Holds the building's model, with its front along Z.</param>
    /// <param name="finished">The model as it stays; switched off until then.</param>
    /// <param name="gain">Made when its time has come: it rises over the roof and says what the building brings.</param>
    public static void Play(SceneObject look, MeshRenderer finished, IReadOnlyList<SceneObject> onlookers,
        Func<SceneObject?>? gain = null)
    {
        var (center, width) = (look.Transform.Position, finished.Mesh.Bounds.Size.X);
        var stage = look.Add(new SceneObject("Building moment"));
        var scaffold = stage.Add(new SceneObject("Scaffold") { Components = { new ClipPlayer() } });
        var planks = Scaffold.Select(piece => scaffold.Prop(piece).Shown()).ToArray();
        var parts = BuildingParts.Of(finished.Mesh).Select(stage.Prop).ToArray();
        finished.Enabled = false;

        var moment = new Moment(finished.Object)
            .At(0).Do(scaffold, Verbs.Shake).Show(MomentEffects.Trickle, center).Sound("ScaffoldShakes")
            .At(0.4).Call(() => FlyApart(planks, center)).Show(MomentEffects.Burst, center + Vector3.UnitY)
                .Sound("ScaffoldBursts")
            .At(0.44).Do(parts[0], Verbs.DropIn)
            .At(0.68).Call(() => planks[0].Active = false).Show(MomentEffects.Thud, center, width * 0.42f).Quake(0.14f)
                .Sound("WallsLand").React(onlookers, "startle", 0)
            .At(0.72);
        if (parts.Length > 1)
        {
            var eaves = center + new Vector3(0, parts[1].Transform.LocalPosition.Y, 0);
            moment.Do(parts[1], Verbs.DropIn)
                .In(0.24).Do(parts[0], Verbs.Settle).Show(MomentEffects.SmallThud, eaves, 2.4f).Quake(0.07f, 0.2f)
                    .Sound("RoofLands");
        }

        for (var i = 2; i < parts.Length; i++)
            moment.In(0.055).Do(parts[i], Verbs.Pop).Note("Tap", i - 2);

        moment.In(0.2).Call(() =>
            {
                stage.Destroy();
                finished.Enabled = true;
                finished.Object.Play("proud");
            })
            .In(0.1).Show(MomentEffects.LightRing, center).React(onlookers, "marvel").Sound("BuildingUpgrade")
                // From both corners, so that the middle stays free for the sign.
                .Show(MomentEffects.Celebration, Corner(-1), 1.1f).Show(MomentEffects.Celebration, Corner(1), 1.1f)
            .In(0.15).Call(() => GainSign.Show(gain?.Invoke()));

        Vector3 Corner(int side) => look.Transform.TransformPoint(new Vector3(side * width * 0.6f, 0, 1.4f));
    }

    private static void FlyApart(SceneObject[] planks, Vector3 center)
    {
        for (var i = 1; i < planks.Length; i++)
        {
            var plank = planks[i];
            var (place, chance) = (plank.Transform.Position - center, i * 0.37f % 1);
            // Away from the player: before the site they would hide what comes, and beside it who looks on.
            var outward = Vector3.Normalize(new Vector3(place.X * 0.6f, 0, 1 + MathF.Abs(place.Z)));
            // Long boards are gone first: they would cover the door.
            var isLong = plank.Get<MeshRenderer>()!.Mesh.Bounds.Size.X > 2.5f;
            plank.Transform.Fling(outward * (isLong ? 9 : 3.4f + 2.4f * chance) + new Vector3(0, 5 + 3 * chance, 0),
                new Vector3(outward.Z * 460, 140 * (chance - 0.5f), -outward.X * 460), center.Y + 0.1f,
                isLong ? 0.38f : 0.5f + 0.2f * chance);
        }
    }

    private static int Cell(float at) => Math.Clamp((int)MathF.Floor(at / 1.1f) + 2, 0, 3);
}
