using Game.Saves;
using Game.Tables;

namespace Game.Units;

/// <summary>Builds units, puts them into the level and gives them their services.</summary>
public sealed class UnitMaker(Container container, ICharacterFactory characterFactory, GameData gameData,
    IGameDataController gameDataController, Scene scene)
{
    /// <returns>The hero in what he wears.</returns>
    public Template<CharacterView>? FindHero()
    {
        var usual = gameData.PlayerMainCharacterViewDefault;
        var worn = gameDataController.CurrentGameData.PlayerMainSkinName;
        var skin = string.IsNullOrEmpty(worn) ? usual?.Name : worn;
        var template = (skin is null ? null : gameData.GetCharacterMainTemplateByName(skin)) ?? usual;
        if (template is null)
            Log.Error("CharacterController error : not found Main player character template data in GameConfig");
        return template;
    }

    /// <summary>Nobody knows it yet: it only stands there.</summary>
    public CharacterView Build(Template<CharacterView> template, Vector3 position)
    {
        var unit = template.Build();
        unit.Transform.LocalPosition = position;
        scene.Add(unit.Object);
        return unit;
    }

    /// <inheritdoc cref="UnitOnShow"/>
    public CharacterView BuildForShow(Template<CharacterView> template, Transform root, Vector3 position, bool isHero) =>
        UnitOnShow.Build(template, container, root, position, isHero);

    /// <param name="leader">Whom it follows.</param>
    public void Awaken(CharacterView unit, CharacterView? leader, ICharactersController characters)
    {
        container.Inject(unit.Object);
        characterFactory.Create(unit, leader, characters);
    }

    /// <summary>Where those line up who follow the hero.</summary>
    public LeaderSquadFormation? PlaceFormation()
    {
        if (gameData.GetLeaderSquadFormation()?.Get<LeaderSquadFormation>() is not { } formation)
            return null;
        scene.Add(formation.Object);
        container.Inject(formation);
        formation.Transform.Position = formation.GetStartSearchPoint();
        return formation;
    }
}
