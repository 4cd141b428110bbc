/*
 * Shows its trigger zone only while the building's level is above 0, and notes the level of each
 * level-up in the game data. Construct has to run before the first level-up, whose handler uses
 * the controller.
 */
using Game.Dao;
using Game.Models.Buildings;
using Game.Models.GameZones;
using R3;

namespace Game.ObjectComponents.Buildings;

/// <summary>Here the hero learns and gets better tools.</summary>
public class OcCharacterUpgrade : ObjectComponent
{
    private IGameDataController _gameDataController = null!;

    public TriggerZone? ActivateTriggerZone { get; init; }

    public void Construct(IGameDataController gameDataController) => _gameDataController = gameDataController;

    public override void Init()
    {
        base.Init();
        // Without a BuildingView the zone is left as it is, but the entity still gets the
        // component.
        if (Get<BuildingView>() is { } building)
        {
            // Applies the present level, so that the zone needn't wait for a change.
            ActivateTriggerZone?.Show(building.Level > 0);
            building.OnLevelChange.Subscribe(level => ActivateTriggerZone?.Show(level > 0)).AddTo(Disposable);
            // The game data is looked up at each level-up, so the level goes to whichever data is
            // current then.
            building.OnLevelUp.Subscribe(level => _gameDataController.CurrentGameData.LastCharacterUpgradeLevel = level)
                .AddTo(Disposable);
        }

        Entity.AddBuildingCharacterUpgrade(this);
    }
}
