namespace Game.Buildings;

/// <summary>Effects and animations of construction, upgrades and highlighting.</summary>
public partial class BuildingView
{
    /// <summary>Seconds until the model of a new level has its final size. The navigation mesh is updated after that.</summary>
    private const float ModelGrowSeconds = 1;

    private ConstructionView? _constructionView;

    public Template<ConstructionView>? ConstructionViewTemplate { get; init; }

    public Template? VfxUpgrade { get; init; }

    /// <summary>
    /// Position of the upgrade effect. Ignored if the model consists of several parts: then each part has its own.
    /// </summary>
    public Transform? VfxUpgradeSpawnPoint { get; init; }

    public void ShowConstructionView(bool isVisible)
    {
        if (ConstructionViewTemplate is null)
            return;

        if (isVisible)
            ShowScaffolding(ConstructionViewTemplate);
        else
            HideScaffolding();
    }

    public void ShowConstructionAnimationBuild(Action? complete) =>
        PlayConstruction(ConstructionView.BuildTrigger, complete);

    public void ShowConstructionAnimationHide(Action? complete) =>
        PlayConstruction(ConstructionView.IdleTrigger, complete);

    /// <summary>Stops the construction effects. The player can claim the building now.</summary>
    public void ShowConstructionViewComplete()
    {
        _constructionView?.FxInProcessRoot?.Active = false;
        _constructionView?.ZindleAnimatorPulse?.Kill();
    }

    public void ShowFxBuildClaim()
    {
        if (_constructionView is { } scaffolding)
            ShowFx(scaffolding.FxClaim, scaffolding.Transform);
    }

    public void ShowFxUpgrade()
    {
        if (Entity.HasUpgradeTrigger && Entity.UpgradeTrigger.Data.AutoUpgrade)
            return;

        var parts = LevelView.Object.GetAllInChildren<LevelView>();
        if (parts.Count < 2)
            ShowFx(VfxUpgrade, VfxUpgradeSpawnPoint);
        else
            parts.ForEach(part => ShowFx(VfxUpgrade, part.Transform));
    }

    /// <summary>
    /// Plays the upgrade animation at any distance from the hero, since the camera may be here without him.
    /// </summary>
    public void ShowUpgradeAnimation() =>
        LevelView.SetAnimationTriggerForAllRootInLevels("upgrade", skipCheckPlayerMainDistancePosition: true);

    public void HighlightOn()
    {
        IsHighlight = true;
        LevelView.SetAnimationTrigger("unitHighlightOn");
    }

    public void HighlightOff()
    {
        IsHighlight = false;
        LevelView.SetAnimationTrigger("unitHighlightOff");
    }

    public void DamageAnimation(string trigger) => LevelView.SetAnimationTrigger(trigger);

    private void UpdateNavMeshAfterGrowth() => Loop.Timers
        .AfterUnscaled(ModelGrowSeconds, () => _navMeshController.UpdateNavMeshNow(fireSignal: false)).EndWith(this);

    private void ShowScaffolding(Template<ConstructionView> template)
    {
        _constructionView ??= _container.Copy(template, Object);
        _constructionView.Transform.Position = LevelView.Transform.Position;
        _constructionView.Object.Active = true;

        // The effects were switched off at the end of the previous construction.
        _constructionView.FxInProcessRoot?.Active = true;
        UpdateNavMeshAfterGrowth();
        ShowConstructionAnimationBuild(complete: null);
        ShowLevelViewForConstruction(false);
    }

    private void HideScaffolding()
    {
        if (_constructionView is not { Object.IsActiveInHierarchy: true } scaffolding)
        {
            ShowLevelViewForConstruction(true);
            return;
        }

        ShowConstructionAnimationHide(() =>
        {
            scaffolding.Object.Active = false;
            ShowLevelViewForConstruction(true);
        });
    }

    private void PlayConstruction(string clip, Action? complete)
    {
        if (_constructionView?.ZindleAnimator is { } animator)
            animator.Play(clip, complete);
        else
            complete?.Invoke();
    }

    // The castle's model can contain other buildings, so only its first part is hidden during an upgrade.
    private void ShowLevelViewForConstruction(bool isVisible)
    {
        if (IsCastleUpgrade() && LevelView.InstantiateSceneObjects is [var firstPart, ..])
            firstPart.Active = isVisible;
        else
            LevelView.Object.Active = isVisible;
    }

    private void ShowFx(Template? template, Transform? spawnPoint)
    {
        if (spawnPoint is null)
            return;

        var effect = _poolController.Spawn(template, root: null, _poolController.VfxDefaultLifeTime);
        effect?.Transform.Position = spawnPoint.Position;
    }
}
