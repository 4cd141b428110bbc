/*
 * Pairs each button with its window and features in an Entry, and derives visibility, badges and
 * texts from these entries. After the level start, an introduced feature arrives in Introduce,
 * which adds its button directly or through a popup that calls AddButton when it appears and
 * ShowButton when it closes. CheckShow recomputes which buttons are active, and
 * UpdateAttentionState refreshes badges and texts, also periodically. Highlights run through
 * PlayAccent, triggered by signals, the current mission or the opening of the skills window. On a
 * travel level the bar stays hidden and none of this is set up.
 */
using Game.App;
using Game.Buildings;
using Game.Guide;
using Game.Missions;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.Upgrades;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>
/// Controls the buttons that open the large windows. Each appears when the first feature of its window is introduced, most
/// of them with a popup.
/// </summary>
public sealed class UiBottomButtonsViewPresenter(
    GameData gameData,
    ISceneController sceneController,
    IFeatureUnlockController featureUnlockController,
    FeatureUnlockEvents featureUnlockEvents,
    IBuildingCharacterUpgradeAddedReactiveSystem heroUpgradeZone,
    Introductions introductions,
    IUiNewFeatureViewPresenter newFeaturePopup,
    IUiAccentHandViewPresenter accentHand,
    IUiIndicatorService uiIndicatorService,
    IMissionsController missionsController,
    IUiUpgradesCastleViewPresenter castleUpgradesWindow,
    IUiUpgradesSkillsViewPresenter skillUpgradesWindow,
    IUiShopViewPresenter shopWindow,
    IUiCharacterUpgradeViewPresenter characterUpgradeWindow)
    : UiPresenter<UiBottomButtonsView>
{
    /// <summary>
    /// Assigning a new subscription disposes the previous one, so at most one listener waits for
    /// the skills window to close.
    /// </summary>
    private readonly SerialDisposable _skillsCloseSubscription = new();
    /// <summary>
    /// Holds a handle exactly while the inventory button is highlighted, so it also serves as the
    /// flag for that state.
    /// </summary>
    private readonly SerialDisposable _inventoryHighlight = new();
    private Entry _castleEntry = null!;
    private Entry _toolsEntry = null!;
    private Entry _inventoryEntry = null!;
    private Entry[] _entries = [];

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        if (sceneController.IsTravelLevel)
            return;

        _castleEntry = new Entry(_view.ButtonCastle, [EFeatureUnlockType.CastleUpgrade], castleUpgradesWindow,
            _ => castleUpgradesWindow.Open());
        // The invitation goes through OpenSkills to start the highlight as well, while a plain
        // click on the button just opens the window.
        _toolsEntry = new Entry(_view.ButtonTools, [EFeatureUnlockType.CharUpgrades], skillUpgradesWindow, _ => OpenSkills());
        // Several features share this window, so the invitation passes on the one that was just
        // introduced.
        _inventoryEntry = new Entry(_view.ButtonInventory, UpgradeCharacterFeatureList.FeaturesList, characterUpgradeWindow,
            feature => characterUpgradeWindow.Open(feature));
        var shopEntry = new Entry(_view.ButtonShop, [EFeatureUnlockType.Shop], shopWindow, _ => shopWindow.Open())
        {
            Badge = EAttentionState.Simple,
        };
        // The order sets the priority for the waiting text: the first active entry that has one
        // gets it.
        _entries = [_castleEntry, _toolsEntry, shopEntry, _inventoryEntry];
        foreach (var entry in _entries)
            On(entry.View.Button, () => entry.Window.Open());

        uiIndicatorService.Register($"{EFeatureUnlockType.CharUpgrades}", _view.ButtonTools.HandIndicator).AddTo(Disposables);
        uiIndicatorService.Register($"{EFeatureUnlockType.CastleUpgrade}", _view.ButtonCastle.HandIndicator).AddTo(Disposables);
        // PlayAccentInventoryAnimation activates the indicator by this same key, so both have to
        // change together.
        uiIndicatorService.Register($"{EFeatureUnlockType.Equipment}", _view.ButtonInventory.HandIndicator).AddTo(Disposables);
        Listen();
        Every(1, UpdateAttentionState);
    }

    private void Listen()
    {
        _signalBus.Subscribe<SignalLevelStart>(LevelStart).AddTo(Disposables);
        _signalBus.Subscribe<SignalPlayAccentToolsAnimation>(signal => PlayAccentToolsAnimation(signal.Value)).AddTo(Disposables);
        _signalBus.Subscribe<SignalPlayAccentCastleAnimation>(signal => PlayAccent(_castleEntry, signal.Value))
            .AddTo(Disposables);
        _signalBus.Subscribe<SignalSetMissionSkillUpgradeAttentionState>(signal => SetBadge(_toolsEntry, signal.Value))
            .AddTo(Disposables);
        _signalBus.Subscribe<SignalSetMissionCurrencyUpgradeAttentionState>(signal => SetBadge(_castleEntry, signal.Value))
            .AddTo(Disposables);
        heroUpgradeZone.OnActivateZone.Subscribe(_ => skillUpgradesWindow.Open()).AddTo(Disposables);

        // Only stores the badge. It is seen after the next UpdateAttentionState, and only if the
        // window needs attention.
        static void SetBadge(Entry entry, bool isForMission) =>
            entry.Badge = isForMission ? EAttentionState.Simple : EAttentionState.Upgrade;
    }

    private void OpenSkills()
    {
        // Called before the window opens, so that a subscription to its closing is already in
        // place.
        PlayAccentToolsAnimation(true);
        skillUpgradesWindow.Open();
    }

    private void LevelStart()
    {
        foreach (var entry in _entries)
        {
            foreach (var feature in entry.Features)
                featureUnlockEvents.OnIntroduce(feature, unlockData => Introduce(entry, feature, unlockData)).AddTo(Disposables);
        }

        // Brings up the buttons of features that are already in the introductions; the handlers
        // above take care of later ones.
        CheckShow();
    }

    private void Introduce(Entry entry, EFeatureUnlockType feature, FeatureUnlockData unlockData)
    {
        if (!unlockData.ShowTutorialUI)
        {
            // Without a popup there is nothing to wait for, so the feature is recorded and its
            // button activated at once.
            introductions.Add(feature);
            CheckShow();
            return;
        }

        if (characterUpgradeWindow.IsShow())
            characterUpgradeWindow.Close(isInternalClose: false);

        var icon = gameData.GetIcon(unlockData.UnlockIcon);
        var captionKey = featureUnlockController.GetFeatureLocalizeKey(feature);
        newFeaturePopup.Open(entry.View.Button.Rect, icon, captionKey, showFlyAnimation: true,
            close: () => ShowButton(entry, feature), appear: () => AddButton(entry, feature));
    }

    /// <summary>Adds the button while the popup covers the bar, so that the icon can fly to its position.</summary>
    private void AddButton(Entry entry, EFeatureUnlockType feature)
    {
        // Has to come before CheckShow, which ignores features that aren't recorded yet and would
        // leave the button inactive.
        introductions.Add(feature);
        // Stays blocked until ShowButton releases it, so the two calls belong together.
        heroUpgradeZone.BlockActivateTriggerZone(true);

        // Read before CheckShow, which activates the object. For the first feature of a window
        // this is false, so the button takes its place in the bar but stays unseen; for a second
        // feature it is true, and the button remains visible.
        var wasVisible = entry.IsVisible;
        CheckShow();
        entry.Show(wasVisible);
    }

    /// <summary>Shows the button when the icon has reached it, and invites the player to click it.</summary>
    private void ShowButton(Entry entry, EFeatureUnlockType feature)
    {
        entry.Show(true);
        entry.View.PlayShowAnimation();
        heroUpgradeZone.BlockActivateTriggerZone(false);
        // The hand opens the window through entry.Open, so that it receives the introduced
        // feature.
        accentHand.Open(entry.View.Button, featureUnlockController.GetInvitationKey(feature), () => entry.Open(feature));
    }

    private void CheckShow()
    {
        foreach (var entry in _entries)
        {
            // Only introduced features count, so a button doesn't appear ahead of the introduction
            // of its feature.
            var introducedFeatures = entry.Features.Where(introductions.Contains);
            entry.View.Object.Active = featureUnlockController.HasActiveFeature(introducedFeatures);
        }

        _view.Object.Active = _entries.Any(static entry => entry.View.Object.Active);
        UpdateAttentionState();
    }

    private void UpdateAttentionState()
    {
        var hasText = false;
        foreach (var entry in _entries.Where(static entry => entry.View.Object.Active))
        {
            var badge = entry.Window.HasAttention() ? entry.Badge : EAttentionState.None;
            entry.View.AttentionState.SetState(badge, checkState: true);

            // There is only space for one of these texts.
            var text = hasText ? null : entry.Window.WaitingText;
            // Null means no text; an empty string would still take the space. If castle and shop
            // both have a text, castle shows its own and the shop's is cleared.
            hasText |= text is not null;
            entry.View.TextWaiting?.Value = text ?? "";
        }

        // Evaluated on each pass, so the highlight ends by itself once the mission is complete,
        // can't be done or has been replaced.
        var shouldHighlightInventory = _inventoryEntry.IsVisible
            && missionsController.CurrentMission is EquipmentMission { IsComplete: false, CanBeDone: true };
        PlayAccentInventoryAnimation(shouldHighlightInventory);
    }

    private void PlayAccent(Entry entry, bool isHighlighted)
    {
        uiIndicatorService.ShowActive(isHighlighted);
        // A highlight starts only on a visible button, but stopping is passed on regardless, so
        // that no animation keeps running on a hidden one.
        if (!isHighlighted || entry.IsVisible)
            entry.View.PlayAccentAnimation(isHighlighted);
    }

    /// <summary>Highlights the button while the current mission can be done in its window.</summary>
    private void PlayAccentInventoryAnimation(bool shouldHighlight)
    {
        var isHighlighted = _inventoryHighlight.Disposable is not null;
        // This runs with each attention update, so only a change may go further; otherwise the
        // indicator would be activated again and again.
        if (shouldHighlight == isHighlighted)
            return;

        // Assigning null disposes the handle of the active indicator.
        _inventoryHighlight.Disposable = shouldHighlight ? uiIndicatorService.Active($"{EFeatureUnlockType.Equipment}") : null;
        PlayAccent(_inventoryEntry, shouldHighlight);
    }

    /// <summary>
    /// Highlights the button until its window was closed. If the current mission requires an upgrade, it stays highlighted.
    /// </summary>
    private void PlayAccentToolsAnimation(bool isHighlighted)
    {
        PlayAccent(_toolsEntry, isHighlighted);
        if (missionsController.CurrentMission?.MissionData is not { } mission
            || mission.MissionType == MissionTypes.UpgradeSkillXToLevelY)
        {
            return;
        }

        _skillsCloseSubscription.Disposable = skillUpgradesWindow.GetView().OnHide.Subscribe(_ =>
        {
            // Drops the subscription, so that a single closing ends the highlight and later ones
            // have no effect.
            _skillsCloseSubscription.Disposable = null;
            PlayAccent(_toolsEntry, isHighlighted: false);
        });
    }

    /// <param name="Features">The features of the window. The first one that is introduced brings the button.</param>
    /// <param name="Open">Opens the window for a feature that was just introduced.</param>
    private sealed record Entry(UiActivityButtonView View, IReadOnlyList<EFeatureUnlockType> Features,
        IBottomBarWindow Window, Action<EFeatureUnlockType> Open)
    {
        /// <summary>The badge that is shown if the window needs the player's attention.</summary>
        public EAttentionState Badge { get; set; } = EAttentionState.Upgrade;

        /// <summary>
        /// Between AddButton and ShowButton the object is active but its visual isn't, which
        /// doesn't count as visible.
        /// </summary>
        public bool IsVisible => View.Object.Active && View.Visual.Active;

        /// <summary>
        /// Leaves the object itself active, so the button keeps its place in the bar as a target
        /// for the icon. Clicks are switched along with the visual, so an unseen button can't be
        /// pressed.
        /// </summary>
        public void Show(bool isVisible)
        {
            View.Button.Interactable = isVisible;
            View.Visual.Active = isVisible;
        }
    }
}
