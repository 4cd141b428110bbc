using Engine.Ui;
using Game.Effects;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>The map of the castles: which are taken, which comes next, and what a victory has opened.</summary>
public sealed class UiMap2DViewPresenter(GameData gameData, IGameDataController gameDataController,
    ISceneController sceneController, MapBuilder builder) : UiPresenter<UiMap2DView>
{
    private readonly Subject<Unit> _onBattleActivateMap = new();
    private List<UiMapCastleView> _castles = [];

    /// <summary>The level of the first castle: after the last one the way begins anew, with stars of its own.</summary>
    private int _firstLevel;

    /// <summary>The player has chosen the next castle.</summary>
    public Observable<Unit> OnBattleActivateMap => _onBattleActivateMap;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
    }

    /// <summary>After the last castle everything begins anew.</summary>
    public static int GetActiveCastleIndex(int currentLevelIndex, int maxCount) =>
        maxCount > 0 ? currentLevelIndex % maxCount : currentLevelIndex;

    public void Open(int currentLevelIndex)
    {
        Show();
        _view.Object.SetLastSibling();
        if (_castles.Count == 0)
            Build();
        var index = GetActiveCastleIndex(currentLevelIndex, _castles.Count);
        if (_castles.ElementAtOrDefault(index) is not { } next)
            return;
        _firstLevel = currentLevelIndex - index;
        for (var i = 0; i < _castles.Count; i++)
            ShowCastle(i, index);
        _view.ScrollRect.ScrollTo(next.RectOf());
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
        castle.UiMapAttackView.Object.Active = castle.CastleVisual.RootSelect.Active = show;
    }

    /// <summary>After a victory: the castle changes its flag, the ship sails on, and the next castle opens.</summary>
    public void ShowMapExpandBorder(int currentLevelIndex, Action complete)
    {
        var index = GetActiveCastleIndex(currentLevelIndex, _castles.Count);
        if (_castles.ElementAtOrDefault(index) is not { } won)
        {
            complete();
            return;
        }

        _view.ScrollRect.IsMovable = false;
        SetCastleAttackState(index, show: false);
        var stars = StarsOf(index);
        won.UiStarsView.Object.Active = true;
        won.UiStarsView.SetStarsCount(stars, _signalBus, gameData.GetDataBase<SoundData>().SoundStarShow,
            showAnimation: true);
        After(won.UiStarsView.SpawnStarsDelay * stars, () =>
        {
            won.SetState(ECastleState.Done, isSlow: true);
            won.CastleVisual.RootFxDone.Active = true;
            won.CastleVisual.ShowDoneAnimation(() => SailOn(index + 1, complete));
        });
    }

    private void SailOn(int index, Action complete)
    {
        if (index == _castles.Count)
        {
            // All are taken: the raiders come back, and the way begins anew.
            index = 0;
            for (var i = 0; i < _castles.Count; i++)
                ShowCastle(i, current: -1);
        }

        var next = _castles[index];
        _view.SailTo(next);
        After(_view.DurationScrollToUnlockCastle, () => next.CastleVisual.ShowUnlockAnimation(() =>
        {
            next.SetState(ECastleState.Next, isSlow: true);
            next.CastleVisual.RootSelect.Active = false;
            After(_view.DurationFinalDelayWithUnlockCastle, () =>
            {
                _view.ScrollRect.IsMovable = true;
                complete();
            });
        }));
    }

    private int StarsOf(int castle) =>
        gameDataController.CurrentGameData.CompleteLevelStarsCount.GetValueOrDefault(_firstLevel + castle);

    private void Build()
    {
        _castles = builder.Build(_view);
        foreach (var castle in _castles)
        {
            _localizationSetter.InitLocalizable(castle);
            castle.CastleVisual.ButtonSelect.Clicked.Subscribe(_ =>
            {
                if (!sceneController.IsTravelLevel)
                    _onBattleActivateMap.OnNext(Unit.Default);
            }).AddTo(Disposables);
        }
    }

    /// <param name="current">The castle that comes next; -1 while all are locked.</param>
    private void ShowCastle(int index, int current)
    {
        var castle = _castles[index];
        var stars = StarsOf(index);
        castle.SetState(index == current ? ECastleState.Next : index < current ? ECastleState.Done : ECastleState.Locked);
        castle.CastleVisual.ButtonSelect.Interactable = index == current;
        castle.CastleVisual.RootFxDone.Active = false;
        castle.UiMapAttackView.Object.Active = index == current;
        castle.UiStarsView.Object.Active = index < current && stars > 0;
        castle.UiStarsView.SetStarsCount(stars, _signalBus, null, showAnimation: false);
    }
}
