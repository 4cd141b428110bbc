using Game.Buildings;
using Game.Guide;
using Game.Missions;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.Upgrades;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>
/// The doors to the large windows. Each appears with the first feature behind it, and introduces itself when a building
/// opens one.
/// </summary>
public sealed class UiBottomButtonsViewPresenter(GameData gameData, ISceneController sceneController,
    IFeatureUnlockController features, FeatureNews news, IBuildingsProvider buildings, ICameraHighlightController cameraHighlight,
    IAdController adController, IUiNewFeatureViewPresenter newFeature, IUiAccentHandViewPresenter accentHand,
    IUiIndicatorService indicators, IMissionsController missions, IUiUpgradesCastleViewPresenter castle,
    IUiUpgradesSkillsViewPresenter skills, IUiShopViewPresenter shop, IUiCharacterUpgradeViewPresenter character)
    : UiPresenter<UiBottomButtonsView>
{
    private readonly SerialDisposable _skillsClosed = new();
    private Door _castle = null!;
    private Door _tools = null!;
    private Door[] _doors = [];
    private bool _isIntroducing;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        if (sceneController.IsTravelLevel)
            return;
        _castle = new Door(_view.ButtonCastle, [EFeatureUnlockType.CastleUpgrade], castle, _ =>
        {
            PlayAccent(_castle, false);
            castle.Open();
        });
        _tools = new Door(_view.ButtonTools, [EFeatureUnlockType.CharUpgrades], skills, _ =>
        {
            PlayAccentTools(true);
            skills.Open();
        });
        _doors =
        [
            _castle,
            _tools,
            new Door(_view.ButtonShop, [EFeatureUnlockType.Shop], shop, _ => shop.Open()) { Badge = EAttentionState.Simple },
            new Door(_view.ButtonInventory, UpgradeCharacterFeatureList.FeaturesList, character,
                feature => character.Open(feature)),
        ];
        foreach (var door in _doors)
            On(door.View.Button, () => door.Window?.Open());

        indicators.Register($"{EFeatureUnlockType.CharUpgrades}", _view.ButtonTools.HandIndicator).AddTo(Disposables);
        indicators.Register($"{EFeatureUnlockType.CastleUpgrade}", _view.ButtonCastle.HandIndicator).AddTo(Disposables);
        Listen();
        Every(1, UpdateAttentionState);
    }

    private void Listen()
    {
        _signalBus.Subscribe<SignalLevelStart>(LevelStart).AddTo(Disposables);
        _signalBus.Subscribe<SignalPlayAccentToolsAnimation>(signal => PlayAccentTools(signal.Value)).AddTo(Disposables);
        _signalBus.Subscribe<SignalPlayAccentCastleAnimation>(signal => PlayAccent(_castle, signal.Value))
            .AddTo(Disposables);
        _signalBus.Subscribe<SignalSetMissionSkillUpgradeAttentionState>(signal => SetWanted(_tools, signal.Value))
            .AddTo(Disposables);
        _signalBus.Subscribe<SignalSetMissionCurrencyUpgradeAttentionState>(signal => SetWanted(_castle, signal.Value))
            .AddTo(Disposables);

        static void SetWanted(Door door, bool value) => door.Badge = value ? EAttentionState.Simple : EAttentionState.Upgrade;
    }

    private void LevelStart()
    {
        foreach (var door in _doors.Where(static door => door.Window is not null))
        {
            foreach (var feature in features.GetLockedFeatures(door.Features).ToArray())
                WaitForBuilding(door, feature);
        }

        CheckShow();
        if (buildings.GetCharacterUpgradeEntity()?.BuildingCharacterUpgrade.Data.ActivateTriggerZone is { } smithy)
        {
            smithy.OnActivate.Subscribe(_ =>
            {
                // Who has opened another door on his way there has something else in mind.
                if (!_isIntroducing && !_doors.Any(static door => door.Window?.IsShow() == true))
                    skills.Open();
            }).AddTo(Disposables);
        }
    }

    private void WaitForBuilding(Door door, EFeatureUnlockType feature) => news.WhenOpened(feature, rule =>
    {
        adController.LockShowInterstitialAndAutoUnLock();
        if (!rule.ShowTutorialUI)
        {
            CheckShow();
            return;
        }

        cameraHighlight.WaitBuildingHighlightComplete(() => Introduce(door, feature, rule.UnlockIcon));
    }).AddTo(Disposables);

    private void Introduce(Door door, EFeatureUnlockType feature, string icon)
    {
        var isNew = !door.IsSeen;
        door.IsAwaited |= isNew;
        CheckShow();
        if (character.IsShow())
            character.Close(false);
        newFeature.Open(door.View.Button.Rect, gameData.GetIcon(icon), features.GetFeatureLocalizeKey(feature), true, () =>
        {
            door.Show(true);
            door.View.PlayShowAnimation();
            _isIntroducing = false;
            accentHand.Open(door.View.Button.Rect, features.GetInvitationKey(feature), () => door.Open(feature));
        }, () =>
        {
            _isIntroducing = true;
            // The bar widens behind the news, and the picture lands in the gap.
            door.IsAwaited = false;
            CheckShow();
            door.Show(!isNew);
        });
    }

    private void CheckShow()
    {
        foreach (var door in _doors)
        {
            door.View.Object.Active = door is { Window: not null, IsAwaited: false }
                && features.HasActiveFeature(door.Features);
        }

        _view.Object.Active = _doors.Any(static door => door.View.Object.Active);
        UpdateAttentionState();
    }

    private void UpdateAttentionState()
    {
        var isSaid = false;
        foreach (var door in _doors.Where(static door => door is { Window: not null, View.Object.Active: true }))
        {
            door.View.AttentionState.SetState(door.Window!.HasAttention() ? door.Badge : EAttentionState.None,
                checkState: true);
            // There is one line for all doors.
            var words = isSaid ? null : door.Window.WordsOfWaiting;
            isSaid |= words is not null;
            door.View.TextWaiting?.Value = words ?? "";
        }
    }

    private void PlayAccent(Door door, bool value)
    {
        indicators.ShowActive(value);
        if (!value || door.IsSeen)
            door.View.PlayAccentAnimation(value);
    }

    /// <summary>The light goes out when the player has been there, unless his mission is to train.</summary>
    private void PlayAccentTools(bool value)
    {
        PlayAccent(_tools, value);
        if (missions.CurrentMission?.MissionData is not { } mission
            || mission.MissionType == MissionTypes.UpgradeSkillXToLevelY)
            return;
        _skillsClosed.Disposable = skills.GetView().OnHide.Subscribe(_ =>
        {
            _skillsClosed.Disposable = null;
            PlayAccent(_tools, false);
        });
    }

    private sealed record Door(UiActivityButtonView View, IReadOnlyList<EFeatureUnlockType> Features,
        IWindowWithDoor? Window, Action<EFeatureUnlockType> Open)
    {
        /// <summary>What it shows while something behind it is worth a visit.</summary>
        public EAttentionState Badge { get; set; } = EAttentionState.Upgrade;

        /// <summary>Its news is still to come.</summary>
        public bool IsAwaited { get; set; }

        public bool IsSeen => View.Object.Active && View.Visual.Active;

        public void Show(bool value) => View.Visual.Active = View.Button.Interactable = value;
    }
}
