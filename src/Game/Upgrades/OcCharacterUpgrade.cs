using Game.Buildings;
using Game.Saves;

namespace Game.Upgrades;

/// <summary>The part of a building that opens the window with the hero's upgrades.</summary>
public class OcCharacterUpgrade : OcWindowZoneBase
{
    private IGameDataController _gameDataController = null!;

    public void Construct(IGameDataController gameDataController) => _gameDataController = gameDataController;

    public override void Init()
    {
        base.Init();
        Entity.AddBuildingCharacterUpgrade(this);
        if (ActivateTriggerZone is null)
            Log.Error($"error not set ActivateTriggerZone for {Object.Name}", this);
    }

    protected override void Remember(int level) => _gameDataController.CurrentGameData.LastCharacterUpgradeLevel = level;
}
