using Game.Saves;
using Game.Tables;

namespace Game.Units;

/// <summary>Builds units, adds them to the level and injects their services.</summary>
public sealed class UnitMaker(
    Container container,
    ICharacterFactory characterFactory,
    GameData gameData,
    IGameDataController gameDataController,
    Scene scene)
{
    /// <returns>The template of the hero with his current skin.</returns>
    public Template<CharacterView>? GetPlayerMainTemplate()
    {
        var defaultTemplate = gameData.PlayerMainCharacterViewDefault;
        var skinName = gameDataController.CurrentGameData.PlayerMainSkinName;
        if (string.IsNullOrEmpty(skinName))
            skinName = defaultTemplate?.Name;

        var skinTemplate = skinName is null ? null : gameData.GetCharacterMainTemplateByName(skinName);
        var template = skinTemplate ?? defaultTemplate;
        if (template is null)
            Log.Error("CharacterController error : not found Main player character template data in GameConfig");
        return template;
    }

    /// <summary>Adds a unit to the level. It does nothing until <see cref="Awaken"/> is called.</summary>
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

    /// <summary>Injects the services of a unit, and starts its behaviour.</summary>
    /// <param name="leader">The unit that it follows.</param>
    public void Awaken(CharacterView unit, CharacterView? leader, ICharactersController charactersController)
    {
        container.Inject(unit.Object);
        characterFactory.Create(unit, leader, charactersController);
    }

    /// <summary>Creates the formation of the soldiers who follow the hero.</summary>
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
