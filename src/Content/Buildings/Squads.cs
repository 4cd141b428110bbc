using Content.Effects;
using Content.Places;
using Content.Units;
using Game.Battle;
using Game.Buildings;
using Game.Entities;
using Game.Tables;
using Game.Units;

namespace Content.Buildings;

/// <summary>Creates barracks with the muster ground of their squad, and the squads that land on other islands.</summary>
internal sealed class Squads(Assets assets)
{
    private const int RowLength = 3;
    private const float Spacing = 1.15f;

    /// <summary>Size of the muster ground, in world units. It has space for three rows of three.</summary>
    private const float GroundWidth = 3.9f;
    private const float GroundDepth = 3.4f;

    /// <summary>
    /// Seconds between two soldiers. They are trained again at each start of the level, and the player may sail at once: the
    /// hero returns from the islands right beside his ship.
    /// </summary>
    private const float TrainingInterval = 0.15f;

    /// <param name="doorPosition">Position of the zone in which it is paid for. By default in front of the building.</param>
    public BuildingPlan CreateBarracks(string id, Vector3? doorPosition = null)
    {
        var door = new SceneObject("Door") { Transform = { LocalPosition = new Vector3(0, 0, -2.6f) } };

        // The centre of the front row, beside the building at its largest level.
        var groundPosition = new Vector3((HomeLooks.GroundOf(id).X + GroundWidth) / 2, 0, -0.6f);
        var paradeGround = ZoneKinds.Parade("Squad ground", GroundWidth, GroundDepth);
        paradeGround.Transform.LocalPosition = groundPosition + new Vector3(0, 0, (GroundDepth - Spacing) / 2);

        var squad = CreateSquad(Troop.Of(id), groundPosition, turn: 180, door.Transform, paradeGround);
        var plan = new BuildingPlan(id) { Roles = { squad }, HasUpgradeWindow = true, Door = doorPosition ?? BuildingPlan.Front };
        plan.Parts.AddRange([door, paradeGround, .. FormationsOf(squad)]);
        return plan;
    }

    /// <summary>
    /// Creates a squad that has landed on another island. It faces inland, and is all that exists of its barracks there.
    /// </summary>
    public SceneObject CreateLandedSquad(Troop troop)
    {
        var levelView = new LevelView();
        var squad = CreateSquad(troop, groundPosition: default, turn: 0, spawnPoint: null);
        return new SceneObject(troop.Barracks)
        {
            Components =
            {
                new BuildingView
                {
                    BuildingData = assets.Get<BuildingData>($"Game/Buildings/{troop.Barracks}"),
                    LevelView = levelView,
                },
                new MapGuid($"{troop.Barracks}_landing"),
                squad,
            },
            Children =
            {
                new SceneObject("Look") { Components = { levelView } },
                FormationsOf(squad),
            },
        };
    }

    /// <summary>Returns the position of a soldier, relative to the centre of the front row.</summary>
    public static Vector3 GetPosition(int index)
    {
        var column = index % RowLength;
        var row = index / RowLength;
        return new Vector3((1 - column) * Spacing, 0, -row * Spacing);
    }

    private static IEnumerable<SceneObject> FormationsOf(OcProductionAdvancedCharacter barracks) =>
        barracks.ProductionAdvanceCharacterData.Select(static squad => squad.SquadFormation.Object);

    private OcProductionAdvancedCharacter CreateSquad(Troop troop, Vector3 groundPosition, float turn, Transform? spawnPoint,
        SceneObject? paradeGround = null)
    {
        var levels = Enumerable.Range(1, troop.Levels).Select(level => new ProductionAdvanceCharacterData
        {
            Character = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + troop.KindOf(level)),
            SquadFormation = CreateFormation(troop.SizeAt(level), groundPosition, turn),
            MaxUnits = troop.SizeAt(level),
            StarsCount = level,
        });
        return new OcProductionAdvancedCharacter
        {
            SpawnPoint = spawnPoint,
            LockFormationSceneObject = paradeGround,
            ProductionInterval = TrainingInterval,
            VfxSpawnCharacter = MomentEffects.SmallThud,
            ProductionAdvanceCharacterData = [.. levels],
        };
    }

    /// <param name="groundPosition">Position of the centre of the front row.</param>
    public static SquadFormation CreateFormation(int count, Vector3 groundPosition, float turn)
    {
        var formation = new SquadFormation();
        _ = new SceneObject("Squad")
        {
            Transform = { LocalPosition = groundPosition, LocalEulerAngles = new Vector3(0, turn, 0) },
            Components = { formation },
            Children =
            {
                Enumerable.Range(0, count).Select(static i => new SceneObject("Place")
                {
                    Transform = { LocalPosition = GetPosition(i) },
                }),
            },
        };
        return formation;
    }
}
