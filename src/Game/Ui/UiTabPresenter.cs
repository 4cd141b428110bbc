using Core;
using R3;

namespace Game.Ui;

/// <summary>Base class of presenters for windows with tabs. The selected tab is saved.</summary>
/// <param name="toggleStateKey">Key of the preference that contains the selected tab.</param>
public abstract class UiTabPresenter<TView>(string toggleStateKey) : UiWindowPresenter<TView>
    where TView : UiViewCanvasGroup
{
    private readonly Dictionary<UiView, AttentionState> _attentionStatesTabs = [];

    /// <summary>Index of the tab that was selected last, also in earlier runs of the program.</summary>
    private readonly IntPrefs _tabStateIndex = new(toggleStateKey, 0);

    private ToggleState[] _toggleStates = [];

    /// <summary>Index of the selected tab. Null until one is selected.</summary>
    private int? _currentTabState;

    public ToggleState? CurrentToggle => _currentTabState is { } index ? _toggleStates[index] : null;

    /// <param name="index">Index of an existing tab. Check saved indexes before.</param>
    /// <param name="isClick">Whether the player has clicked on the tab. Clicking on the selected one has no effect.</param>
    public void SelectTab(int index, bool isClick)
    {
        if (isClick && index == _currentTabState)
            return;

        for (var i = 0; i < _toggleStates.Length; i++)
        {
            if (i != index)
                _toggleStates[i].View.Hide();
        }

        var selectedTab = _toggleStates[index];
        selectedTab.Toggle.IsOn = true;
        selectedTab.View.Show(true);
        Log.Info($"{GetType().Name} Show tab: {index} : {selectedTab.View.Object.Name}");
        SetSelectTab(index);
    }

    /// <summary>Only stores which tab is selected. <see cref="SelectTab"/> also shows it.</summary>
    public void SetSelectTab(int index)
    {
        _currentTabState = index;
        _tabStateIndex.Value = index;
    }

    public int GetTabIndex(UiView view) => Math.Max(0, Array.FindIndex(_toggleStates, state => state.View == view));

    public ToggleState? GetToggleByUiView(UiView view) => Array.Find(_toggleStates, state => state.View == view);

    public AttentionState? GetAttentionStateTab(UiView view) => _attentionStatesTabs.GetValueOrDefault(view);

    public ToggleState? GetToggleStateByIndex(int index) => Array.Find(_toggleStates, state => state.Index == index);

    public ToggleState? GetFirstUnlockedToggleState() =>
        Array.Find(_toggleStates, static state => !state.IsLockedState) ?? _toggleStates.FirstOrDefault();

    public void ClearAttentionStates()
    {
        foreach (var state in _view.Object.GetAllInChildren<AttentionState>(withInactive: true))
            state.SetState(EAttentionState.None, checkState: false);
    }

    public void HideToggleStates()
    {
        foreach (var state in _toggleStates)
            state.View.Hide();
    }

    /// <summary>Locks the tab of a page until its feature is unlocked.</summary>
    protected void UpdateTabLock(UiView page, EFeatureUnlockType feature, IFeatureUnlockController features) =>
        GetToggleByUiView(page)?.SetLockedState(!features.IsFeatureActive(feature));

    /// <summary>Selects the tab that was open last, or the first one if that isn't available.</summary>
    protected void RestoreTab()
    {
        var tab = GetToggleStateByIndex(_tabStateIndex.Value);
        if (tab is not { IsLockedState: false })
            tab = GetFirstUnlockedToggleState();
        if (tab is not null)
            SelectTab(tab.Index, isClick: false);
    }

    /// <param name="toggleGroup">The parent of all tabs.</param>
    protected void InitToggleStates(SceneObject toggleGroup)
    {
        _toggleStates = [.. toggleGroup.GetAllInChildren<ToggleState>()];
        for (var i = 0; i < _toggleStates.Length; i++)
        {
            var state = _toggleStates[i];
            var index = i;
            state.SetIndex(index);
            state.Toggle.Clicked.Subscribe(_ => SelectTab(index, isClick: true)).EndWith(state.Toggle);
            if (state.Get<AttentionState>() is { } attention)
                _attentionStatesTabs.Add(state.View, attention);
            _localizationSetter.InitLocalizable(state.View);
        }

        ClearAttentionStates();
        HideToggleStates();
    }
}
