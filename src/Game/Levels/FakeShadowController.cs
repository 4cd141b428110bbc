/*
 * Switches the shadow objects of units, resources and buildings on and off. New units and
 * resources are handled through subscriptions made in Initialize, and buildings through their
 * level changes once SetSceneData has delivered them. UpdateShadowState goes over everything that
 * already exists. All of them ask IsShadowEnableOnCurrentPlatform, where an override comes before
 * the quality setting.
 */
using Game.App;
using Game.Buildings;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Levels;

/// <summary>Soft discs below units, buildings and resources, for machines on which real shadows are too slow.</summary>
public interface IFakeShadowController
{
    /// <summary>Shows or hides all discs according to the settings.</summary>
    void UpdateShadowState();

    bool IsShadowEnableOnCurrentPlatform();

    /// <summary>Overrides the settings until the level ends.</summary>
    void SetShadowEnable(bool isEnabled);
}

/// <inheritdoc cref="IFakeShadowController"/>
public sealed class FakeShadowController(GameData gameData, ICharactersController charactersController,
    ICollectedResourceController collectedResources, ISceneController sceneController)
    : IFakeShadowController, ISceneDataLoad, IInitialize
{
    /// <summary>
    /// Null until the level's data arrives. Until then, UpdateShadowState reaches only the units.
    /// </summary>
    private SceneLoadedDto? _sceneData;
    /// <summary>
    /// Null means that there is no override and the quality setting counts.
    /// </summary>
    private bool? _isEnabledForDebugging;

    /// <summary>
    /// The setting is read again at each event, so a change applies to whatever appears afterwards
    /// without a new subscription.
    /// </summary>
    public void Initialize()
    {
        charactersController.OnCreateCharacter
            .Subscribe(unit => SetActive(unit.Shadow, IsShadowEnableOnCurrentPlatform()));
        collectedResources.OnInitLevelView
            .Subscribe(resource => SetActive(resource.Shadow, IsShadowEnableOnCurrentPlatform()));
    }

    public void SetSceneData(SceneLoadedDto sceneData)
    {
        _sceneData = sceneData;
        foreach (var building in sceneData.BuildingsAll)
        {
            // On the home map, this happens when the buildings are restored.
            if (sceneController.IsTravelLevel && !building.IsEnemy)
                SetActive(building.Shadow, false);
            building.OnLevelChange.Subscribe(level => UpdateShadow(building, level)).EndWith(building);
        }
    }

    public void UpdateShadowState()
    {
        var isEnabled = IsShadowEnableOnCurrentPlatform();
        foreach (var unit in charactersController.Players.Concat(charactersController.Enemies).Concat(charactersController.Bots))
            SetActive(unit.Shadow, isEnabled);
        foreach (var resource in _sceneData?.CollectedResources ?? [])
            SetActive(resource.Shadow, isEnabled);
        foreach (var building in _sceneData?.BuildingsAll ?? [])
            SetActive(building.Shadow, isEnabled);
    }

    /// <summary>
    /// Despite the name, no platform is checked here.
    /// </summary>
    public bool IsShadowEnableOnCurrentPlatform() => _isEnabledForDebugging ?? gameData.qualityFakeShadowsEnabled;

    /// <summary>
    /// Only stores the choice. Existing discs follow when UpdateShadowState is called.
    /// </summary>
    public void SetShadowEnable(bool isEnabled) => _isEnabledForDebugging = isEnabled;

    /// <summary>
    /// Objects without a shadow are skipped, so callers needn't check for one.
    /// </summary>
    private static void SetActive(SceneObject? shadow, bool isActive)
    {
        if (shadow.Exists())
            shadow.Active = isActive;
    }

    /// <summary>
    /// With shadows enabled, level 2 shows the disc, while level 0 hides it only if
    /// DisableShadowOnZeroLevel is set and otherwise leaves it as it is. With shadows disabled, the
    /// disc is hidden at any level.
    /// </summary>
    private void UpdateShadow(BuildingView building, int level)
    {
        var isEnabled = IsShadowEnableOnCurrentPlatform();

        // Some buildings keep their shadow at level 0.
        if (isEnabled && level <= 0 && !building.DisableShadowOnZeroLevel)
            return;

        SetActive(building.Shadow, isEnabled && level > 0);
    }
}
