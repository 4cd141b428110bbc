using TweenUtils;

namespace Game.Ui;

public enum EAttentionState
{
    None = 0,
    Simple = 1,
    Upgrade = 2,
    New = 3,

    /// <summary>An upgrade that the player can pay.</summary>
    UpgradeGreen = 4,
}

/// <summary>A badge on a button or tab. The root has one child for each state except None, in the order of the states.</summary>
public sealed class AttentionState : SceneComponent
{
    private EAttentionState _lastAttentionState;

    public required SceneObject AttentionRoot { get; init; }

    protected override void OnStart() => SetState(_lastAttentionState, checkState: false);

    /// <param name="checkState">Whether to do nothing if it is in this state already.</param>
    public void SetState(EAttentionState state, bool checkState)
    {
        if (checkState && state == _lastAttentionState)
            return;

        _lastAttentionState = state;
        AttentionRoot.Active = true;
        for (var i = 0; i < AttentionRoot.Children.Count; i++)
            AttentionRoot.Children[i].Active = (int)state == i + 1;
    }

    public void PlayAnimationNotification(bool isShow)
    {
        if (_lastAttentionState == EAttentionState.None
            || AttentionRoot.GetInChildren<AShowHideTween>() is not { } tween)
        {
            return;
        }

        if (isShow)
            tween.Show();
        else
            tween.Hide();
    }

    public EAttentionState GetAttentionState()
    {
        for (var i = 0; i < AttentionRoot.Children.Count; i++)
        {
            if (AttentionRoot.Children[i].Active)
                return (EAttentionState)(i + 1);
        }

        return EAttentionState.None;
    }
}
