/*
 * Shows the icon and remaining time of the buff that was applied last. The presenter listens for
 * applied buffs, looks up their visual settings and links the item view to the buff entity. While
 * linked, the item view updates its timer from the duration of that entity. On a travel level
 * nothing is subscribed and the icon stays hidden.
 */
using Game.App;
using Game.Buffs;
using Game.Entities;
using Game.Ui;
using Utils;

namespace Game.UiViews;

public sealed class UiBuffIconView : UiView
{
    public UiBuffIconItemView IconView { get; set; } = null!;
}

/// <summary>The icon of the active buff, with its remaining time.</summary>
public sealed class UiBuffIconItemView : LinkableUiView<BuffEntity>
{
    public Image Icon { get; set; } = null!;

    public Text TimerText { get; set; } = null!;

    protected override void Subscribe(BuffEntity entity, Subscriptions unsubscribeEvent)
    {
        Object.Active = true;
        // Invoked on subscribing too, so the timer doesn't show the time of an earlier buff until
        // the next change.
        unsubscribeEvent.Add(entity.SubscribeDuration(OnDuration, invokeOnSubscribe: true));
    }

    protected override void OnClear() => Object.Active = false;

    private void OnDuration(BuffEntity entity, float seconds) =>
        TimerText.Value = seconds.ToHmsString();
}

public sealed class UiBuffIconPresenter(BuffContext buffContext, ISceneController sceneController,
    IBuffDatabase buffDatabase) : UiPresenter<UiBuffIconView>
{
    public override void Initialize()
    {
        base.Initialize();
        _view.IconView.Object.Active = false;
        if (!sceneController.IsTravelLevel)
            Disposables.Add(buffContext.SingletonEntity!.SubscribeAnyApplied(OnAnyApplied, invokeOnSubscribe: true));
    }

    private void OnAnyApplied(BuffEntity buff)
    {
        // A buff without visual settings, or with the icon turned off in them, is logged as an
        // error and leaves the current icon as it is.
        if (buffDatabase.GetVisual(buff.BuffType.Value) is not { ShowUiIcon: true } visual)
        {
            Log.Error($"[{nameof(UiBuffIconPresenter)}] No show buff icon logic for: {buff.BuffType.Value}");
            return;
        }

        _view.IconView.Icon.Picture = visual.IconSettings.Icon;
        // The previous buff is released first, so that its duration no longer writes to the same
        // timer text.
        _view.IconView.Unlink();
        _view.IconView.Link(buff);
    }
}
