using Game.Entities;
using Game.Ui;
using Game.World;

namespace Game.Trade;

/// <summary>A place where the hero sells goods by standing in a zone.</summary>
public class OcResourcesDispose : ObjectComponent
{
    /// <summary>While the hero is in this zone, the prices are shown.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    /// <summary>While the hero is in this zone, goods are sold.</summary>
    public TriggerZone? DropTriggerZone { get; init; }

    public UiResourcesDisposeView? UiResourcesDisposeView { get; init; }

    public void Construct(ILocalizationSetter localizationSetter)
    {
        if (UiResourcesDisposeView is not null)
            localizationSetter.InitLocalizable(UiResourcesDisposeView);
    }

    public override void Init()
    {
        Entity.AddResourcesDispose(this);
        UiResourcesDisposeView?.Object.Active = false;
    }
}
