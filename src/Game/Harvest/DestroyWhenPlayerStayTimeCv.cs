using Game.Entities;
using Game.Ui;
using R3;

namespace Game.Harvest;

/// <summary>Shows how long the hero still has to stay next to an object to collect it.</summary>
public sealed class DestroyWhenPlayerStayTimeCv
    : GameCpView<DestroyWhenPlayerStayTimeComponent, DestroyWhenPlayerStayTimeValues>, IDisposable
{
    private IDisposable? _nearbySubscription;
    private IDisposable? _progressSubscription;

    /// <summary>If null, nothing is shown, and the callbacks aren't called either.</summary>
    public IProgressView? ProgressView { get; init; }

    public Action? OnPlayerNearby { get; init; }

    public Action? OnPlayerFar { get; init; }

    public void Dispose()
    {
        _nearbySubscription?.Dispose();
        _progressSubscription?.Dispose();
    }

    protected override void Subscribe(GameEntity entity)
    {
        _nearbySubscription = Value.IsPlayerNearby.Subscribe(ShowNearby);
        _progressSubscription = Value.Progress.Subscribe(progress => ProgressView?.Progress = progress);
    }

    private void ShowNearby(bool isNearby)
    {
        if (ProgressView is null)
            return;

        ProgressView.IsVisible = isNearby;
        var callback = isNearby ? OnPlayerNearby : OnPlayerFar;
        callback?.Invoke();
    }
}
