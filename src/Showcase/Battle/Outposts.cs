using System.Numerics;
using Content.Outposts;
using Engine.Scenes;
using Engine.Storage;

namespace Showcase.Battle;

/// <summary>All that helps the hero on islands.</summary>
public sealed class Outposts : OutpostExhibit
{
    protected override IEnumerable<(SceneObject Thing, Vector2 Place)> Things(Assets assets) =>
    [
        (WeaponStand.Build(assets), new(-5, -7)),
        (RecruitCamp.Build(assets, "SoldierArcher", men: 2), new(5, -8)),
        (Forge.Build(assets), new(-5, 0)),
        (TrainingCamp.Build(assets, "SoldierMilitia", men: 3), new(2, 0)),
        (SiegeBallista.Build(assets, new Vector3(0, 0, 6), new Vector3(20, 0, 16)), new(8, -2)),
    ];
}
