using Game.Entities;
using Utils;

namespace Game.UiViews;

/// <summary>Base class of the views that show an offer: its window, its button and its entry in the shop.</summary>
public abstract class ALinkableOfferView : LinkableUiView<OfferEntity>
{
    /// <summary>Empty if there is no offer.</summary>
    public string Id { get; private set; } = "";

    /// <summary>The offer, or null if it has ended.</summary>
    public OfferEntity? Entity
    {
        get => field is { IsDestroyed: false } ? field : null;
        private set;
    }

    /// <summary>Hidden for offers without a time limit.</summary>
    public SceneObject RootTimer { get; set; } = null!;

    protected abstract Text TimeLeft { get; }

    public override void ResetItemState() => Unlink();

    protected override void Subscribe(OfferEntity entity, Subscriptions unsubscribeEvent)
    {
        Id = entity.Guid.Value;
        Entity = entity;
        RootTimer.Active = false;
        unsubscribeEvent.Add(entity.SubscribeTimeReminder(ShowTime, invokeOnSubscribe: true));
    }

    protected override void OnClear()
    {
        Id = "";
        Entity = null;
    }

    private void ShowTime(OfferEntity entity, long seconds)
    {
        RootTimer.Active = true;
        TimeLeft.Value = TimeSpan.FromSeconds(seconds).ToTimeFormat(ETimeFormat.DHM_HMS);
    }
}
