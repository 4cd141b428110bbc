using Core;
using Game.World;
using R3;

namespace Game.Ui;

/// <summary>The presenter of a window with several pages. It remembers the one that was open.</summary>
/// <param name="toggleStateKey">The preference that keeps it.</param>
public abstract class UiTabPresenter<TView>(string toggleStateKey) : UiWindowPresenter<TView>
    where TView : UiViewCanvasGroup
{
    private readonly Dictionary<UiView, AttentionState> _attentionStatesTabs = [];
    private ToggleState[] _toggleStates = [];
    private int? _currentTabState;

    protected IntPrefs TabStateIndex { get; } = new(toggleStateKey, 0);

    protected int TabCount => _toggleStates.Length;

    public ToggleState? CurrentToggle => _currentTabState is { } index ? _toggleStates[index] : null;

    /// <param name="index">A tab that exists: whoever restores a saved one looks first.</param>
    /// <param name="isClick">Then the page that is open already stays as it is.</param>
    public void SelectTab(int index, bool isClick)
    {
        if (isClick && index == _currentTabState)
            return;
        for (var i = 0; i < _toggleStates.Length; i++)
        {
            if (i != index)
                _toggleStates[i].View.Hide();
        }

        var chosen = _toggleStates[index];
        chosen.Toggle.IsOn = true;
        chosen.View.Show(true);
        Log.Info($"{GetType().Name} Show tab: {index} : {chosen.View.Object.Name}");
        SetSelectTab(index);
    }

    public void SetSelectTab(int index)
    {
        _currentTabState = index;
        TabStateIndex.Value = index;
    }

    public int GetTabIndex(UiView view) => Math.Max(0, Array.FindIndex(_toggleStates, state => state.View == view));

    public ToggleState? GetToggleByUiView(UiView view) => Array.Find(_toggleStates, state => state.View == view);

    public AttentionState? GetAttentionStateTab(UiView view) => _attentionStatesTabs.GetValueOrDefault(view);

    public ToggleState? GetToggleStateByIndex(int index) => Array.Find(_toggleStates, state => state.Index == index);

    public void ClearAttentionStates()
    {
        foreach (var state in _view.Object.GetAllInChildren<AttentionState>(withInactive: true))
            state.SetState(EAttentionState.None, false);
    }

    public void HideToggleStates()
    {
        foreach (var state in _toggleStates)
            state.View.Hide();
    }

    /// <summary>A page whose building is still to come has no tab yet.</summary>
    protected void ShowTab(UiView page, EFeatureUnlockType feature, IFeatureUnlockController features) =>
        GetToggleByUiView(page)?.IsAvailable = features.IsFeatureActive(feature);

    /// <param name="toggleGroup">The object that holds all tabs.</param>
    protected void InitToggleStates(SceneObject toggleGroup)
    {
        _toggleStates = [.. toggleGroup.GetAllInChildren<ToggleState>()];
        for (var i = 0; i < _toggleStates.Length; i++)
        {
            var (state, index) = (_toggleStates[i], i);
            state.SetIndex(index);
            state.Toggle.Clicked.Subscribe(_ => SelectTab(index, true)).EndWith(state.Toggle);
            if (state.Get<AttentionState>() is { } attention)
                _attentionStatesTabs.Add(state.View, attention);
            _localizationSetter.InitLocalizable(state.View);
        }
    }
}
