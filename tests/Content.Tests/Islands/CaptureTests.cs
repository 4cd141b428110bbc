/*
 * Checks the scenes played when a castle falls: the gate tipping over, and the captured keep with
 * the victorious men before it. The first two tests put only a keep model on an empty stage and
 * cover each island scene. The last two use Capture, which builds a whole island, removes the
 * raiders and plays the victory. Each test lets virtual time run before it inspects the resulting
 * objects.
 */
using Content.Islands;
using Content.Models;
using Content.Models.Raiders;
using Content.Moments;
using Content.Units;
using Game.Battle;
using Game.Units;
using Game.World;

namespace Content.Tests.Islands;

public sealed class CaptureTests
{
    /// <summary>
    /// Distinct leaves one case per scene name, and the tests then take the first island with that
    /// name.
    /// </summary>
    public static TheoryData<string> Islands => [.. Island.All().Select(static island => island.Scene).Distinct()];

    [Theory]
    [MemberData(nameof(Islands))]
    public void The_gate_of_a_captured_castle_lies_in_front_of_it(string scene)
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1));
        var keep = new MeshRenderer(Island.All().First(island => island.Scene == scene).KeepModel);
        loop.Stage.Add(new SceneObject("Keep") { Components = { keep } });

        var isOpen = false;
        GateFallen.Play(keep, squad: [], () => isOpen = true);
        loop.RunVirtual(2);

        Assert.True(isOpen);
        // No gate can be split off the keep's mesh any more, which shows that it has become a
        // separate part.
        Assert.Null(KeepPieces.SeparateGate(keep.Mesh).Gate);
        // A part whose up axis points along +Z lies on its back. The limit of 0.9 allows a tilt of
        // about 26 degrees from flat.
        Assert.Contains(keep.Object.Children, static part => part.Transform.Up.Z > 0.9f);
    }

    [Theory]
    [MemberData(nameof(Islands))]
    public void A_captured_keep_still_stands_and_has_neither_the_raiders_sign_nor_their_colour(string scene)
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1));
        var island = Island.All().First(island => island.Scene == scene);
        var keep = new MeshRenderer(island.KeepModel);
        loop.Stage.Add(new SceneObject("Keep") { Components = { keep } });

        CastleCaptured.Play(keep, new Vector3(0, 0, 7), island.CurrentWeather, squad: [], standards: []);
        loop.RunVirtual(4);

        // The pieces of the split keep are recognised by mesh names that begin with the model's
        // name and a comma.
        var parts = keep.Object.GetAllInChildren<MeshRenderer>()
            .Where(part => part.Mesh.Name.StartsWith($"{island.KeepModel.Name}, ", StringComparison.Ordinal)).ToList();
        // The untouched model must contain the skull, or the next check would pass without proving
        // anything.
        Assert.Contains(ModelPieces.Skull, island.KeepModel.Pieces);
        Assert.DoesNotContain(parts, static part => part.Mesh.Pieces.Contains(ModelPieces.Skull));

        var whole = island.KeepModel.Bounds;
        // Highest point and left edge must match the whole model within a small tolerance, so the
        // keep has neither collapsed nor shifted.
        Assert.Equal(whole.Max.Y, parts.Max(static part => part.Transform.Position.Y + part.Mesh.Bounds.Max.Y), 0.35f);
        Assert.Equal(whole.Min.X, parts.Min(static part => part.Transform.Position.X + part.Mesh.Bounds.Min.X), 0.1f);
        // A colour counts as the raiders' when red leads both others by more than 0.3 and green is
        // at most 0.05 above blue. Thus (0.8, 0.2, 0.2) fails the test, while the orange (0.9,
        // 0.5, 0.2) passes.
        Assert.DoesNotContain(parts.SelectMany(static part => part.Mesh.Vertices),
            static corner => Color.FromRgba8(corner.Rgba8) is var colour
                && colour.R - 0.3f > MathF.Max(colour.G, colour.B) && colour.G <= colour.B + 0.05f);
    }

    [Theory]
    [InlineData(1)]
    // An arch and a lamp stand in front of these castles.
    [InlineData(8)]
    [InlineData(13)]
    // Its steep shores reach down into the sea like wrecks, but have to stay visible.
    [InlineData(14)]
    public void All_men_face_the_player_with_room_between_them_when_the_castle_is_seen(int number)
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1));
        var men = Capture(loop, number);
        var scene = loop.Stage.Active;

        Assert.All(men, static man => Assert.True(man.Transform.Forward.Z < -0.9f));
        // Compares each man with all the others, so any pair closer than 1.2 units fails.
        Assert.All(men, man => Assert.DoesNotContain(men, other => other != man
            && Vector3.Distance(other.Transform.Position, man.Transform.Position) < 1.2f));

        var eye = scene.Roots.First(static root => root.Name == "Victory camera").Transform.Position;
        // Aims one unit above the hero's feet, at his body, so that low ground in front of him
        // does not decide the result.
        var lineOfSight = men[0].Transform.Position + Vector3.UnitY - eye;
        var distance = lineOfSight.Length();
        // Roots with a StateAnimator are left out, so the men themselves do not count as
        // obstacles. Anything else that is visible and hit before the hero is reported by its
        // path.
        Faults.None(scene.Roots.Where(static root => root.GetInChildren<StateAnimator>() is null)
            .SelectMany(static root => root.GetAllInChildren<MeshRenderer>())
            .Where(look => IsVisible(look) && look.DistanceFrom(eye, Vector3.Normalize(lineOfSight), distance) < distance)
            .Select(static look => $"{look.Object.Path} hides the hero"));

        var looks = scene.Roots.SelectMany(static root => root.GetAllInChildren<MeshRenderer>()).ToList();
        Assert.All(looks.Where(static look => look.Ground == GroundPart.Land), static land => Assert.True(IsVisible(land)));
        // A flame must be shown exactly when its holder is. Otherwise hiding a lamp would leave
        // its fire floating in the air.
        Assert.All(looks.Where(static look => look.Mesh == CampGear.Flame && look.Object.Parent is not null),
            static flame => Assert.Equal(IsVisible(flame.Object.Parent!.Get<MeshRenderer>()!), IsVisible(flame)));

        static bool IsVisible(MeshRenderer look) => look is { Enabled: true, Object.IsActiveInHierarchy: true };
    }

    [Fact]
    public void Soldiers_stand_beside_the_hero_on_a_narrow_bridge_as_well()
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1));
        var men = Capture(loop, 6);
        // The range covers indices 1 and 2, the first two soldiers. A distance of 1 to 2 units
        // means they found room next to the hero despite the narrow ground.
        Assert.All(men[1..3], man => Assert.InRange(Vector3.Distance(man.Transform.Position, men[0].Transform.Position), 1, 2));
    }

    /// <returns>The hero and 11 soldiers, lined up in front of the castle.</returns>
    private static List<SceneObject> Capture(GameLoop loop, int number)
    {
        GameContent.AddTo(loop.Module<Assets>());
        // Numbers count from 1, so number 8 reads index 7.
        var island = Island.All()[number - 1];
        var scene = loop.Stage.Active;
        island.Build(scene, new IslandsScheme());

        // The raiders have fallen before.
        foreach (var squad in scene.Roots.Where(static root => root.Get<Squad>() is not null).ToList())
            squad.Destroy();
        loop.Module<WalkableGround>().Bake();
        var keep = scene.Roots.First(static root => root.Get<CompleteLevelTriggerZone>() is not null)
            .GetInChildren<MeshRenderer>()!;
        var gate = island.Land.OnGround(island.Gate);
        var men = Enumerable.Range(0, 12).Select(_ => scene.Add(Figures.Militia.Build())).ToList();
        // All twelve start on the same spot, so any spacing the tests find comes from the capture
        // itself.
        men.ForEach(man => man.Transform.Position = gate);

        CastleCaptured.Play(keep, gate, island.CurrentWeather, men, standards: []);
        loop.RunVirtual(0.5);
        return men;
    }
}
