using System.Numerics;
using Engine.Landscapes;
using Engine.Scenes;

namespace Content.Isles;

/// <summary>An enemy island and the way through it.</summary>
/// <param name="Build">Furnishes a scene; people stand about in it only if it is told whether at the keep.</param>
/// <param name="Landing">Where one steps ashore.</param>
/// <param name="Gate">Before the keep.</param>
public sealed record IsleEntry(string Name, Func<Landscape> Land, Action<Scene, bool?> Build, Vector2 Landing, Vector2 Gate)
{
    /// <summary>Stands in the way until somebody breaks it down: the model and its place.</summary>
    public (string Model, Vector2 Place)? Barrier { get; init; }

    /// <summary>The model that is the keep.</summary>
    public required string Keep { get; init; }

    /// <summary>Who holds the island, and where.</summary>
    public required (string Unit, Vector2 Place)[] Enemies { get; init; }

    public Vector2? Barracks { get; init; }

    /// <summary>Here the hero calls to arms; else where he steps onto the beach.</summary>
    public Vector2? Battle { get; init; }

    /// <summary>Places where the way forks, and one of each to be passed.</summary>
    public Vector2[] Arms { get; init; } = [];
}

public static class Isles
{
    public static readonly IReadOnlyList<IsleEntry> All =
    [
        new("Gull Rock", () => GullRockIsle.Land, GullRockIsle.Build, new(-2, -21), new(0, 15))
        {
            Keep = "Keep of Gull Rock",
            Enemies = Raiders([new(-3, -3.6f), new(-1, -3.4f), new(-0.4f, 1)], [new(-1.9f, 12), new(1.9f, 12)], new(0, 13.4f)),
        },
        new("Driftwood Bay", () => Driftwood.Land, Driftwood.Build, new(2, -21), new(0, 15))
        {
            Keep = "Ship keep",
            Enemies = Raiders([new(0.8f, -1), new(2.8f, -1), new(0.2f, 3)], [new(-3, 13), new(1.2f, 12.6f)], new(-0.6f, 14)),
        },
        new("Mossback", () => Mossback.Land, Mossback.Build, new(-3, -21), new(0, 13.2f))
        {
            Barrier = ("Cracked wall", new(-3, -6.7f)),
            Keep = "Lodgings",
            Barracks = new(-8.6f, -13.8f),
            Enemies = Raiders([new(-1.4f, -3.4f), new(1, -1.8f), new(6.4f, 2.2f)], [new(-2, 12), new(2.4f, 12)], new(0, 13)),
        },
        new("The Twins", () => Twins.Land, Twins.Build, new(0, -21), new(0, 15))
        {
            Arms = [new(-9.6f, 0), new(9.6f, 0)],
            Battle = new(0, -15.2f),
            Keep = "Face keep",
            Enemies = Raiders([new(-10.4f, -1), new(-8.8f, -1), new(9.6f, -3)], [new(-2, 13), new(2, 13)], new(0, 14)),
        },
        new("Saltmarsh", () => Saltmarsh.Land, Saltmarsh.Build, new(-3, -21), new(0, 15))
        {
            Keep = "Mill keep",
            Enemies = Raiders([new(7.6f, 0), new(9, 0.6f), new(6.8f, 4)], [new(-2.6f, 12.6f), new(1.4f, 14)], new(0, 14.4f)),
        },
        new("Ember Cove", () => Ember.Land, Ember.Build, new(0, -21), new(0, 15))
        {
            Keep = "Crater keep",
            Enemies = Raiders([new(-1.2f, -8), new(-1.6f, -1), new(-0.4f, 1)], [new(-1.4f, 9.6f), new(1.4f, 9.6f)], new(0, 13)),
        },
        new("Old Quay", () => OldQuay.Land, OldQuay.Build, new(-3, -15.8f), new(0, 15))
        {
            Barrier = ("Harbour doors", new(3.8f, -2.6f)),
            Battle = new(4, -11),
            Keep = "Light keep",
            Enemies = Raiders([new(2.8f, 1), new(5, 1), new(-2, 6)], [new(-2.6f, 13), new(2, 13)], new(0, 14)),
        },
        new("Thornwood", () => Thornwood.Land, Thornwood.Build, new(-2, -21), new(0, 15))
        {
            Barrier = ("Thorn hedge", new(1.2f, -8.3f)),
            Keep = "Stump keep",
            Enemies = Raiders([new(-4.4f, -4.6f), new(-3, -2.6f), new(1.4f, -5)], [new(-1.9f, 12.4f), new(1.4f, 12.4f)], new(0, 13.4f)),
        },
        new("Stormhold", () => Storm.Land, Storm.Build, new(-2, -21), new(0, 15))
        {
            Keep = "Storm castle",
            Enemies = Raiders([new(-2.9f, -6.4f), new(-1, -6.4f), new(-1.4f, 0.6f)], [new(-1.9f, 12), new(1.4f, 12)], new(0, 13.4f)),
        },
        new("Crown Isle", () => Crown.Land, Crown.Build, new(-3, -21), new(0, 13))
        {
            Keep = "Crown keep",
            Enemies = Raiders([new(-2.8f, -3), new(2.4f, 0), new(7.6f, 1)], [new(-2, 11), new(2, 11)], new(0, 12.6f)),
        },
    ];

    /// <param name="way">Who stands on the way.</param>
    /// <param name="gate">Who stands before the keep.</param>
    private static (string, Vector2)[] Raiders(Vector2[] way, Vector2[] gate, Vector2 hunter) =>
        [.. way.Concat(gate).Select(static place => ("EnemyRaider", place)), ("EnemyHunter", hunter)];
}
