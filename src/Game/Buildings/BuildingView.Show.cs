namespace Game.Buildings;

/// <summary>What there is to see while a building is built, raised or aimed at.</summary>
public partial class BuildingView
{
    /// <summary>Seconds in which a new look has taken its final shape, so that units can walk round it.</summary>
    private const float GrowSeconds = 1;

    private ConstructionView? _constructionView;

    public Template<ConstructionView>? ConstructionViewTemplate { get; init; }

    public Template? VfxUpgrade { get; init; }

    /// <summary>For a look in one piece; one that is made of several shows the effect at each of them.</summary>
    public Transform? VfxUpgradeSpawnPoint { get; init; }

    public void ShowConstructionView(bool value)
    {
        if (ConstructionViewTemplate is null)
            return;
        if (value)
        {
            _constructionView ??= ConstructionViewTemplate.Build(Object);
            _constructionView.Transform.Position = LevelView.Transform.Position;
            _constructionView.Object.Active = true;
            // It has stood here before, and the work was done.
            _constructionView.FxInProcessRoot?.Active = true;
            RenewGround();
            ShowConstructionAnimationBuild(null);
            ShowLevelViewForConstruction(false);
        }
        else if (_constructionView is { Object.IsActiveInHierarchy: true } scaffolding)
        {
            ShowConstructionAnimationHide(() =>
            {
                scaffolding.Object.Active = false;
                ShowLevelViewForConstruction(true);
            });
        }
        else
        {
            ShowLevelViewForConstruction(true);
        }
    }

    public void ShowConstructionAnimationBuild(Action? complete) =>
        PlayConstruction(ConstructionView.BuildTrigger, complete);

    public void ShowConstructionAnimationHide(Action? complete) =>
        PlayConstruction(ConstructionView.IdleTrigger, complete);

    /// <summary>The work is done; the player may take the building over.</summary>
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
        var looks = LevelView.Object.GetAllInChildren<LevelView>();
        if (looks.Count < 2)
            ShowFx(VfxUpgrade, VfxUpgradeSpawnPoint);
        else
            looks.ForEach(look => ShowFx(VfxUpgrade, look.Transform));
    }

    /// <summary>Wherever the hero is: the camera may have flown here without him.</summary>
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

    private void RenewGround() => Loop.Timers
        .AfterUnscaled(GrowSeconds, () => _navMeshController.UpdateNavMeshNow(fireSignal: false)).EndWith(this);

    private void PlayConstruction(string clip, Action? complete)
    {
        if (_constructionView?.ZindleAnimator is { } animator)
            animator.Play(clip, complete);
        else
            complete?.Invoke();
    }

    // Other buildings may stand in the look of a castle that grows: only its first piece makes way.
    private void ShowLevelViewForConstruction(bool value)
    {
        var hidden = IsCastleUpgrade() && LevelView.InstantiateSceneObjects is [var first, ..] ? first : LevelView.Object;
        hidden.Active = value;
    }

    private void ShowFx(Template? effect, Transform? place)
    {
        if (place is not null && _poolController.Spawn(effect, null, _poolController.VfxDefaultLifeTime) is { } shown)
            shown.Transform.Position = place.Position;
    }
}
