/*
 * Shows and hides highlights around buttons by string key. Views register under a key, and callers
 * switch that key on or off. Both are stored apart, so a key can be activated before it has views,
 * and a view that registers later is shown at once. When a view with a hand point raises OnShow,
 * its hand is placed in the next frame.
 */
using R3;
using Utils;

namespace Game.Guide;

/// <inheritdoc cref="IUiIndicatorService"/>
public sealed class UiTutorialBacklightIndicatorService : IUiIndicatorService
{
    private readonly HashSet<string> _activeIndicators = [];
    private readonly Dictionary<string, List<UiTutorialBacklightIndicatorView>> _indicators = [];

    public bool IsAnyVisible => _activeIndicators.SelectMany(ViewsOf).Any(static view => view.Object.IsActiveInHierarchy);

    public bool HasActiveIndicators(string key) => _activeIndicators.Contains(key);

    public IDisposable Register(string key, UiTutorialBacklightIndicatorView view)
    {
        // Only the first registration of a key gets a handle that does something, and it drops the
        // whole list: with A and B under one key, disposing A's handle unregisters both.
        var isFirst = !_indicators.ContainsKey(key);
        if (isFirst)
            _indicators[key] = [];

        _indicators[key].AddIfNotPresent(view);
        if (HasActiveIndicators(key))
            view.AnimationShow();
        return isFirst ? Disposable.Create(() => Remove(key)) : Disposable.Empty;
    }

    public IDisposable Register(string key, UiTutorialBacklightIndicatorView view, RectTransform handIndicator,
        SceneObject? rootSpawnHand, Action? onShow)
    {
        if (view.NotNullHandPointRectTransform())
        {
            view.HandRectTransform = handIndicator;

            // The layout of a new screen is only ready in the next frame.
            view.OnShow.Subscribe(_ => view.Loop.Timers.NextFrame(() => ShowHand(view, rootSpawnHand, onShow)).EndWith(view))
                .EndWith(view);
        }

        handIndicator.Object.Active = HasActiveIndicators(key);
        // Comes last because it may show the view at once, and the OnShow subscription has to
        // exist by then.
        return Register(key, view);
    }

    public IDisposable Active(string key)
    {
        // Views aren't shown again for a key that is already active. Handles aren't counted: the
        // first one disposed switches the key off.
        if (_activeIndicators.Add(key))
        {
            foreach (var view in ViewsOf(key))
                view.AnimationShow();
        }

        return Disposable.Create(() => DeActive(key));
    }

    /// <summary>
    /// Leaves the set of active keys alone, so a later call with true brings the same views back.
    /// </summary>
    public void ShowActive(bool isVisible)
    {
        foreach (var view in _activeIndicators.SelectMany(ViewsOf))
        {
            if (isVisible)
                view.AnimationShow();
            else
                view.Hide();
            if (view.HandRectTransform is { } hand && (isVisible || !view.IsHandAlwaysShow))
                hand.Object.Active = isVisible;
        }
    }

    public void DeActive(string key)
    {
        _activeIndicators.Remove(key);
        foreach (var view in ViewsOf(key))
        {
            view.Hide();
            view.HandRectTransform?.Object.Active = false;
        }
    }

    public void Remove(string key) => _indicators.Remove(key);

    private static void ShowHand(UiTutorialBacklightIndicatorView view, SceneObject? root, Action? onShow)
    {
        // The view may have been hidden during the frame of waiting. A hand that is already
        // visible stays where it is, without another onShow.
        if (view.HandRectTransform is not { Object.Active: false } hand || !view.Object.IsActiveInHierarchy)
            return;

        if (root is not null)
            hand.Object.SetParent(root, keepWorldPlace: false);
        hand.Object.Active = true;
        hand.Object.SetLastSibling();
        hand.Position = view.HandPointRectTransform!.Position;
        onShow?.Invoke();
    }

    /// <summary>
    /// Skips views that no longer exist, and copies the rest so that the list may change while a
    /// caller iterates.
    /// </summary>
    private IEnumerable<UiTutorialBacklightIndicatorView> ViewsOf(string key) =>
        _indicators.GetValueOrDefault(key)?.Where(static view => view.Exists()).ToArray() ?? [];
}
