using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;
using Game.Models.Buildings;
using Game.Models.Character;
using R3;

namespace Content.Moments;

/// <summary>Joins a tree to its moment: when the rules show the stump, the tree that stood on it falls.</summary>
/// <param name="size">Of the tree that stands there.</param>
public sealed class HarvestShow(Mesh whole, Material material, float size) : SceneComponent
{
    private int _level = -1;

    protected override void OnStart()
    {
        var look = Get<LevelView>()!;
        _level = look.CurrentLevel;
        look.OnLevelUpdate.Subscribe(level =>
        {
            if (level == 0 && _level > 0 && Nearest() is { } striker)
                Fall(striker.Position);
            _level = level;
        }).EndWith(this);
    }

    private Transform? Nearest() => Loop.Stage.FindAll<CharacterView>().Where(static unit => unit.HasInit)
        .MinBy(unit => Vector3.DistanceSquared(unit.Transform.Position, Transform.Position))?.Transform;

    private void Fall(Vector3 from)
    {
        var tree = new SceneObject("Falling tree")
        {
            Transform = { LocalPosition = Transform.Position },
            Components = { new Engine.Animation.ClipPlayer() },
            Children =
            {
                new SceneObject("Mesh") { Transform = { LocalRotation = Transform.Rotation, LocalScale = new Vector3(size) }, Components = { new MeshRenderer(whole) { Material = material } } },
            },
        };
        Object.Scene!.Add(tree);
        TreeFelled.Fall(tree, from);
        tree.DestroyAfter(1.5);
    }
}
