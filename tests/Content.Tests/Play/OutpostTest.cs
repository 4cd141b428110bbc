using Content.Levels;
using Content.Outposts;
using Game.Units;

namespace Content.Tests.Play;

/// <summary>An island with nothing but the hero and the objects that a test needs.</summary>
public abstract class OutpostTest : IDisposable
{
    /// <summary>Only exists after <see cref="OpenIsland"/>.</summary>
    protected HomePlayer Player { get; private set; } = null!;

    public void Dispose() => Player.Dispose();

    protected static SceneObject Person(Assets assets, string kind) =>
        assets.Get<Template<CharacterView>>("Prefabs/Characters/" + kind).Build().Object;

    protected static SceneObject Ballista(Assets assets) =>
        SiegeBallista.Build(assets, new Vector3(0, 0, 6), new Vector3(20, 0, 16));

    /// <param name="build">Returns the objects on the island, with their positions (x, z).</param>
    /// <param name="hasSamples">Whether there are advertisements and a store.</param>
    protected void OpenIsland(Func<Assets, IEnumerable<(SceneObject Object, Vector2 Position)>> build, bool hasSamples = false)
    {
        const string name = TestIsland.ScenePrefix + "test";
        var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        if (hasSamples)
            SampleTests.EnableSamples(loop);
        loop.Stage.Catalog.Add(name, scene => TestIsland.Build(scene, build(loop.Module<Assets>())));
        Player = new HomePlayer(loop, name);
    }

    /// <summary>The ballista can only be used after it has been built at home.</summary>
    protected void UnlockBallista() => Player.RunInFrame(() => Player.Building("BuildingBallista").SetLevel(1));
}
