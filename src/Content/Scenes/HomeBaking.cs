using System.Reflection;
using Content.Buildings;
using Content.Islands;
using Content.Levels;
using Content.Models;
using Content.Models.Ships;
using Content.Units;

namespace Content.Scenes;

/// <summary>
/// Makes the ground and the models of the home base on all cores. A program that begins with it before it opens its
/// window finds them done when the title is shown.
/// </summary>
public static class HomeBaking
{
    private static readonly Lazy<Task> Work = new(static () => Task.Run(static () => Parallel.Invoke([.. Steps()])));

    public static void Begin() => _ = Work.Value;

    /// <summary>The level can't be built without them, so the caller waits.</summary>
    internal static void Finish() => Work.Value.GetAwaiter().GetResult();

    /// <summary>Nobody waits for it, but without it the first look at the map would stumble.</summary>
    internal static void BakeMap() => Background.Run(nameof(BakeMap), static () =>
    {
        foreach (var island in Island.All())
            _ = island.FromAfar;
    });

    /// <summary>What takes longest comes first.</summary>
    private static IEnumerable<Action> Steps() =>
    [
        // The title and the clouds show them.
        static () => Postcard.Build(),
        static () => _ = Castle.Crown,
        static () => _ = Fleet.Distant,
        static () => _ = Fleet.Moored,
        static () =>
        {
            HomeHolm.Landscape.Bake();
            _ = HomeDressing.Paving;
        },
        static () => _ = HomeFurniture.Afloat,
        static () => _ = HomeLife.Clouds,
        .. new[] { Figures.Warden, Figures.Trader, Figures.Knight }.Union(HomeFolk.Looks).Union(Townsfolk.Buyers)
            .Select(static figure => (Action)figure.Bake),
        // Each plot shows a small model of its building from the start.
        .. HomeLooks.All.Values.Distinct().Select(static model => Baker(model, 1)),
        .. new[] { Trees.Oak, Trees.Pine, Trees.Blossom, Nature.Rock, Nature.Vein }
            .SelectMany(static model => Enumerable.Range(0, 4).Select(stage => Baker(model, stage))),
        .. Enumerable.Range(0, 4).Select(static piece => Baker(CastleTerrace.Wall, piece)),
        .. new[] { typeof(CastleTerrace), typeof(Garden), typeof(Goods), typeof(Groundwork), typeof(Harbour),
            typeof(Homestead), typeof(Islets), typeof(Meadow), typeof(Nature), typeof(Pond), typeof(Props) }
            .SelectMany(static group => group.GetProperties(BindingFlags.Static | BindingFlags.Public))
            .Where(static model => model.PropertyType == typeof(Mesh))
            .Select(static model => (Action)(() => model.GetValue(null))),
    ];

    private static Action Baker(StagedModel model, int step) => () => _ = model[step];
}
