using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Places;
using Content.Screens;
using Game.Harvest;

namespace Content.Buildings;

/// <summary>What grows or crumbles on a plot that nobody has used for years. It has to go first, once and for all.</summary>
internal static class Overgrowth
{
    /// <summary>Units round the middle that are lit while a mission asks the player to clear the plot.</summary>
    private const float Lit = 2.9f;

    private static readonly Color Gold = Color.Hex("#FFE27A");

    /// <summary>Before the plot, along its border, each turned a little.</summary>
    private static readonly (Vector3 Place, float Turn)[] Places =
        [(new(-2.2f, 0, -2.55f), 168), (new(0, 0, -2.59f), 356), (new(2.2f, 0, -2.55f), 190)];

    /// <summary>Along the other borders: less than the axe is for, and gone with the rest.</summary>
    private static readonly (Vector3 Place, float Turn, float Size)[] Weeds =
        [(new(-3.2f, 0, 1.6f), 20, 0.6f), (new(3.1f, 0, 0.3f), 130, 0.7f), (new(1.9f, 0, 2.1f), 250, 0.5f)];

    private static Mesh Ring => field ??= Shapes.Ring(Lit, 0.09f, 44, 4).Turn(90, 0, 0).Paint(Gold)
        .ToMesh("Clearing", Finish.Bright);

    /// <param name="kind">Thickets need an axe, walls a pickaxe.</param>
    public static Site BarredBy(this Site site, Assets assets, string kind)
    {
        var things = Places.Select((spot, index) =>
        {
            var thing = new Harvestables(assets).Make(kind, $"{site.Id} {kind} {index}");
            thing.Transform.LocalPosition = spot.Place;
            thing.Transform.LocalEulerAngles = new Vector3(0, spot.Turn, 0);
            return thing;
        }).ToArray();
        var light = Motions.Part();
        var ring = new SceneObject("Light")
        {
            Active = false,
            Transform = { LocalPosition = new Vector3(0, 0.1f, -1.9f) },
            Components = { new MeshRenderer(Ring) { CastsShadow = false, Material = Material.Plain with { Glow = Gold } }, light },
            Children =
            {
                new SceneObject("Glow")
                {
                    Components = { new Halo(Lit, Lit, Gold.WithAlpha(0.4f)) { LiesFlat = true, Flicker = 0.3f } },
                },
            },
        };
        site.Parts.AddRange(things.Select(static thing => thing.Object));
        site.Parts.Add(ring);
        var cover = new SceneObject("Weeds")
        {
            Children =
            {
                Weeds.Select(static weed => new SceneObject("Weed")
                {
                    Transform =
                    {
                        LocalPosition = weed.Place, LocalEulerAngles = new Vector3(0, weed.Turn, 0), LocalScale = new Vector3(weed.Size),
                    },
                    Components = { new MeshRenderer(Nature.Bush), HarvestClips.Animator(HarvestClips.Hit) },
                }),
            },
        };
        site.Parts.Add(cover);
        site.Roles.Add(new OcUnlockBuildingByDestroyResources
        {
            Resources = things,
            HiddenDuringConstructionRoot = cover,
            LightingCuttingAreaZindleAnimator = light,
        });
        return site;
    }

    /// <summary>It grows beside the building until that needs the room.</summary>
    /// <param name="level">The one that does.</param>
    public static Site GrowingOver(this Site site, Assets assets, string kind, Vector3 place, int level)
    {
        var thing = new Harvestables(assets).Make(kind);
        thing.Transform.LocalPosition = place;
        site.Parts.Add(thing.Object);
        site.Roles.Add(new OcResourcesDestroyByLevelUp
        {
            ResourcesDestroyByLevel = new Dictionary<int, IReadOnlyList<CollectedResource>> { [level] = [thing] },
        });
        return site;
    }
}
