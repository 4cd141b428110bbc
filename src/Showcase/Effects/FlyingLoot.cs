/*
 * Shows twelve pieces of loot flying in an endless loop from the middle of the scene to the
 * counter in the upper right corner. Prepare creates the scene and gives each piece a mesh, a
 * trail and a Flight with its own phase, while Make supplies the counter. Flight works out the
 * position from the clock on each update and keeps no progress of its own.
 */
using System.Numerics;
using Content.Models;
using Content.Theme;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Effects;
using Engine.Scenes;
using Engine.Ui;
using Showcase.Widgets;

namespace Showcase.Effects;

/// <summary>Loot on its way from the world to a panel: a layer of its own keeps it above the UI.</summary>
public sealed class FlyingLoot : UiExhibit
{
    public override string Group => "Effects";

    public override float PictureAfter => 2;

    protected override void Prepare(Scene scene)
    {
        Showroom.Furnish(scene, 8, 1);
        scene.Add(new SceneObject("Chest")
        {
            Components = { new MeshRenderer(Trees.Oak[Trees.Stump]) },
            Transform = { LocalScale = new Vector3(1.6f) },
        });
        Mesh[] goods = [Goods.Coin, Goods.Gem, Goods.Crown, Goods.Apple, Goods.Wood, Goods.StarBadge];
        // Six meshes for twelve pieces means that each appears twice. Phases a twelfth apart
        // spread the pieces evenly along the path.
        for (var i = 0; i < 12; i++)
        {
            scene.Add(new SceneObject("Loot")
            {
                Layer = RenderLayers.AboveUi,
                Transform = { LocalScale = new Vector3(1.5f) },
                Components =
                {
                    new MeshRenderer(goods[i % goods.Length]), new Flight { Phase = i / 12f },
                    new Trail { Width = 0.3f, Seconds = 0.25f, Color = Color.White.WithAlpha(0.6f) },
                },
            });
        }
    }

    protected override SceneComponent Make() => new Box().Stretched().With(
        Panels.Counter(Labels.Sign(Signs.Star, 90, Tone.Reward.Color), Labels.Number("12.3K", 54)).At(Side.TopRight));

    /// <summary>From the middle to the upper right corner of the picture, again and again.</summary>
    private sealed class Flight : SceneComponent
    {
        public float Phase { get; init; }

        protected override void OnUpdate()
        {
            // One trip takes 2 units of clock time. With a phase of 0.25 and a time of 1, part is
            // 0.75.
            var part = (float)((Clock.Time * 0.5 + Phase) % 1);
            // At the start of a trip the piece jumps back from the panel, and clearing the trail
            // keeps that jump from drawing a streak across the picture.
            if (part < 0.05f)
                Get<Trail>()!.Clear();
            var view = Loop.Module<MainCamera>().View;
            // Taken from the screen size on each update, so the target follows a change of window
            // or camera.
            var panel = view.ScreenToWorld(view.ScreenSize * new Vector2(0.95f, 0.94f), 11);
            var start = new Vector3(0, 0.6f, 0);
            var arc = view.ScreenToWorld(view.ScreenSize * new Vector2(0.45f, 0.95f), 12);
            // Nested blends form a quadratic curve that is pulled towards arc without reaching it:
            // halfway, the weights are 0.25 start, 0.5 arc and 0.25 panel.
            Transform.Position = Vector3.Lerp(Vector3.Lerp(start, arc, part), Vector3.Lerp(arc, panel, part), part);
            Transform.LocalEulerAngles = new Vector3(20, part * 720, 0);
        }
    }
}
