using Game.Ui;

namespace Game.UiViews;

/// <summary>A customer with an order, or the time until the next one comes.</summary>
public sealed class UiTradeOfferPortraitItemView : UiView
{
    private const float SelectedSize = 1.1f;

    private Tween? _timer;

    public SceneObject RootStateTimer { get; set; } = null!;

    /// <summary>Fills while nobody is there.</summary>
    public Image ImagePortraitTimer { get; set; } = null!;

    public SceneObject RootStateActive { get; set; } = null!;

    public Image Portrait { get; set; } = null!;

    public SceneObject CheckMarkHasResources { get; set; } = null!;

    /// <summary>Something is missing.</summary>
    public SceneObject BackgroundRequiredResources { get; set; } = null!;

    public SceneObject SelectedGo { get; set; } = null!;

    public Button SelectBtn { get; set; } = null!;

    public void SetSelected(bool isSelected)
    {
        SelectedGo.Active = isSelected;
        Transform.LocalScale = new Vector3(isSelected ? SelectedSize : 1);
    }

    public void SetHasResources(bool hasResources)
    {
        (RootStateTimer.Active, RootStateActive.Active) = (false, true);
        (CheckMarkHasResources.Active, BackgroundRequiredResources.Active) = (hasResources, !hasResources);
    }

    public void SetTimerState() => (RootStateTimer.Active, RootStateActive.Active) = (true, false);

    /// <summary>Ends for good when the portrait is put away meanwhile.</summary>
    /// <param name="leftTime">Seconds.</param>
    /// <param name="totalTime">Seconds.</param>
    public void StartTimer(int leftTime, int totalTime)
    {
        _timer?.Kill();
        _timer = Change.Value(totalTime - leftTime, (float)totalTime, leftTime, Show).Eased(Ease.Linear).EndWith(Object);

        void Show(float passed)
        {
            ImagePortraitTimer.Fill = passed / totalTime;
            if (!Object.IsActiveInHierarchy)
                _timer?.Kill();
        }
    }
}
