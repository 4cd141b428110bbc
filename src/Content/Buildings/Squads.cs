using System.Numerics;
using Engine.Scenes;
using Engine.Storage;
using Game.Models.Character;
using Game.Models.Formation;
using Game.ObjectComponents.Buildings;

namespace Content.Buildings;

/// <summary>Barracks, and the ground beside them on which their soldiers line up.</summary>
internal sealed class Squads(Assets assets)
{
    private const int Levels = 5;
    private const int RowLength = 3;
    private const float Gap = 1.15f;

    /// <summary>The first soldier stands here, seen from the barracks.</summary>
    private static readonly Vector3 Ground = new(3.8f, 0, -0.6f);

    public Site Barracks(string id, string soldier, int first) => Add(new Site(id) { TakesHomeLevel = true }, soldier, first);

    /// <param name="first">Soldiers of the first level. Each further one has room for one more.</param>
    public Site Add(Site site, string soldier, int first)
    {
        var template = assets.Get<Template<CharacterView>>("Prefabs/Characters/" + soldier);
        var door = new SceneObject("Door") { Transform = { LocalPosition = new Vector3(0, 0, -2.6f) } };
        var squads = Enumerable.Range(0, Levels).Select(level => new ProductionAdvanceCharacterData
        {
            Character = template,
            SquadFormation = Formation(first + level),
            MaxUnits = first + level,
            StarsCount = level + 1,
        }).ToArray();
        site.Roles.Add(new OcProductionAdvancedCharacter { ProductionAdvanceCharacterData = squads, SpawnPoint = door.Transform });
        site.Parts.AddRange([door, .. squads.Select(static squad => squad.SquadFormation.Object)]);
        return site;
    }

    private static SquadFormation Formation(int places)
    {
        var formation = new SquadFormation();
        var ground = new SceneObject("Squad")
        {
            Transform = { LocalPosition = Ground, LocalEulerAngles = new Vector3(0, 180, 0) },
            Components = { formation },
        };
        for (var i = 0; i < places; i++)
        {
            ground.Children.Add(new SceneObject("Place")
            {
                Transform = { LocalPosition = new Vector3(-(i % RowLength) * Gap, 0, -(i / RowLength) * Gap) },
            });
        }

        return formation;
    }
}
