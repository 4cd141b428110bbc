using Content.Clips;
using Game.Buildings;
using Game.Harvest;
using R3;

namespace Content.Moments;

/// <summary>
/// Plays the moments of a tree: it bends when it is hit, and falls when the game logic replaces it with a stump. The
/// object itself turns to bend in the right direction, while the visible tree keeps its rotation.
/// </summary>
/// <param name="whole">The tree that is visible until it falls.</param>
/// <param name="falling">The mesh of the falling tree.</param>
public sealed class HarvestShow(LevelView look, SceneObject whole, Mesh falling) : SceneComponent
{
    private InteractiveObject _tree = null!;
    private int _level;

    protected override void OnStart()
    {
        _tree = Object.Parent!.Get<InteractiveObject>()!;
        _level = look.CurrentLevel;
        look.Get<StateAnimator>()!.EventReached += clipEvent =>
        {
            if (clipEvent.Name == ObjectClips.Struck && _level > 0 && _tree.Harvester.Exists())
                TreeFelled.GiveWay(Object, whole, _tree.Harvester.Transform.Position);
        };
        look.OnLevelUpdate.Subscribe(level =>
        {
            if (level == 0 && _level > 0 && _tree.Harvester is { } striker && Object.IsSeen())
                Fall(striker.Transform.Position, striker.IsMainPlayer);

            // A tree that grows or falls changes what hides the hero.
            if (level != _level && Object.IsSeen())
                Loop.Module<Occluders>().SearchAnew();
            _level = level;
        }).EndWith(this);
    }

    private void Fall(Vector3 from, bool shakesScreen)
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
                            // If it was transparent because it hid the hero, it stays so.
                            Visibility = whole.Get<MeshRenderer>()!.Visibility,
                        },
                    },
                },
            },
        });
        TreeFelled.Fall(tree, from, shakesScreen);
        tree.DestroyAfter(TreeFelled.Seconds + 0.7);
    }
}
