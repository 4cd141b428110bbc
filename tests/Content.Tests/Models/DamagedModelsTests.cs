/*
 * Compares intact buildings with their damaged versions at stages 1 and 2, corner by corner. At
 * least one corner has to move by more than 0.1. The three sides of each triangle must keep their
 * lengths within 0.001, so pieces may shift and turn but not stretch.
 */
using Content.Models.Raiders;
using Content.Moments;

namespace Content.Tests.Models;

public class DamagedModelsTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Damage_displaces_parts_of_a_building_but_never_bends_them(int stage)
    {
        foreach (var whole in (Mesh[])[CampGear.Tent(0), CampGear.Infirmary, Palisades.Watchtower, StormCastles.WarTower])
        {
            var broken = DamagedModels.Of(whole, stage, isManned: whole == Palisades.Watchtower);

            // The triangles of holes and rubble are stored before those of the original mesh.
            var old = PlacesOf(whole);
            // Counting from the end skips the added corners: of 360 new indices for 300 old ones,
            // the last 300 are compared.
            var now = PlacesOf(broken)[^whole.Indices.Length..];

            Assert.Contains(old.Zip(now), static corner => Vector3.Distance(corner.First, corner.Second) > 0.1f);
            for (var i = 0; i < old.Length; i += 3)
            {
                Assert.Equal(Vector3.Distance(old[i], old[i + 1]), Vector3.Distance(now[i], now[i + 1]), 0.001f);
                Assert.Equal(Vector3.Distance(old[i], old[i + 2]), Vector3.Distance(now[i], now[i + 2]), 0.001f);
                Assert.Equal(Vector3.Distance(old[i + 1], old[i + 2]), Vector3.Distance(now[i + 1], now[i + 2]), 0.001f);
            }
        }
    }

    private static Vector3[] PlacesOf(Mesh mesh) => [.. mesh.Indices.Select(corner => mesh.Vertices[corner].Position)];
}
