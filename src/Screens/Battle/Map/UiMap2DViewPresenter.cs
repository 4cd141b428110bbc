using Game.Effects;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Controls the map of the islands: the state of each castle, and the animation after a victory.</summary>
public sealed class UiMap2DViewPresenter(GameData gameData, IGameDataController gameDataController, MapBuilder builder)
    : UiPresenter<UiMap2DView>
{
    private readonly Subject<Unit> _onBattleActivateMap = new();
    private List<UiMapCastleView> _castles = [];

    /// <summary>Raised when the player has selected the next castle.</summary>
    public Observable<Unit> OnBattleActivateMap => _onBattleActivateMap;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
    }

    /// <summary>The islands repeat after the last one.</summary>
    public static int GetActiveCastleIndex(int currentLevelIndex, int maxCount) =>
        maxCount > 0 ? currentLevelIndex % maxCount : currentLevelIndex;

    public void Open(int currentLevelIndex)
    {
        Show();
        _view.Object.SetLastSibling();
        _view.News.Object.Active = false;
        if (_castles.Count == 0)
            Build();
        var index = GetActiveCastleIndex(currentLevelIndex, _castles.Count);
        if (_castles.ElementAtOrDefault(index) is not { } next)
            return;

        for (var i = 0; i < _castles.Count; i++)
            ShowCastle(i, index);
        _view.ScrollRect.ScrollToCenter(next.RectOf());
        _view.Moor(next);
        var record = gameDataController.CurrentGameData;
        if (record.HasShowMap)
            return;

        _castles.ForEach(static castle => castle.CastleVisual.ShowArriveAnimation());
        record.HasShowMap = true;
        _signalBus.Fire<SignalSaveGame>();
    }

    public void Close() => Hide();

    public void SetCastleAttackState(int castleLevel, bool show)
    {
        if (_castles.ElementAtOrDefault(GetActiveCastleIndex(castleLevel, _castles.Count)) is not { } castle)
            return;

        castle.UiMapAttackView.ShowWithAnimation(show);
        castle.CastleVisual.RootSelect.Active = castle.CastleVisual.ButtonSelect.Interactable = show;
    }

    /// <summary>
    /// Plays the animation after a victory: the castle is captured, the ship moves on, and the next castle is unlocked.
    /// </summary>
    public void ShowMapExpandBorder(int currentLevelIndex, Action complete)
    {
        var index = GetActiveCastleIndex(currentLevelIndex, _castles.Count);
        if (_castles.ElementAtOrDefault(index) is not { } won)
        {
            complete();
            return;
        }

        _view.ScrollRect.IsMovable = false;
        _view.News.Object.Active = true;
        _view.TextNews.Value = Translate(index + 1 < _castles.Count ? "ui_battle_won" : "ui_battle_won_all");
        SetCastleAttackState(index, show: false);
        var stars = gameDataController.CurrentGameData.CompleteLevelStarsCount.GetValueOrDefault(index);
        won.UiStarsView.Object.Active = true;
        won.UiStarsView.SetStarsCount(stars, _signalBus, gameData.Sounds.SoundStarShow,
            showAnimation: true);
        After(UiStarsView.SpawnStarsDelay * stars, () =>
        {
            won.SetState(ECastleState.Done, isSlow: true, isLarge: true);
            won.CastleVisual.RootFxDone.Active = true;
            won.CastleVisual.ShowDoneAnimation(() =>
            {
                won.SetState(ECastleState.Done, isSlow: true);
                MoveToNext((index + 1) % _castles.Count, complete);
            });
        });
    }

    private void MoveToNext(int level, Action complete)
    {
        var next = _castles[level];
        _view.SailTo(next);

        // The raiders return to all islands, but not before the player has sailed past everything that he has captured.
        if (level == 0)
            After(UiMap2DView.DurationScrollToUnlockCastle, () => _castles.ForEach(Lock));
        After(UiMap2DView.DurationScrollToUnlockCastle, () => next.CastleVisual.ShowUnlockAnimation(() =>
        {
            _view.TextNews.Value = $"{Translate("general_level_enemy")} {level + 1}";
            next.SetState(ECastleState.Next, isSlow: true);
            next.CastleVisual.RootSelect.Active = false;
            After(UiMap2DView.DurationFinalDelayWithUnlockCastle, () =>
            {
                _view.ScrollRect.IsMovable = true;
                _view.News.Object.Active = false;
                complete();
            });
        }));
    }

    private void Build()
    {
        _castles = builder.Build(_view);
        foreach (var castle in _castles)
        {
            _localizationSetter.InitLocalizable(castle);
            On(castle.CastleVisual.ButtonSelect, () => _onBattleActivateMap.OnNext(Unit.Default));
        }
    }

    /// <param name="current">Index of the next castle to attack.</param>
    private void ShowCastle(int index, int current)
    {
        var castle = _castles[index];
        var stars = index < current ? gameDataController.CurrentGameData.CompleteLevelStarsCount.GetValueOrDefault(index) : 0;
        castle.SetState(index == current ? ECastleState.Next : index < current ? ECastleState.Done : ECastleState.Locked);
        castle.CastleVisual.ButtonSelect.Interactable = index == current;
        castle.CastleVisual.RootFxDone.Active = false;
        castle.UiMapAttackView.Object.Active = index == current;
        castle.UiStarsView.Object.Active = stars > 0;
        castle.UiStarsView.SetStarsCount(stars, _signalBus, null, showAnimation: false);
    }

    private static void Lock(UiMapCastleView castle)
    {
        castle.SetState(ECastleState.Locked);
        castle.UiStarsView.Object.Active = false;
    }
}
