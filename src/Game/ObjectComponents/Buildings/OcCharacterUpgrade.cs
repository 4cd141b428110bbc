using Game.Models.Buildings;
using Game.Models.GameZones;
using R3;

namespace Game.ObjectComponents.Buildings;

/// <summary>Here the hero learns and gets better tools.</summary>
public class OcCharacterUpgrade : ObjectComponent
{
    public TriggerZone? ActivateTriggerZone { get; init; }

    public override void Init()
    {
        base.Init();
        if (ActivateTriggerZone is { } zone && Get<BuildingView>() is { } building)
        {
            zone.Show(building.Level > 0);
            building.OnLevelChange.Subscribe(level => zone.Show(level > 0)).AddTo(Disposable);
        }

        Entity.AddBuildingCharacterUpgrade(this);
    }
}
