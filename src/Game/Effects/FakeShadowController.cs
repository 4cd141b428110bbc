/*
 * Switches the shadow objects of units, resources and buildings by one common setting. Units and
 * resources are switched as they appear, buildings when their level changes, and UpdateShadowState
 * goes over all of them again. SetShadowEnable only stores its override, so shadows that are
 * already there change with the next UpdateShadowState or level change.
 */
using Game.Buildings;
using Game.Harvest;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Effects;

/// <summary>Soft discs below everything that stands, for machines on which real shadows are too slow.</summary>
public interface IFakeShadowController
{
    /// <summary>Switches all of them at once.</summary>
    void UpdateShadowState();

    bool IsShadowEnableOnCurrentPlatform();

    /// <summary>Overrides the settings until the level ends.</summary>
    void SetShadowEnable(bool value);
}

/// <inheritdoc cref="IFakeShadowController"/>
public sealed class FakeShadowController(GameData gameData, ICharactersController charactersController,
    ICollectedResourceController collectedResourceController, ISceneController sceneController)
    : IFakeShadowController, ISceneDataLoad, IInitialize
{
    private SceneLoadedDto? _sceneData;
    /// <summary>
    /// Null lets the quality setting decide; true or false takes precedence over it.
    /// </summary>
    private bool? _setDebugShadowEnable;

    public void Initialize()
    {
        charactersController.OnCreateCharacter
            .Subscribe(unit => Switch(unit.Shadow, IsShadowEnableOnCurrentPlatform()));
        collectedResourceController.OnInitLevelView
            .Subscribe(resource => Switch(resource.Shadow, IsShadowEnableOnCurrentPlatform()));
    }

    public void SetSceneData(SceneLoadedDto sceneData)
    {
        _sceneData = sceneData;
        foreach (var building in sceneData.BuildingsAll)
        {
            // At home they are switched as they are restored.
            if (sceneController.IsTravelLevel && !building.IsEnemy)
                Switch(building.Shadow, false);
            building.OnLevelChange.Subscribe(level => Follow(building, level)).EndWith(building);
        }
    }

    public void UpdateShadowState()
    {
        var isEnabled = IsShadowEnableOnCurrentPlatform();
        foreach (var unit in charactersController.Players.Concat(charactersController.Enemies).Concat(charactersController.Bots))
            Switch(unit.Shadow, isEnabled);
        // Before SetSceneData has run there are no resources or buildings to go over, and only the
        // units are switched.
        foreach (var resource in _sceneData?.CollectedResources ?? [])
            Switch(resource.Shadow, isEnabled);
        foreach (var building in _sceneData?.BuildingsAll ?? [])
            Switch(building.Shadow, isEnabled);
    }

    public bool IsShadowEnableOnCurrentPlatform() => _setDebugShadowEnable ?? gameData.qualityFakeShadowsEnabled;

    public void SetShadowEnable(bool value) => _setDebugShadowEnable = value;

    private static void Switch(SceneObject? shadow, bool value)
    {
        // Objects without a shadow, or whose shadow is gone, are passed over.
        if (shadow.Exists())
            shadow.Active = value;
    }

    private void Follow(BuildingView building, int level)
    {
        var isEnabled = IsShadowEnableOnCurrentPlatform();
        // Leaves the shadow as it is in one case: shadows are on, the level is 0 and
        // DisableShadowOnZeroLevel is false. Otherwise level 1 shows it if shadows are on, while
        // level 0 with that flag, or shadows being off, hides it.
        if (!isEnabled || level > 0 || building.DisableShadowOnZeroLevel)
            Switch(building.Shadow, isEnabled && level > 0);
    }
}
