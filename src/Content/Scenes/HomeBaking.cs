using System.Reflection;
using Content.Buildings;
using Content.Islands;
using Content.Levels;
using Content.Models;
using Content.Models.Ships;
using Content.Units;

namespace Content.Scenes;

/// <summary>
/// Creates the ground and the models of the home island in parallel. If this is started before the window is opened, it is
/// finished by the time the title is visible.
/// </summary>
public static class HomeBaking
{
    /// <summary>Classes whose properties are models that the home island needs.</summary>
    private static readonly Type[] ModelGroups =
    [
        typeof(CastleTerrace), typeof(Garden), typeof(Goods), typeof(Groundwork), typeof(Harbour), typeof(Homestead),
        typeof(Islets), typeof(Meadow), typeof(Nature), typeof(Pond), typeof(Props),
    ];

    private static readonly Lazy<Task> Work = new(static () => Task.Run(static () => Parallel.Invoke([.. Jobs()])));

    public static void Begin() => _ = Work.Value;

    /// <summary>Waits until everything is finished, since the level needs it.</summary>
    internal static void Finish() => Work.Value.GetAwaiter().GetResult();

    /// <summary>
    /// Creates the models of the map in the background. Otherwise the game would stutter when the map is opened for the
    /// first time.
    /// </summary>
    internal static void BakeMap() => Background.Run(nameof(BakeMap), static () =>
    {
        foreach (var island in Island.All())
            _ = island.FromAfar;
    });

    /// <summary>Returns the jobs that run in parallel. They are sorted by duration, the longest first.</summary>
    private static IEnumerable<Action> Jobs() =>
    [
        // These are visible on the title screen and behind the clouds of the loading screen.
        static () => Postcard.Build(),
        static () => _ = Castle.Crown,
        static () => _ = Fleet.Distant,
        static () => _ = Fleet.Moored,
        static () =>
        {
            HomeIsland.Landscape.Bake();
            _ = HomeDecorations.Paving;
        },
        static () => _ = HomeFurniture.Afloat,
        static () => _ = HomeLife.Clouds,
        .. new[] { Figures.Warden, Figures.Trader, Figures.Knight }.Union(HomeIslanders.Looks).Union(Townsfolk.Buyers)
            .Select(static figure => (Action)figure.Bake),
        // Each building plot shows a small model of its building from the start.
        .. HomeLooks.All.Values.Distinct().Select(static model => BakeStage(model, 1)),
        .. new[] { Trees.Oak, Trees.Pine, Trees.Blossom, Nature.Rock, Nature.Vein }
            .SelectMany(static model => Enumerable.Range(0, 4).Select(stage => BakeStage(model, stage))),
        .. Enumerable.Range(0, 4).Select(static piece => BakeStage(CastleTerrace.Wall, piece)),
        .. ModelGroups.SelectMany(static group => group.GetProperties(BindingFlags.Static | BindingFlags.Public))
            .Where(static model => model.PropertyType == typeof(Mesh))
            .Select(static model => (Action)(() => model.GetValue(null))),
    ];

    private static Action BakeStage(StagedModel model, int step) => () => _ = model[step];
}
