/*
 * Shows the shore of the home island with water, scattered trees and a fixed camera. Build makes
 * the scene and stores the daylight module, which the two steps later use through MoveFog to draw
 * the fog nearer or push it away. The steps therefore work only after Build has run.
 */
using Content.Levels;
using Content.Models;

namespace Showcase.Drawing;

/// <summary>A beach of the home level, with foam, shallow and deep water, and trees that cast shadows.</summary>
public sealed class Shore : Exhibit
{
    /// <summary>
    /// Set in Build, and null until then despite its type.
    /// </summary>
    private Daylight _daylight = null!;

    public override string Group => "Drawing";

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Fog closes in", () => MoveFog(20, 34), 2),
        new("Fog lifts", () => MoveFog(70, 190), 2),
    ];

    public override void Build(Scene scene)
    {
        _daylight = scene.Stage.Loop.Module<Daylight>();
        var land = HomeIsland.Landscape;
        scene.Add(land.Build());
        scene.Add(new SceneObject("Sea") { Components = { new WaterSurface(land.Shore) } });
        // The fixed seed gives the same trees on each run. A skipped place draws no angle, so a
        // change to the limit below also moves the trees that follow.
        var random = new Random(5);
        for (var i = 0; i < 260; i++)
        {
            // Each coordinate lies from -40 up to, but not including, 40.
            var position = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * 80;

            // No trees in the water or close to it.
            if (land.FootingAt(position.X, position.Y) < 1.6f)
                continue;

            var models = new[] { Trees.Oak, Trees.Pine, Trees.Blossom };
            scene.Add(new SceneObject("Tree")
            {
                Transform =
                {
                    LocalPosition = land.OnGround(position), LocalEulerAngles = new Vector3(0, random.Next(360), 0),
                },
                Components = { new MeshRenderer(models[i % 3][0]) { Material = Surfaces.Leafy } },
            });
        }

        scene.Add(new SceneObject("Camera")
        {
            Transform = { LocalPosition = new Vector3(14, 18, -56), LocalEulerAngles = new Vector3(50, 0, 0) },
            Components = { new VirtualCamera() },
        });
    }

    private void MoveFog(float start, float end)
    {
        // Both limits change over the same time, so they move together, and each pair of targets
        // keeps the start below the end.
        Change.Value(() => _daylight.FogStart, start, 2, value => _daylight.FogStart = value);
        Change.Value(() => _daylight.FogEnd, end, 2, value => _daylight.FogEnd = value);
    }
}
