using System.Numerics;
using Content.Clips;
using Content.Effects;
using Content.Models;
using Engine.Animation;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;

namespace Content.Moments;

/// <summary>What lies in a chest.</summary>
/// <param name="Goal">Where it belongs: a counter of the window, the hero.</param>
/// <param name="Landed">Told when it is there.</param>
public sealed record ChestItem(Mesh Model, float Size, Func<Vector3> Goal, Action? Landed = null);

/// <summary>It hops, strains and bursts; the things rise into a fan, each is looked at, and each flies to its place.</summary>
public static class ChestOpened
{
    private const float Spacing = 0.09f;

    public static SceneObject Make(Mesh? box = null, Mesh? lid = null) => new("Chest")
    {
        Components = { new ClipPlayer() },
        Children =
        {
            new SceneObject("Box") { Components = { new MeshRenderer(box ?? Props.ChestBox) } },
            new SceneObject(ChestClips.Lid)
            {
                Transform = { LocalPosition = new Vector3(0, 0.5f, -0.38f) },
                Components = { new MeshRenderer(lid ?? Props.ChestLid) },
            },
        },
    };

    public static Sequence Play(SceneObject chest, IReadOnlyList<ChestItem> items)
    {
        var player = chest.Get<ClipPlayer>()!;
        var (size, burst) = (chest.Transform.LocalScale.Y, ChestClips.Open.Seconds * 0.655);
        var place = chest.Transform.Position;
        player.Play(ChestClips.Open);
        var show = new Sequence().EndWith(chest)
            .CallAt(ChestClips.Open.Seconds * 0.24, () => MomentEffects.SmallThud.Show(place, size * 0.8f))
            .CallAt(ChestClips.Open.Seconds * 0.36, () => MomentEffects.Glimmer.Show(place, size))
            .CallAt(burst, () =>
            {
                MomentEffects.ChestBurst.Show(place, size);
                chest.Stage.Loop.Module<CameraDirector>().Shake(0.1f, 0.25f);
            });
        for (var i = 0; i < items.Count; i++)
        {
            var (item, number) = (items[i], i);
            show.CallAt(burst + 0.05 + i * Spacing, () => Rise(chest, item, number, items.Count));
        }

        var end = burst + 0.05 + items.Count * Spacing + 0.6;
        return show.CallAt(end, () => player.Play(ChestClips.Leave, () => chest.Active = false));
    }

    private static void Rise(SceneObject chest, ChestItem item, int number, int count)
    {
        var size = chest.Transform.LocalScale.Y;
        var thing = new SceneObject("Find")
        {
            Transform =
            {
                LocalPosition = chest.Transform.Position + new Vector3(0, 0.4f * size, 0),
                // Leaning back, so that the play camera sees its front.
                LocalEulerAngles = new Vector3(40, 0, 0),
                LocalScale = new Vector3(0.2f * item.Size),
            },
            Components = { new MeshRenderer(item.Model) },
        };
        chest.Scene!.Add(thing);
        // A fan over the chest, the first in its middle.
        var side = (number + 1) / 2 * (number % 2 == 0 ? 1 : -1) / MathF.Max(1, count / 2f);
        var (sin, cos) = MathF.SinCos(side * 1.05f);
        var top = chest.Transform.Position + new Vector3(sin * 2.5f, 0.9f + cos * 1.7f, 0) * size + new Vector3(0, 0.3f, 0);
        var transform = thing.Transform;
        new Sequence().EndWith(thing)
            .Append(transform.MoveTo(top, 0.34f).Eased(Ease.OutBack))
            .Join(transform.ScaleTo(item.Size, 0.3f).Eased(Ease.OutBack))
            .Join(transform.TurnBy(new Vector3(0, 360, 0), 0.62f).Eased(Ease.OutCubic))
            .Insert(0.5, transform.FlyTo(item.Goal, 0.8f, 0.42f))
            .Call(() =>
            {
                item.Landed?.Invoke();
                thing.Destroy();
            });
    }
}
