using Content.Clips;
using Content.Models;
using Engine.Animation;
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Units;

/// <summary>A cushion on four legs. Its clips know the parts by the names below.</summary>
public static class Sheep
{
    public const string Body = "Body";
    public const string Head = "Head";
    public const string FrontLeft = "FrontLeft";
    public const string FrontRight = "FrontRight";
    public const string BackLeft = "BackLeft";
    public const string BackRight = "BackRight";

    /// <summary>From here on it is out of the picture, with its shadow.</summary>
    private const float ViewRadius = 2;

    public static SceneObject Build(bool isShorn = false)
    {
        var sheep = new SceneObject("Sheep")
        {
            Components =
            {
                new StateAnimator
                {
                    new AnimatorLayer("Body")
                    {
                        new("idle", SheepClips.Graze) { Blend = 0.4f },
                        new("walk", SheepClips.Trot) { While = Condition.Above(FigureAnimator.Speed, 0.05f) },
                        new("focus", HarvestClips.Focus),
                        new("objectHit", SheepClips.Shorn),
                        new("objectRespawn", HarvestClips.Respawn) { Blend = 0 },
                        new("hide", HarvestClips.Hide) { Blend = 0, Stays = true },
                    },
                },
            },
            Children =
            {
                Part(Body, isShorn ? Nature.ShornSheepBody : Nature.SheepBody, 0, 0.18f, 0,
                    Part(Head, Nature.SheepHead, 0, 0.4f, 0.46f)),
                Part(FrontLeft, Nature.SheepLeg, -0.17f, 0.26f, 0.24f),
                Part(FrontRight, Nature.SheepLeg, 0.17f, 0.26f, 0.24f),
                Part(BackLeft, Nature.SheepLeg, -0.17f, 0.26f, -0.26f),
                Part(BackRight, Nature.SheepLeg, 0.17f, 0.26f, -0.26f),
            },
        };
        sheep.Get<StateAnimator>()!.ViewRadius = ViewRadius;
        return sheep;
    }

    private static SceneObject Part(string name, Mesh mesh, float x, float y, float z, SceneObject? child = null)
    {
        var part = new SceneObject(name)
        {
            Transform = { LocalPosition = new(x, y, z) },
            Components = { new MeshRenderer(mesh) { Roams = true } },
        };
        if (child is not null)
            part.Children.Add(child);
        return part;
    }
}
