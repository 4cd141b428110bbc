using Content.Clips;
using Game.Buildings;
using Game.Harvest;
using R3;

namespace Content.Moments;

/// <summary>
/// Joins a tree to its moments: it gives way to whoever strikes it, and when the rules show the stump, the tree that stood
/// on it falls. It turns about itself so that it bends the right way, and what it shows stands as it stood.
/// </summary>
/// <param name="whole">What stands there until it falls.</param>
/// <param name="falling">Its mesh meanwhile.</param>
public sealed class HarvestShow(LevelView look, SceneObject whole, Mesh falling) : SceneComponent
{
    private InteractiveObject _tree = null!;
    private int _level;

    protected override void OnStart()
    {
        _tree = Object.Parent!.Get<InteractiveObject>()!;
        _level = look.CurrentLevel;
        look.Get<StateAnimator>()!.Happened += happened =>
        {
            if (happened.Name == Verbs.Struck && _level > 0 && _tree.Harvester.Exists())
                TreeFelled.GiveWay(Object, whole, _tree.Harvester.Transform.Position);
        };
        look.OnLevelUpdate.Subscribe(level =>
        {
            if (level == 0 && _level > 0 && _tree.Harvester is { } striker && Object.IsSeen())
                Fall(striker.Transform.Position, striker.IsMainPlayer);
            // A tree that grows or falls may hide the hero at once.
            if (level != _level && Object.IsSeen())
                Loop.Module<ThingsInTheWay>().SearchAnew();
            _level = level;
        }).EndWith(this);
    }

    private void Fall(Vector3 from, bool shakesPicture)
    {
        var tree = Object.Scene!.Add(new SceneObject("Falling tree")
        {
            Transform = { LocalPosition = Transform.Position },
            Components = { new ClipPlayer() },
            Children =
            {
                new SceneObject("Mesh")
                {
                    Transform =
                    {
                        LocalRotation = whole.Transform.Rotation,
                        LocalScale = whole.Transform.WorldScale,
                    },
                    Components =
                    {
                        new MeshRenderer(falling)
                        {
                            Material = whole.Get<MeshRenderer>()!.Material,
                            Tint = whole.Get<MeshRenderer>()!.Tint,
                            // One goes on looking through it.
                            Presence = whole.Get<MeshRenderer>()!.Presence,
                        },
                    },
                },
            },
        });
        TreeFelled.Fall(tree, from, shakesPicture);
        tree.DestroyAfter(TreeFelled.Seconds + 0.7);
    }
}
