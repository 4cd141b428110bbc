using System.Numerics;
using Content.Models;
using Content.Moments;
using Engine.Scenes;

namespace Showcase.Moments;

/// <summary>Stands in for the rules, which have arrows of their own.</summary>
internal static class Arrows
{
    public static void Loose(SceneObject archer, SceneObject target, bool isOurs, Action arrive) => Shots.Loose(archer.Scene!,
        archer.Transform.Position + new Vector3(0, 0.95f, 0) + archer.Transform.Forward * 0.5f,
        () => target.Transform.Position + new Vector3(0, 0.8f, 0), isOurs ? Palette.Gold : Palette.Crimson.Shade(1.3f),
        1.15f, 15, arrive);
}
