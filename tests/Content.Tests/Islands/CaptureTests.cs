using System.Numerics;
using Content.Islands;
using Content.Moments;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;

namespace Content.Tests.Islands;

public sealed class CaptureTests
{
    public static TheoryData<string> Islands => [.. Island.All().Select(static island => island.Scene).Distinct()];

    [Theory]
    [MemberData(nameof(Islands))]
    public void A_captured_keep_still_stands_and_has_nothing_of_the_raiders_colour(string scene)
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1));
        var island = Island.All().First(island => island.Scene == scene);
        var keep = new MeshRenderer(island.Stronghold);
        loop.Stage.Add(new SceneObject("Keep") { Components = { keep } });

        CastleCaptured.Play(keep, new Vector3(0, 0, 7), island.Sky, [], []);
        loop.RunVirtual(4);

        var parts = keep.Object.GetAllInChildren<MeshRenderer>()
            .Where(part => part.Mesh.Name.StartsWith($"{island.Stronghold.Name}, ", StringComparison.Ordinal)).ToList();
        var whole = island.Stronghold.Bounds;
        Assert.Equal(whole.Max.Y, parts.Max(static part => part.Transform.Position.Y + part.Mesh.Bounds.Max.Y), 0.35f);
        Assert.Equal(whole.Min.X, parts.Min(static part => part.Transform.Position.X + part.Mesh.Bounds.Min.X), 0.1f);
        Assert.DoesNotContain(parts.SelectMany(static part => part.Mesh.Vertices),
            static corner => Color.FromRgba8(corner.Rgba8) is var colour
                && colour.R - 0.3f > MathF.Max(colour.G, colour.B) && colour.G <= colour.B + 0.05f);
    }
}
