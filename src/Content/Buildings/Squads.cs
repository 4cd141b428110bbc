using System.Numerics;
using Content.Units;
using Engine.Scenes;
using Engine.Storage;
using Game.Models.Buildings;
using Game.Models.Character;
using Game.Models.Formation;
using Game.ObjectComponents;
using Game.ObjectComponents.Buildings;

namespace Content.Buildings;

/// <summary>Barracks with the ground beside them on which their soldiers line up, and the beaches where they land.</summary>
internal sealed class Squads(Assets assets)
{
    private const int RowLength = 3;
    private const float Gap = 1.15f;

    /// <summary>From the middle of one squad on the beach to the next.</summary>
    private const float SquadGap = 4;

    /// <summary>The middle of the front row, seen from the barracks.</summary>
    private static readonly Vector3 Ground = new(4.95f, 0, -0.6f);

    public Site Barracks(string id)
    {
        var door = new SceneObject("Door") { Transform = { LocalPosition = new Vector3(0, 0, -2.6f) } };
        var role = Train(Troop.Of(id), Ground, turn: 180, door.Transform);
        var site = new Site(id) { Roles = { role } };
        site.Parts.AddRange([door, .. Grounds(role)]);
        return site;
    }

    /// <summary>The whole army on a beach: each squad lands where its place is, and looks inland. Put it beside the hero.</summary>
    public SceneObject Landing() =>
        new("Landing") { Children = { Troop.All.Select((troop, i) => Land(troop, (i - 1) * SquadGap)) } };

    /// <summary>All that there is of a barracks away from home.</summary>
    private SceneObject Land(Troop troop, float x)
    {
        var look = new LevelView();
        var role = Train(troop, new Vector3(x, 0, 0), turn: 0, spawnPoint: null);
        return new SceneObject(troop.Barracks)
        {
            Components =
            {
                new BuildingView { BuildingData = assets.Get<BuildingData>($"Game/Buildings/{troop.Barracks}"), LevelView = look },
                new MapGuid($"{troop.Barracks}_landing"),
                role,
            },
            Children =
            {
                new SceneObject("Look") { Components = { look } },
                Grounds(role),
            },
        };
    }

    private static IEnumerable<SceneObject> Grounds(OcProductionAdvancedCharacter barracks) =>
        barracks.ProductionAdvanceCharacterData.Select(static squad => squad.SquadFormation.Object);

    private OcProductionAdvancedCharacter Train(Troop troop, Vector3 ground, float turn, Transform? spawnPoint) => new()
    {
        SpawnPoint = spawnPoint,
        ProductionAdvanceCharacterData =
        [
            .. Enumerable.Range(1, troop.Levels).Select(level => new ProductionAdvanceCharacterData
            {
                Character = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + troop.KindOf(level)),
                SquadFormation = Formation(troop.MenOf(level), ground, turn),
                MaxUnits = troop.MenOf(level),
                StarsCount = level,
            }),
        ],
    };

    /// <param name="ground">The middle of the front row.</param>
    public static SquadFormation Formation(int places, Vector3 ground, float turn)
    {
        var formation = new SquadFormation();
        _ = new SceneObject("Squad")
        {
            Transform = { LocalPosition = ground, LocalEulerAngles = new Vector3(0, turn, 0) },
            Components = { formation },
            Children =
            {
                Enumerable.Range(0, places).Select(static i => new SceneObject("Place")
                {
                    Transform = { LocalPosition = new Vector3((1 - i % RowLength) * Gap, 0, -(i / RowLength) * Gap) },
                }),
            },
        };
        return formation;
    }
}
