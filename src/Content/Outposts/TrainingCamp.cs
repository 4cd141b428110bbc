using Content.Buildings;
using Content.Effects;
using Content.Models;
using Content.Units;
using Engine.Scenes;
using Engine.Storage;
using Game.Models.Character;
using Game.ObjectComponents.Buildings;

namespace Content.Outposts;

/// <summary>A barracks that trains one soldier after the other, and the ground before it where they gather.</summary>
public static class TrainingCamp
{
    /// <param name="soldier">A kind of unit: "SoldierMilitia2".</param>
    public static SceneObject Build(Assets assets, string soldier, int men)
    {
        var squad = Squads.Formation(men, default, turn: 0);
        var ground = new OcProduce { SquadFormationRoot = new SceneObject("Grounds") { Children = { squad.Object } } };
        var door = new SceneObject("Door").At(0, -2.2f);
        return new SceneObject("Training camp")
        {
            Children =
            {
                Outpost.Build("GatheringGround", [], [ground], [ground.SquadFormationRoot]).At(3.6f, 0),
                Outpost.Build("TrainingCamp", [Outpost.Solid(Barracks.Militia[1])], [new OcProductionCharacter
                {
                    ProduceZone = ground,
                    AutoProduction = true,
                    ProductionInterval = 5,
                    MaxUnits = [men],
                    Characters = [assets.Get<Template<CharacterView>>(UnitTemplates.Folder + soldier)],
                    SpawnPoint = door.Transform,
                    VfxSpawnCharacter = MomentEffects.SmallThud,
                }], [door]),
            },
        };
    }
}
