using Game.Ui;

namespace Game.UiViews;

/// <summary>A customer with an order, or the time until the next one arrives.</summary>
public sealed class UiTradeOfferPortraitItemView : UiView
{
    private const float SelectedSize = 1.1f;

    private Tween? _timer;

    public SceneObject RootStateTimer { get; set; } = null!;

    /// <summary>Fills up until the next customer arrives.</summary>
    public Image ImagePortraitTimer { get; set; } = null!;

    public SceneObject RootStateActive { get; set; } = null!;

    public Image Portrait { get; set; } = null!;

    public SceneObject CheckMarkHasResources { get; set; } = null!;

    /// <summary>Shown if goods are missing.</summary>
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
        RootStateTimer.Active = false;
        RootStateActive.Active = true;
        CheckMarkHasResources.Active = hasResources;
        BackgroundRequiredResources.Active = !hasResources;
    }

    public void SetTimerState()
    {
        RootStateTimer.Active = true;
        RootStateActive.Active = false;
    }

    /// <summary>Starts the timer. It is cancelled if the view is inactive.</summary>
    /// <param name="leftTime">In seconds.</param>
    /// <param name="totalTime">In seconds.</param>
    public void StartTimer(int leftTime, int totalTime)
    {
        _timer?.Kill();
        _timer = Change.Value(totalTime - leftTime, (float)totalTime, leftTime, ShowTime).Eased(Ease.Linear).EndWith(Object);

        void ShowTime(float passedTime)
        {
            ImagePortraitTimer.Fill = passedTime / totalTime;
            if (!Object.IsActiveInHierarchy)
                _timer?.Kill();
        }
    }
}
