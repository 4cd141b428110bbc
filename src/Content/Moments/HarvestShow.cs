using Content.Clips;
using Game.Buildings;
using Game.Harvest;
using R3;

namespace Content.Moments;

/// <summary>
/// Plays the moments of a tree: it bends when it is hit, and falls when the game logic replaces it with a stump. The
/// object itself turns to bend in the right direction, while the visible tree keeps its rotation.
/// </summary>
/// <param name="standingTree">The tree that is visible until it falls.</param>
/// <param name="fallingMesh">The mesh of the falling tree.</param>
public sealed class HarvestShow(LevelView levelView, SceneObject standingTree, Mesh fallingMesh) : SceneComponent
{
    private InteractiveObject _tree = null!;
    private int _level;

    protected override void OnStart()
    {
        _tree = Object.Parent!.Get<InteractiveObject>()!;
        _level = levelView.CurrentLevel;
        levelView.Get<StateAnimator>()!.EventReached += clipEvent =>
        {
            if (clipEvent.Name == ObjectClips.Struck && _level > 0 && _tree.Harvester.Exists())
                TreeFelled.Bend(Object, standingTree, _tree.Harvester.Transform.Position);
        };

        levelView.OnLevelUpdate.Subscribe(level =>
        {
            if (level == 0 && _level > 0 && _tree.Harvester is { } harvester && Object.IsSeen())
                Fall(harvester.Transform.Position, harvester.IsMainPlayer);

            // A tree that grows or falls changes what hides the hero.
            if (level != _level && Object.IsSeen())
                Loop.Module<Occluders>().SearchAnew();
            _level = level;
        }).EndWith(this);
    }

    private void Fall(Vector3 harvesterPosition, bool shakesScreen)
    {
        var renderer = standingTree.Get<MeshRenderer>()!;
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
                        LocalRotation = standingTree.Transform.Rotation,
                        LocalScale = standingTree.Transform.WorldScale,
                    },
                    Components =
                    {
                        new MeshRenderer(fallingMesh)
                        {
                            Material = renderer.Material,
                            Tint = renderer.Tint,
                            // If it was transparent because it hid the hero, it stays so.
                            Visibility = renderer.Visibility,
                        },
                    },
                },
            },
        });
        TreeFelled.Fall(tree, harvesterPosition, shakesScreen);
        tree.DestroyAfter(TreeFelled.Seconds + 0.7);
    }
}
