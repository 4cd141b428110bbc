using Content.Clips;
using Content.Effects;
using Content.Models;

namespace Content.Moments;

/// <summary>Shows a chest that bursts open. Its content is up to the caller.</summary>
public static class ChestOpened
{
    /// <summary>Replaces a closed chest with one that bursts open and disappears after a while.</summary>
    public static void Burst(SceneObject closed)
    {
        var chest = CreateChest();
        chest.Transform.LocalPosition = closed.Transform.Position;
        chest.Transform.LocalEulerAngles = closed.Transform.EulerAngles;
        chest.Transform.LocalScale = closed.Transform.LocalScale;
        closed.Scene!.Add(chest);
        new Moment(chest)
            .At(0).Play(chest, ChestClips.Burst).Sound("ChestOpen").Quake(0.1f, 0.25f)
            .Show(MomentEffects.ChestBurst, chest.Transform.Position, chest.Transform.LocalScale.Y)
            .At(1.5).Dismiss(chest, ChestClips.Leave).Sound("ChestHops")
            .In(ChestClips.Leave.Seconds + 0.1).Call(chest.Destroy);
    }

    /// <summary>Creates the lid of a closed chest.</summary>
    internal static SceneObject CreateLid() => new(ChestClips.Lid)
    {
        Transform = { LocalPosition = Props.ChestHinge },
        Components = { new MeshRenderer(Props.ChestLid) },
    };

    private static SceneObject CreateChest() => new("Chest")
    {
        Components = { new ClipPlayer() },
        Children =
        {
            new SceneObject("Box") { Components = { new MeshRenderer(Props.ChestBox) } },
            CreateLid(),
        },
    };
}
