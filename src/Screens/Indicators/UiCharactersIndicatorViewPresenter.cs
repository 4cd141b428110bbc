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
    WorldToScreenPlacer places,
    FloatingNumberLayout layout,
    ItemIndicatorViewHandler itemIndicatorViewHandler,
    IUpgradeSequenceController upgradeSequenceController,
    IInventoryItemsProvider inventoryItemsProvider,
    GameLoop loop)
    : UiPresenter<UiCharactersIndicatorView>, IUiCharactersIndicatorViewPresenter
{
    private const float StackLabelHeight = 0.6f, MinLabelHeight = 2.5f;

    /// <summary>
    /// Seconds for which the label for a full load is shown after the hero had no space left for an item. He can go on
    /// harvesting other goods.
    /// </summary>
    private const double StackLabelSeconds = 4;

    private const float MaxDamageDelay = 0.1f;

    /// <summary>
    /// Area around the hero in which a repair ring would cover him: half its width, half its height, and the height of its
    /// centre, in world units.
    /// </summary>
    private const float CoverHalfWidth = 0.9f, CoverHalfHeight = 1.4f, CoverCenter = 1;

    /// <summary>
    /// In thirtieths of a second. PERF: occlusion is tested only now and then, since the objects don't move.
    /// </summary>
    private const int OcclusionTestInterval = 10;

    /// <summary>Areas of the screen that health bars must not cover, in pixels.</summary>
    private readonly List<Rect> _occupied = [];

    private UnitHealthBars _units = null!;
    private BuildingHealthBars _buildings = null!;
    private DamageNumbers _damage = null!;
    private UiMaxStackIndicatorView? _stack;
    private double _stackEnd;

    public override void Initialize()
    {
        _units = new UnitHealthBars(_view, places, layout, gameData, _occupied, key => Translate(key));
        _buildings = new BuildingHealthBars(_view, places, layout, gameData, _occupied);
        _damage = new DamageNumbers(_view, places, layout);
        if (gameData.showHealthBars == EShowHealthBars.Never)
            return;

        base.Initialize();
        itemIndicatorViewHandler.Initialize(_view.CollectionUiResourceIndicator);
        Listen<SignalShowSingleDamageIndicator>(signal =>
            ShowDamageIndicator(signal.DamageData.Damage, FindBar(signal.WorldPosition)));
        Listen<SignalShowMultiplyDamageIndicator>(ShowMultiplyDamageIndicator);
        Listen<SignalShowRequiredPlayerLevel>(signal =>
            ShowRequiredLevel(_view.CollectionUiRequiredLevelIndicator, $"{Translate("general_level")} {signal.RequiredLevel}",
                gameData.CurrencyData.Values.FirstOrDefault(static currency => currency.IsXp)?.Icon, signal.WorldPosition));
        Listen<SignalShowRequiredUpgradeLevel>(ShowRequiredUpgradeLevel);
        Listen<SignalShowRequiredTool>(ShowRequiredTool);
        Listen<SignalShowRepairIndicator>(ShowRepairIndicator);
        Listen<SignalCollectedResourceDestroy>(signal => EndRepair(signal.CollectedResource.Object));
        foreach (var unit in charactersController.Players.Concat(charactersController.Enemies).Concat(charactersController.Bots))
            _units.Add(unit);
        charactersController.OnCreateCharacter.Subscribe(_units.Add).AddTo(Disposables);
        charactersController.OnReturnCharacter.Subscribe(_units.Add).AddTo(Disposables);
        charactersController.OnDeathCharacter.Subscribe(_units.Remove).AddTo(Disposables);
        loop.Module<MainCamera>().Updated += UpdateAfterCamera;
    }

    public override void Dispose()
    {
        loop.Module<MainCamera>().Updated -= UpdateAfterCamera;
        base.Dispose();
    }

    public void AddBuildingIndicator(GameEntity entity) => _buildings.Add(entity);

    public void RemoveBuildingIndicator(GameEntity entity) => _buildings.Remove(entity);

    public void ShowMaxStackIndicator(Transform target)
    {
        _stackEnd = loop.Clock.Time + StackLabelSeconds;
        if (_stack is not null || gameData.showHealthBars == EShowHealthBars.Never)
            return;

        _stack = _view.CollectionUiMaxStackIndicator.AddItem();
        _stack.Target = target;
        _stack.Object.Active = false;
    }

    public void HideMaxStackIndicator()
    {
        if (_stack is not null)
            _view.CollectionUiMaxStackIndicator.RemoveItem(_stack);
        _stack = null;
    }

    public void ShowCollectRepairIndicators(bool value) =>
        _view.CollectionUiRepairIndicator.CollectionRoot.Active = value;

    private void Listen<T>(Action<T> handler) => _signalBus.Subscribe(handler).AddTo(Disposables);

    /// <summary>Positions all indicators, so that they don't lag behind the camera.</summary>
    private void UpdateAfterCamera()
    {
        if (!IsShow())
            return;

        layout.ForgetBars();
        if (loop.Clock.Time > _stackEnd || (charactersController.PlayerMain is { } carrier && carrier.CanStack()))
            HideMaxStackIndicator();
        if (_stack?.Target is { } top && top.Exists())
        {
            // Centred above the hero instead of the load on his back, so that it doesn't move when he turns.
            var load = top.Position.Y + StackLabelHeight;
            var place = charactersController.PlayerMain is { } hero
                ? hero.Transform.Position with { Y = MathF.Max(load, hero.Transform.Position.Y + MinLabelHeight) }
                : top.Position with { Y = load };
            places.Put(_stack, place);
            layout.AddBar(place);

            // Waits until the last gains have disappeared, which rise at the same place.
            _stack.Object.Active = !loop.Module<HudAreas>().IsAside
                && (_stack.Object.Active || _view.CollectionUiResourceIndicator.Count() == 0);
            if (loop.Module<SignPlacement>().FindFreeOffset(_stack.RectOf().WorldBounds) is { } offset)
                _stack.Transform.Position += new Vector3(offset, 0);
        }

        _occupied.Clear();
        _units.PlaceHero();
        _buildings.Place();
        if (loop.Module<ArrowPriority>().Bounds is { IsEmpty: false } arrow)
            _occupied.Add(arrow);
        _units.PlaceOthers();
        foreach (var ring in _view.CollectionUiRepairIndicator.GetItems())
            places.Put(ring, ring.WorldPosition);
        foreach (var label in _view.CollectionUiRequiredLevelIndicator.GetItems())
            Place(label);
        foreach (var label in _view.CollectionUiRequiredUpgradeLevelIndicator.GetItems())
            Place(label);
    }

    private void Place(UiRequiredLevelIndicatorView label) =>
        places.Put(label, label.WorldPosition + new Vector3(0, UiRequiredLevelIndicatorView.OffsetY * label.Progress, 0));

    /// <summary>Returns the position of the target's health bar, or null if the player can't see the target.</summary>
    private (Vector3 Place, bool IsBuilding)? FindBar(Vector3 target) => _buildings.At(target) is not { } building
        ? (_units.PlaceAt(target), false)
        : BuildingHealthBars.IsGone(building) ? null : (_buildings.PlaceOver(building), true);

    private void ShowDamageIndicator(float damage, (Vector3 Place, bool IsBuilding)? bar)
    {
        if (gameData.showDamageNumbers && bar is var (place, isBuilding))
            _damage.Show(damage, place, isBuilding);
    }

    /// <summary>Shows the numbers with short random delays. They would be unreadable if they appeared together.</summary>
    private void ShowMultiplyDamageIndicator(SignalShowMultiplyDamageIndicator signal)
    {
        var damage = signal.HitData.DamageData.Damage;
        foreach (var target in signal.HitData.TargetDamages.Where(static target => target.TargetGo.Exists()))
        {
            // Found before the delay, since the target may have moved or died afterwards.
            var bar = FindBar(target.TargetGo!.Transform.Position);
            After(loop.Random.NextSingle() * MaxDamageDelay, () => ShowDamageIndicator(damage, bar));
        }
    }

    private void ShowRequiredUpgradeLevel(SignalShowRequiredUpgradeLevel signal)
    {
        var caption = upgradeSequenceController.GetLocalizeKeyForType(signal.UpgradeSequenceType) is { Length: > 0 } key
            ? Translate(key)
            : "";
        var line = charactersController.PlayerMain?.CharacterData is { } hero
            ? upgradeSequenceController.GetUpgradeSequence(hero.UpgradeSequenceList, signal.UpgradeSequenceType)
            : null;
        var trainedAt = gameData.FeatureUnlockData.GetValueOrDefault(nameof(EFeatureUnlockType.CharUpgrades))?.ReqBuilding;
        ShowRequiredLevel(_view.CollectionUiRequiredUpgradeLevelIndicator,
            $"{Translate($"building_caption_{trainedAt}")}: {caption} {Translate("general_lvl")} {signal.RequiredLevel}",
            line?.Icon, signal.WorldPosition);
    }

    private void ShowRequiredTool(SignalShowRequiredTool signal)
    {
        if (inventoryItemsProvider.GetItemSchemeByItemType(signal.ItemType) is not { } tool)
            return;

        var isInBag = inventoryItemsProvider.GetAvailableItemsBySlots([tool.Slot], excludeEquipped: true).Count > 0;
        ShowRequiredLevel(_view.CollectionUiRequiredUpgradeLevelIndicator,
            isInBag ? $"{Translate("ui_item_equip")}: {Translate(tool.Name)}" : Translate(tool.Name),
            inventoryItemsProvider.GetIconByItemId(tool.ItemID), signal.WorldPosition);
    }

    private void ShowRequiredLevel(UiCollection<UiRequiredLevelIndicatorView> list, string text, Picture? icon,
        Vector3 worldPosition)
    {
        // The hero tries again and again while he stands there, and the label stays as long.
        var label = list.GetItems().FirstOrDefault(label => label.TextRequiredLevel.Value == text && label.WorldPosition == worldPosition);
        if (label is null)
        {
            label = list.AddItem();
            label.TextRequiredLevel.Value = text;
            label.Icon.Picture = icon;
            label.Icon.Object.Active = icon is not null;
            label.WorldPosition = worldPosition;
            label.Progress = 0;
            Place(label);
            Change.Value(0f, 1f, UiRequiredLevelIndicatorView.RiseSeconds, progress => label.Progress = progress)
                .Eased(Ease.OutCubic).EndWith(label);
        }

        label.Removal?.Kill();
        label.Removal = After(UiRequiredLevelIndicatorView.Seconds, () => list.ReturnItem(label));
    }

    private void ShowRepairIndicator(SignalShowRepairIndicator signal)
    {
        var ring = _view.CollectionUiRepairIndicator.AddItem();
        ring.WorldPosition = signal.WorldPosition;
        ring.TargetGo = signal.TargetGo;
        places.Put(ring, ring.WorldPosition);

        // The tween only starts in the next frame.
        Show(0);
        ring.Tween = Change.Value(0f, 1f, signal.RepairTime, Show)
            .Eased(Ease.Linear).OnComplete(() => _view.CollectionUiRepairIndicator.RemoveItem(ring)).EndWith(ring);

        void Show(float progress)
        {
            ring.ImageFill.Fill = progress;
            var distance = charactersController.PlayerMain is { } hero
                ? Vector3.Distance(hero.Transform.Position, ring.WorldPosition)
                : UiRepairIndicatorView.MaxDistance;
            var alpha = Math.Clamp(2 - 2 * distance / UiRepairIndicatorView.MaxDistance, 0, 1);
            if (progress == 0 || (alpha > 0 && loop.Clock.EveryThirtieths(OcclusionTestInterval)))
                ring.IsCovered = loop.Module<Occluders>().IsHidden(ring.WorldPosition);
            var place = ring.RectOf().WorldBounds;
            ring.FadeGroup.Alpha = ring.IsCovered || HidesHero(ring) || charactersController.PlayerMain is { IsHarvesting: true }
                || loop.Module<HudAreas>().Covers(place) || loop.Module<Faces>().Overlap(place) ? 0 : alpha;
        }
    }

    private bool HidesHero(UiRepairIndicatorView ring)
    {
        if (charactersController.PlayerMain is not { } hero)
            return false;

        var direction = loop.Module<MainCamera>().View.ToViewDirection(ring.WorldPosition - hero.Transform.Position);

        // Objects that are farther away appear higher on the screen.
        return MathF.Abs(direction.X) < CoverHalfWidth && MathF.Abs(direction.Y + direction.Z - CoverCenter) < CoverHalfHeight;
    }

    private void EndRepair(SceneObject target)
    {
        if (_view.CollectionUiRepairIndicator.GetItems().FirstOrDefault(ring => ring.TargetGo == target) is not { } ring)
            return;

        ring.Tween?.Kill();
        _view.CollectionUiRepairIndicator.RemoveItem(ring);
    }
}
