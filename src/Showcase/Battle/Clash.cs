/*
 * Lines up eight squads of five soldiers against eight bands of five raiders on a test island. The
 * soldiers come from one AutomaticSquads component, while the raiders are built one by one from
 * their prefabs. The picture is timed from that component's delay, so it follows when the delay
 * changes.
 */
using Content.Levels;
using Game.Units;

namespace Showcase.Battle;

/// <summary>
/// Forty soldiers against forty raiders, more than on any island. Shows whether large battles are still easy to follow.
/// </summary>
public sealed class Clash : OutpostExhibit
{
    /// <summary>Seconds until the armies have met.</summary>
    public override float PictureAfter => AutomaticSquads.DelaySeconds + 3.2f;

    protected override IEnumerable<(SceneObject Object, Vector2 Position)> CreateObjects(Assets assets)
    {
        var squads = new AutomaticSquads("SoldierMilitia2", squadCount: 8, soldierCount: 5);
        yield return (new SceneObject("Army") { Components = { squads } }, new(0, -15));
        for (var i = 0; i < 8; i++)
        {
            var column = i % 4;
            var row = i / 4;
            // The order of the arms matters little, as they do not overlap: one brute band at the
            // first place, hunters in the last column of both rows, and raiders in the other five
            // places.
            var kind = (row, column) switch
            {
                (0, 0) => "EnemyBrute",
                (_, 3) => "EnemyHunter",
                _ => "EnemyRaider",
            };
            yield return (CreateBand(assets, kind), new(column * 5 - 7.5f, -3 + row * 5));
        }
    }

    private static SceneObject CreateBand(Assets assets, string kind)
    {
        // Each band gets a Squad of its own, so the eight bands are separate groups.
        var band = new SceneObject("Band") { Components = { new Squad() } };
        for (var i = 0; i < 5; i++)
        {
            var raider = assets.Get<Template<CharacterView>>("Prefabs/Characters/" + kind).Build();
            // Three raiders stand in the first row and two in the second; the last one, with i =
            // 4, stands at (1.3, 1.3).
            raider.Transform.LocalPosition = new Vector3(i % 3 * 1.3f, 0, i / 3 * 1.3f);
            raider.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
            band.Children.Add(raider.Object);
        }

        return band;
    }
}
