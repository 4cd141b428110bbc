/*
 * Creates, places and removes what floats over the level: health bars, damage numbers, repair
 * rings and short text labels. Initialize builds a helper for each larger group and subscribes to
 * signals and character events, which add or remove indicators as they arrive. The camera's
 * Updated event then runs UpdateAfterCamera, which places them for the current view in a fixed
 * order. Both health bar helpers hold the same _occupiedAreas list, which is emptied and refilled
 * in each pass. If health bars are set to Never, the helpers exist, but nothing is subscribed and
 * no pass runs.
 */
using Game.Equipment;
using Game.Harvest;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.Upgrades;
using Game.World;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiCharactersIndicatorViewPresenter"/>
public sealed class UiCharactersIndicatorViewPresenter(
    GameData gameData,
    ICharactersController charactersController,
    WorldToScreenPlacer worldToScreenPlacer,
    FloatingNumberLayout layout,
    ItemIndicatorViewHandler itemIndicatorViewHandler,
    IUpgradeSequenceController upgradeSequenceController,
    IInventoryItemsProvider inventoryItemsProvider,
    GameLoop loop)
    : UiPresenter<UiCharactersIndicatorView>, IUiCharactersIndicatorViewPresenter
{
    /// <summary>Height of the label for a full load above the top of the load, in world units.</summary>
    private const float StackLabelHeight = 0.6f;

    /// <summary>Minimum height of the label for a full load above the hero's feet, in world units.</summary>
    private const float MinStackLabelHeight = 2.5f;

    /// <summary>
    /// Seconds for which the label for a full load is shown after the hero had no space left for an item. He can go on
    /// harvesting other goods.
    /// </summary>
    private const double StackLabelSeconds = 4;

    /// <summary>
    /// Upper limit in seconds for the random delay of a number when one hit has several targets. A
    /// random factor of 0.5 gives 0.05 seconds.
    /// </summary>
    private const float MaxDamageDelay = 0.1f;

    /// <summary>Areas of the screen that health bars must not cover, in pixels.</summary>
    private readonly List<Rect> _occupiedAreas = [];

    private UnitHealthBars _unitHealthBars = null!;
    private BuildingHealthBars _buildingHealthBars = null!;
    private DamageNumbers _damageNumbers = null!;
    private RepairRings _repairRings = null!;
    /// <summary>
    /// Null while no label for a full load exists. At most one exists at a time.
    /// </summary>
    private UiMaxStackIndicatorView? _stackLabel;
    /// <summary>
    /// Clock time after which the label is removed. Each new request moves it forward.
    /// </summary>
    private double _stackLabelEndTime;

    public override void Initialize()
    {
        // The helpers are built before the check below, because the public methods for buildings
        // use them without a null check, even if health bars are never shown.
        _unitHealthBars = new UnitHealthBars(_view, worldToScreenPlacer, layout, gameData, _occupiedAreas, key => Translate(key));
        _buildingHealthBars = new BuildingHealthBars(_view, worldToScreenPlacer, layout, gameData, _occupiedAreas);
        _damageNumbers = new DamageNumbers(_view, worldToScreenPlacer, layout);
        _repairRings = new RepairRings(_view, worldToScreenPlacer, charactersController, loop);
        if (gameData.showHealthBars == EShowHealthBars.Never)
            return;

        base.Initialize();
        itemIndicatorViewHandler.Initialize(_view.CollectionUiResourceIndicator);

        Listen<SignalShowSingleDamageIndicator>(signal =>
            ShowDamageIndicator(signal.DamageData.Damage, FindBar(signal.WorldPosition)));
        Listen<SignalShowMultiplyDamageIndicator>(ShowMultiplyDamageIndicator);
        Listen<SignalShowRequiredPlayerLevel>(ShowRequiredPlayerLevel);
        Listen<SignalShowRequiredUpgradeLevel>(ShowRequiredUpgradeLevel);
        Listen<SignalShowRequiredTool>(ShowRequiredTool);
        Listen<SignalShowRepairIndicator>(_repairRings.Show);
        Listen<SignalCollectedResourceDestroy>(signal => _repairRings.Remove(signal.CollectedResource.Object));

        // Units that already exist are added by hand, since the subscriptions below only report
        // later changes.
        foreach (var unit in charactersController.Players.Concat(charactersController.Enemies).Concat(charactersController.Bots))
            _unitHealthBars.Add(unit);
        charactersController.OnCreateCharacter.Subscribe(_unitHealthBars.Add).AddTo(Disposables);
        charactersController.OnReturnCharacter.Subscribe(_unitHealthBars.Add).AddTo(Disposables);
        charactersController.OnDeathCharacter.Subscribe(_unitHealthBars.Remove).AddTo(Disposables);
        // This event isn't covered by Disposables, so Dispose has to detach it.
        loop.Module<MainCamera>().Updated += UpdateAfterCamera;
    }

    public override void Dispose()
    {
        // Has no effect if Initialize returned early and never attached the handler.
        loop.Module<MainCamera>().Updated -= UpdateAfterCamera;
        base.Dispose();
    }

    public void AddBuildingIndicator(GameEntity entity) => _buildingHealthBars.Add(entity);

    public void RemoveBuildingIndicator(GameEntity entity) => _buildingHealthBars.Remove(entity);

    /// <summary>
    /// A call while the label exists only extends its time and keeps the first target. With calls
    /// at 10 and 12 seconds, it lasts until 16 instead of 14.
    /// </summary>
    public void ShowMaxStackIndicator(Transform target)
    {
        _stackLabelEndTime = loop.Clock.Time + StackLabelSeconds;
        if (_stackLabel is not null || gameData.showHealthBars == EShowHealthBars.Never)
            return;

        _stackLabel = _view.CollectionUiMaxStackIndicator.AddItem();
        _stackLabel.Target = target;
        // Starts inactive, so that it isn't visible before PlaceStackLabel has given it a position
        // and decided whether it may appear.
        _stackLabel.Object.Active = false;
    }

    /// <summary>
    /// May be called when there is no label, as UpdateAfterCamera does in each pass once the time
    /// is over.
    /// </summary>
    public void HideMaxStackIndicator()
    {
        if (_stackLabel is not null)
            _view.CollectionUiMaxStackIndicator.RemoveItem(_stackLabel);
        _stackLabel = null;
    }

    /// <summary>
    /// Switches the common root only, so the rings in the collection remain and their progress
    /// isn't reset.
    /// </summary>
    public void ShowCollectRepairIndicators(bool areVisible) =>
        _view.CollectionUiRepairIndicator.CollectionRoot.Active = areVisible;

    private void Listen<T>(Action<T> handler) => _signalBus.Subscribe(handler).AddTo(Disposables);

    /// <summary>Positions all indicators, so that they don't lag behind the camera.</summary>
    private void UpdateAfterCamera()
    {
        if (!IsShow())
            return;

        // Must come before the first AddBar of the pass, or bars from the previous frame would
        // still take up room.
        layout.ClearBars();
        // The label goes as soon as the hero can carry more, even if time is left. Without a hero,
        // only the time counts.
        if (loop.Clock.Time > _stackLabelEndTime || (charactersController.PlayerMain is { } hero && hero.CanStack()))
            HideMaxStackIndicator();
        // The load may have been destroyed since the request. The label then isn't moved, but
        // still expires.
        if (_stackLabel?.Target is { } loadTop && loadTop.Exists())
            PlaceStackLabel(_stackLabel, loadTop.Position);

        // Cleared in place and never replaced, because both health bar helpers keep a reference to
        // this list.
        _occupiedAreas.Clear();
        _unitHealthBars.PlaceHero();
        _buildingHealthBars.Place();
        // Added after the hero's and buildings' bars have been placed, so only the bars placed by
        // PlaceOthers find the arrow area in the list.
        if (loop.Module<ArrowPriority>().Bounds is { IsEmpty: false } arrowBounds)
            _occupiedAreas.Add(arrowBounds);
        _unitHealthBars.PlaceOthers();

        _repairRings.Place();
        foreach (var label in _view.CollectionUiRequiredLevelIndicator.GetItems())
            Place(label);
        foreach (var label in _view.CollectionUiRequiredUpgradeLevelIndicator.GetItems())
            Place(label);
    }

    private void PlaceStackLabel(UiMaxStackIndicatorView label, Vector3 loadTop)
    {
        // Centred above the hero instead of the load on his back, so that it doesn't move when he turns.
        var height = loadTop.Y + StackLabelHeight;
        // With the hero's feet at 0, a load top at 1.2 gives 1.8, which is raised to the minimum
        // of 2.5. A load top at 3 gives 3.6.
        var position = charactersController.PlayerMain is { } hero
            ? hero.Transform.Position with { Y = MathF.Max(height, hero.Transform.Position.Y + MinStackLabelHeight) }
            : loadTop with { Y = height };
        worldToScreenPlacer.Put(label, position);
        layout.AddBar(position);

        // Waits until the last gains have disappeared, which rise at the same place.
        label.Object.Active = !loop.Module<HudAreas>().IsPartlyHidden
            && (label.Object.Active || _view.CollectionUiResourceIndicator.Count() == 0);
        // Needs the bounds that result from the placement above. If no free offset is found, the
        // label stays where it is.
        if (loop.Module<SignPlacement>().FindFreeOffset(label.RectOf().WorldBounds) is { } offset)
            label.Transform.Position += new Vector3(offset, 0);
    }

    private void Place(UiRequiredLevelIndicatorView label)
    {
        // Added to a copy, because ShowRequiredLevel recognises a repeated label by its unchanged
        // WorldPosition.
        var rise = UiRequiredLevelIndicatorView.OffsetY * label.Progress;
        worldToScreenPlacer.Put(label, label.WorldPosition + new Vector3(0, rise, 0));
    }

    /// <summary>Returns the position of the target's health bar, or null if the player can't see the target.</summary>
    private (Vector3 Position, bool IsBuilding)? FindBar(Vector3 target)
    {
        // Buildings are tried first, and any position that matches none is treated as a unit's.
        if (_buildingHealthBars.FindByBarPosition(target) is not { } building)
            return (_unitHealthBars.GetBarPosition(target), false);
        if (BuildingHealthBars.HasFadedOut(building))
            return null;

        return (_buildingHealthBars.GetBarPosition(building), true);
    }

    private void ShowDamageIndicator(float damage, (Vector3 Position, bool IsBuilding)? healthBar)
    {
        // The setting is read when the number is due, so for delayed numbers a change during the
        // delay counts.
        if (gameData.showDamageNumbers && healthBar is { } bar)
            _damageNumbers.Show(damage, bar.Position, bar.IsBuilding);
    }

    /// <summary>Shows the numbers with short random delays. They would be unreadable if they appeared together.</summary>
    private void ShowMultiplyDamageIndicator(SignalShowMultiplyDamageIndicator signal)
    {
        // The same amount is shown for each target. The entries in TargetDamages only supply the
        // places.
        var damage = signal.HitData.DamageData.Damage;
        foreach (var target in signal.HitData.TargetDamages.Where(static target => target.TargetGo.Exists()))
        {
            // Found before the delay, since the target may have moved or died afterwards.
            var healthBar = FindBar(target.TargetGo!.Transform.Position);
            After(loop.Random.NextSingle() * MaxDamageDelay, () => ShowDamageIndicator(damage, healthBar));
        }
    }

    private void ShowRequiredPlayerLevel(SignalShowRequiredPlayerLevel signal)
    {
        var text = $"{Translate("general_level")} {signal.RequiredLevel}";
        // Null if no currency is marked as XP. The label is then shown without an icon.
        var icon = gameData.CurrencyData.Values.FirstOrDefault(static currency => currency.IsXp)?.Icon;
        ShowRequiredLevel(_view.CollectionUiRequiredLevelIndicator, text, icon, signal.WorldPosition);
    }

    private void ShowRequiredUpgradeLevel(SignalShowRequiredUpgradeLevel signal)
    {
        // A missing or empty key gives an empty caption instead of being passed to Translate.
        var caption = upgradeSequenceController.GetLocalizeKeyForType(signal.UpgradeSequenceType) is { Length: > 0 } key
            ? Translate(key)
            : "";
        // The upgrade is only needed for its icon, so without a hero the text still appears.
        var upgrade = charactersController.PlayerMain?.CharacterData is { } hero
            ? upgradeSequenceController.GetUpgradeSequence(hero.UpgradeSequenceList, signal.UpgradeSequenceType)
            : null;
        var buildingId = gameData.FeatureUnlockData.GetValueOrDefault(nameof(EFeatureUnlockType.CharUpgrades))?.ReqBuilding;
        var buildingName = Translate($"building_caption_{buildingId}");
        ShowRequiredLevel(_view.CollectionUiRequiredUpgradeLevelIndicator,
            $"{buildingName}: {caption} {Translate("general_lvl")} {signal.RequiredLevel}", upgrade?.Icon, signal.WorldPosition);
    }

    private void ShowRequiredTool(SignalShowRequiredTool signal)
    {
        // An item type without a scheme has neither name nor icon, so no label is shown.
        if (inventoryItemsProvider.GetItemSchemeByItemType(signal.ItemType) is not { } tool)
            return;

        // Asks whether anything unequipped is available for the tool's slot. If so, the text
        // prompts the player to equip the tool, otherwise it only names it.
        var canEquip = inventoryItemsProvider.GetAvailableItemsBySlots([tool.Slot], excludeEquipped: true).Count > 0;
        var text = canEquip ? $"{Translate("ui_item_equip")}: {Translate(tool.Name)}" : Translate(tool.Name);
        ShowRequiredLevel(_view.CollectionUiRequiredUpgradeLevelIndicator, text,
            inventoryItemsProvider.GetIconByItemId(tool.ItemID), signal.WorldPosition);
    }

    private void ShowRequiredLevel(UiCollection<UiRequiredLevelIndicatorView> list, string text, Picture? icon,
        Vector3 worldPosition)
    {
        // The hero tries again and again while he stands there, and the label stays as long.
        var existingLabel = list.GetItems()
            .FirstOrDefault(label => label.TextRequiredLevel.Value == text && label.WorldPosition == worldPosition);
        // Text and place together identify a label, so a repeated attempt neither stacks a second
        // one nor restarts the rise.
        var label = existingLabel ?? AddRequiredLevel(list, text, icon, worldPosition);
        // Without this, the timer of an earlier attempt would return the label too soon, while the
        // player is still trying.
        label.Removal?.Kill();
        label.Removal = After(UiRequiredLevelIndicatorView.Seconds, () => list.ReturnItem(label));
    }

    private UiRequiredLevelIndicatorView AddRequiredLevel(UiCollection<UiRequiredLevelIndicatorView> list, string text,
        Picture? icon, Vector3 worldPosition)
    {
        var label = list.AddItem();
        label.TextRequiredLevel.Value = text;
        label.Icon.Picture = icon;
        label.Icon.Object.Active = icon is not null;

        label.WorldPosition = worldPosition;
        // Reset before Place, which reads it to work out the height.
        label.Progress = 0;
        // Placed at once, so that it needn't wait for the next camera update to reach its
        // position.
        Place(label);
        // The tween only changes Progress, and UpdateAfterCamera turns it into a position. The
        // cubic easing makes the rise fast at first: after half the time, Progress is 1 - 0.5³ =
        // 0.875.
        Change.Value(0f, 1f, UiRequiredLevelIndicatorView.RiseSeconds, progress => label.Progress = progress)
            .Eased(Ease.OutCubic).EndWith(label);
        return label;
    }
}
