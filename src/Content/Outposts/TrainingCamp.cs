using Content.Buildings;
using Content.Effects;
using Content.Models;
using Content.Places;
using Content.Theme;
using Content.Units;
using Game.Battle;
using Game.Goods;
using Game.Units;
using Game.World;

namespace Content.Outposts;

/// <summary>A barracks that trains one soldier after the other, and the ground before it where they gather.</summary>
public static class TrainingCamp
{
    /// <param name="soldiers">Kinds of units: "SoldierMilitia2". Better ones follow for who pays for their training.</param>
    /// <param name="price">Of each of them: they would come without end.</param>
    /// <param name="id">Under which the saved game knows what they have learned.</param>
    public static SceneObject Build(Assets assets, IEnumerable<string> soldiers, int men, CurrencyAmount? price = null,
        string id = "TrainingCamp")
    {
        var squad = Squads.Formation(men, default, turn: 0);
        var parade = ZoneStone.Area("Squad ground", new TriggerZone(), new Vector2(4, 3.5f), new(0, -1));
        var camera = new VirtualCamera { Glide = 0.8f };
        // Face to face with the front row.
        var portrait = new SceneObject("Portrait")
        {
            Transform = { LocalPosition = new Vector3(0, 4.4f, -10), LocalEulerAngles = new Vector3(20, 0, 0) },
            Components = { camera },
            Active = false,
        };
        var ground = new OcProduce
        {
            SquadFormationRoot = new SceneObject("Grounds") { Children = { squad.Object } },
            TriggerZoneActivate = parade,
            VirtualCamera = camera,
        };
        var door = new SceneObject("Door").At(0, -2.2f);
        var zone = ZoneKinds.Of(Signs.People, Tone.Buy, "Training zone");
        var (progress, sign) = Squads.NextSoldier();
        var barracks = new OcProductionCharacter
        {
            CanvasProgressBar = progress,
            ProduceZone = ground,
            AutoProduction = true,
            ProductionInterval = 5,
            MaxUnits = [men],
            Price = price,
            Characters = [.. soldiers.Select(kind => assets.Get<Template<CharacterView>>(UnitTemplates.Folder + kind))],
            SpawnPoint = door.Transform,
            VfxSpawnCharacter = MomentEffects.SmallThud,
        };
        return new SceneObject("Training camp")
        {
            Children =
            {
                Outpost.Build("GatheringGround", [], [ground], [ground.SquadFormationRoot, sign, parade.Object, portrait]).At(3.6f, 0),
                Outpost.Build(id, [Outpost.Solid(Barracks.Militia[1])],
                    [barracks, new OcUnitUpgrade { ActivateTriggerZone = zone, ProductionCharacters = [barracks] }],
                    [door, zone.Object.At(-0.4f, -3.6f)]),
            },
        };
    }
}
