/*
 * Drives the map in two ways. Open builds the castles if there are none yet and sets each one's
 * state from the level index at once. ShowMapExpandBorder plays the victory as a chain of timers
 * and callbacks: stars, capture, sailing, unlocking, and finally the caller's callback. Both work
 * on the castle list that Open fills, so the map has to be opened before the animation can show
 * anything. Level indexes may exceed the number of castles and are wrapped around.
 */
using Game.Effects;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Controls the map of the islands: the state of each castle, and the animation after a victory.</summary>
public sealed class UiMap2DViewPresenter(GameData gameData, IGameDataController gameDataController, MapBuilder mapBuilder)
    : UiPresenter<UiMap2DView>
{
    private readonly Subject<Unit> _onBattleActivateMap = new();
    /// <summary>
    /// Index in this list is the island index, in order of attack; it is also the key for the saved
    /// stars.
    /// </summary>
    private List<UiMapCastleView> _castles = [];

    /// <summary>Raised when the player has selected the next castle.</summary>
    public Observable<Unit> OnBattleActivateMap => _onBattleActivateMap;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
    }

    /// <summary>Returns the index of the next castle. The islands repeat after the last one.</summary>
    public static int GetActiveCastleIndex(int currentLevelIndex, int maxCount) =>
        maxCount > 0 ? currentLevelIndex % maxCount : currentLevelIndex;

    public void Open(int currentLevelIndex)
    {
        Show();
        _view.Object.SetLastSibling();
        _view.MessageBox.Object.Active = false;
        // The castles are built once and kept for later openings. If the builder returned none,
        // the next opening tries again.
        if (_castles.Count == 0)
            CreateCastles();

        // With 10 castles, level index 12 gives 2: castles 0 and 1 are shown as captured, 2 as
        // next, and 3 to 9 as locked.
        var nextIndex = GetActiveCastleIndex(currentLevelIndex, _castles.Count);
        if (_castles.ElementAtOrDefault(nextIndex) is not { } nextCastle)
            return;

        for (var i = 0; i < _castles.Count; i++)
            ShowCastle(i, nextIndex);
        _view.ScrollRect.ScrollToCenter(nextCastle.RectOf());
        _view.Moor(nextCastle);

        var savedGame = gameDataController.CurrentGameData;
        // The arrival animation plays once per saved game; the flag is saved right away, so later
        // openings stop here.
        if (savedGame.HasShowMap)
            return;

        _castles.ForEach(static castle => castle.CastleVisual.ShowArriveAnimation());
        savedGame.HasShowMap = true;
        _signalBus.Fire<SignalSaveGame>();
    }

    public void Close() => Hide();

    /// <summary>
    /// Accepts a level index or a castle index, since wrapping leaves an index within the list
    /// unchanged. Does nothing while there are no castles.
    /// </summary>
    public void SetCastleAttackState(int castleLevel, bool canAttack)
    {
        var index = GetActiveCastleIndex(castleLevel, _castles.Count);
        if (_castles.ElementAtOrDefault(index) is not { } castle)
            return;

        castle.UiMapAttackView.ShowWithAnimation(canAttack);
        castle.CastleVisual.ButtonSelect.Interactable = canAttack;
        castle.CastleVisual.RootSelect.Active = canAttack;
    }

    /// <summary>
    /// Plays the animation after a victory: the castle is captured, the ship moves on, and the next castle is unlocked.
    /// </summary>
    public void ShowMapExpandBorder(int currentLevelIndex, Action complete)
    {
        var index = GetActiveCastleIndex(currentLevelIndex, _castles.Count);
        if (_castles.ElementAtOrDefault(index) is not { } capturedCastle)
        {
            // The caller waits for this callback to go on, so it is called even when there is
            // nothing to animate.
            complete();
            return;
        }

        var isLast = index + 1 == _castles.Count;
        // Scrolling stays off until ShowUnlocked turns it on again, because the map scrolls by
        // itself along with the ship.
        _view.ScrollRect.IsMovable = false;
        _view.MessageBox.Object.Active = true;
        _view.TextMessage.Value = Translate(isLast ? "ui_battle_won_all" : "ui_battle_won");
        SetCastleAttackState(index, canAttack: false);

        var stars = gameDataController.CurrentGameData.CompleteLevelStarsCount.GetValueOrDefault(index);
        capturedCastle.UiStarsView.Object.Active = true;
        capturedCastle.UiStarsView.SetStarsCount(stars, _signalBus, gameData.Sounds.SoundStarShow,
            showAnimation: true);

        // After the last island, everything starts again with the first one.
        var nextIndex = isLast ? 0 : index + 1;
        // The wait grows with the number of stars, so that they have appeared before the capture
        // starts. Without stars the delay is zero.
        After(UiStarsView.SpawnStarsDelay * stars, () =>
            ShowCaptured(capturedCastle, () => MoveToCastle(nextIndex, complete)));
    }

    private static void ShowCaptured(UiMapCastleView castle, Action complete)
    {
        // Done alone would shrink the castle to scale 1. It keeps the size of the next castle
        // during the animation, and the second SetState below shrinks it afterwards.
        castle.SetState(ECastleState.Done, isAnimated: true, isLarge: true);
        castle.CastleVisual.RootFxDone.Active = true;
        castle.CastleVisual.ShowDoneAnimation(() =>
        {
            castle.SetState(ECastleState.Done, isAnimated: true);
            complete();
        });
    }

    /// <summary>Moves the ship to the next castle and unlocks it.</summary>
    private void MoveToCastle(int index, Action complete)
    {
        var castle = _castles[index];
        _view.SailTo(castle);

        // The raiders return to all islands, but not before the player has sailed past everything that he has captured.
        if (index == 0)
            After(UiMap2DView.DurationScrollToUnlockCastle, () => _castles.ForEach(Lock));

        // For index 0 this has the same delay as the locking above, which also covers the first
        // castle. That castle becomes Next again in ShowUnlocked, after its unlock animation.
        After(UiMap2DView.DurationScrollToUnlockCastle, () =>
            castle.CastleVisual.ShowUnlockAnimation(() => ShowUnlocked(castle, index, complete)));
    }

    private void ShowUnlocked(UiMapCastleView castle, int index, Action complete)
    {
        _view.TextMessage.Value = $"{Translate("general_level_enemy")} {index + 1}";
        castle.SetState(ECastleState.Next, isAnimated: true);
        // SetState has just switched this marker on for the Next state, so it can only be hidden
        // afterwards. SetCastleAttackState shows it when the castle can be attacked.
        castle.CastleVisual.RootSelect.Active = false;
        After(UiMap2DView.DurationFinalDelayWithUnlockCastle, () =>
        {
            _view.ScrollRect.IsMovable = true;
            _view.MessageBox.Object.Active = false;
            complete();
        });
    }

    private void CreateCastles()
    {
        _castles = mapBuilder.Build(_view);
        foreach (var castle in _castles)
        {
            _localizationSetter.InitLocalizable(castle);
            // The event carries no index: ShowCastle leaves only the next castle's button
            // interactable, so a click can only mean that one.
            On(castle.CastleVisual.ButtonSelect, () => _onBattleActivateMap.OnNext(Unit.Default));
        }
    }

    /// <param name="nextIndex">Index of the next castle to attack.</param>
    private void ShowCastle(int index, int nextIndex)
    {
        var castle = _castles[index];
        var isCaptured = index < nextIndex;
        var isNext = index == nextIndex;
        // Castles ahead may have stars from an earlier round, so the saved count is read only for
        // captured ones. A missing entry counts as 0.
        var stars = isCaptured ? gameDataController.CurrentGameData.CompleteLevelStarsCount.GetValueOrDefault(index) : 0;

        if (isCaptured)
            castle.SetState(ECastleState.Done);
        else
            castle.SetState(isNext ? ECastleState.Next : ECastleState.Locked);
        castle.CastleVisual.ButtonSelect.Interactable = isNext;
        castle.CastleVisual.RootFxDone.Active = false;
        castle.UiMapAttackView.Object.Active = isNext;

        castle.UiStarsView.Object.Active = stars > 0;
        castle.UiStarsView.SetStarsCount(stars, _signalBus, sound: null, showAnimation: false);
    }

    private static void Lock(UiMapCastleView castle)
    {
        castle.SetState(ECastleState.Locked);
        castle.UiStarsView.Object.Active = false;
    }
}
