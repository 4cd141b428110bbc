/*
 * Combines each enemy building with each damage stage and hands the resulting meshes to the
 * gallery, building by building.
 */
using Content.Models.Raiders;
using Content.Moments;

namespace Showcase.Models;

/// <summary>Enemy buildings, intact and in all stages of damage.</summary>
public sealed class DamagedBuildings() : ModelGallery(GetAllStages, columns: 6)
{
    public static IEnumerable<Mesh> Whole => Buildings.Select(static building => building.Mesh);

    private static readonly (Mesh Mesh, bool IsManned)[] Buildings =
    [
        (CampGear.Tent(0), false), (CampGear.Tent(1), false), (CampGear.Infirmary, false), (Barriers.Barricade, false),
        (Palisades.Watchtower, true), (StormCastles.Tower, true), (StormCastles.WarTower, false), (SporeKeeps.Tower, true),
    ];

    /// <summary>
    /// The range starts at 0 and includes Stages itself, so a building yields Stages + 1 meshes. A
    /// building fills exactly one row of six columns if Stages is 5.
    /// </summary>
    private static IEnumerable<Mesh> GetAllStages() =>
        from building in Buildings
        from stage in Enumerable.Range(0, DamagedModels.Stages + 1)
        select DamagedModels.Of(building.Mesh, stage, building.IsManned);
}
