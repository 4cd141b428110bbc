using Game.Entities;
using Game.Ui;
using Game.World;

namespace Game.Trade;

/// <summary>A place where the hero sells goods by standing in a zone.</summary>
public class OcResourcesDispose : ObjectComponent
{
    /// <summary>The zone in which the hero sees the prices.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    /// <summary>The zone in which the hero sells goods.</summary>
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
