using System.Numerics;
using Content.Clips;
using Content.Effects;
using Content.Models;
using Engine.Animation;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;

namespace Content.Moments;

/// <summary>What lies in a chest.</summary>
/// <param name="Goal">Where it belongs: a counter of the window, the hero.</param>
/// <param name="Landed">Told when it is there.</param>
public sealed record ChestItem(Mesh Model, float Size, Func<Vector3> Goal, Action? Landed = null);

/// <summary>
/// It hops, strains and bursts; the things rise into a fan, each is looked at, and each flies to its place.
/// </summary>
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
                Transform = { LocalPosition = Props.ChestHinge },
                Components = { new MeshRenderer(lid ?? Props.ChestLid) },
            },
        },
    };

    public static void Play(SceneObject chest, IReadOnlyList<ChestItem> items)
    {
        var (place, size) = (chest.Transform.Position, chest.Transform.LocalScale.Y);
        var moment = new Moment(chest)
            .At(0).Do(chest, ChestClips.Open).Sound("ChestHops")
            .At(ChestClips.Lands).Show(MomentEffects.SmallThud, place, size * 0.8f)
            .At(ChestClips.Strains).Show(MomentEffects.Glimmer, place, size).Sound("ChestStrains")
            .At(ChestClips.Bursts).Show(MomentEffects.ChestBurst, place, size).Quake(0.1f, 0.25f).Sound("ChestOpen")
            .In(0.05);
        for (var i = 0; i < items.Count; i++)
        {
            var (item, number) = (items[i], i);
            moment.Call(() => Rise(chest, item, number, items.Count)).In(Spacing);
        }

        moment.In(0.6).Dismiss(chest, ChestClips.Leave).Sound("ChestHops");
    }

    /// <summary>
    /// Takes the place of one that stood there closed, and is gone after a while. What was in it is for others to show.
    /// </summary>
    public static void Burst(SceneObject closed)
    {
        var chest = Make();
        (chest.Transform.LocalPosition, chest.Transform.LocalEulerAngles, chest.Transform.LocalScale) =
            (closed.Transform.Position, closed.Transform.EulerAngles, closed.Transform.LocalScale);
        closed.Scene!.Add(chest);
        new Moment(chest)
            .At(0).Do(chest, ChestClips.Burst).Sound("ChestOpen").Quake(0.1f, 0.25f)
            .Show(MomentEffects.ChestBurst, chest.Transform.Position, chest.Transform.LocalScale.Y)
            .At(1.5).Dismiss(chest, ChestClips.Leave).Sound("ChestHops")
            .In(ChestClips.Leave.Seconds + 0.1).Call(chest.Destroy);
    }

    private static void Rise(SceneObject chest, ChestItem item, int number, int count)
    {
        var size = chest.Transform.LocalScale.Y;
        var thing = chest.Scene!.Add(new SceneObject("Find")
        {
            Transform =
            {
                LocalPosition = chest.Transform.Position + new Vector3(0, 0.4f * size, 0),
                // Leaning back, so that the play camera sees its front.
                LocalEulerAngles = new Vector3(40, 0, 0),
                LocalScale = new Vector3(0.7f * item.Size),
            },
            Components = { new MeshRenderer(item.Model) },
        });
        // A fan over the chest, the first in its middle.
        var side = (number + 1) / 2 * (number % 2 == 0 ? 1 : -1) / MathF.Max(1, count / 2f);
        var (sin, cos) = MathF.SinCos(side * 1.05f);
        var top = chest.Transform.Position + new Vector3(sin * 2.5f, 0.9f + cos * 1.7f, 0) * size + new Vector3(0, 0.3f, 0);
        new Sequence().EndWith(thing)
            .Append(thing.Transform.MoveTo(top, 0.34f).Eased(Ease.OutBack))
            .Join(thing.Transform.PopTo(item.Size))
            .Join(thing.Transform.TurnBy(new Vector3(0, 360, 0), 0.62f).Eased(Ease.OutCubic))
            .Insert(0.5, thing.Transform.FlyTo(item.Goal, 0.8f, 0.42f, 0.6f, Ease.InQuad))
            .Call(() =>
            {
                item.Landed?.Invoke();
                thing.Destroy();
            });
    }
}
