using System.Numerics;
using Content.Places;
using Engine.Storage;
using Game.ObjectComponents.Buildings;

namespace Content.Buildings;

/// <summary>What grows or crumbles on a plot that nobody has used for years. It has to go first, once and for all.</summary>
internal static class Barriers
{
    private static readonly Vector3[] Places = [new(-1.6f, 0, -1.5f), new(0.1f, 0, -2), new(1.7f, 0, -1.4f)];

    /// <param name="kind">Thickets need an axe, walls a pickaxe.</param>
    public static Site BarredBy(this Site site, Assets assets, string kind)
    {
        var things = Places.Select((place, index) =>
        {
            var thing = new Harvestables(assets).Make(kind, $"{site.Id} {kind} {index}");
            thing.Transform.LocalPosition = place;
            thing.Transform.LocalEulerAngles = new Vector3(0, index * 140, 0);
            return thing;
        }).ToArray();
        site.Parts.AddRange(things.Select(static thing => thing.Object));
        site.Roles.Add(new OcUnlockBuildingByDestroyResources { Resources = things });
        return site;
    }
}
