using Game.Entities;
using Game.Ui;
using Game.World;

namespace Game.Trade;

/// <summary>Here the hero sells what he owns.</summary>
public class OcResourcesDispose : ObjectComponent
{
    /// <summary>Standing here shows what it is worth.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    /// <summary>Standing here sells it.</summary>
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
        if (UiResourcesDisposeView is not null)
            UiResourcesDisposeView.Object.Active = false;
    }
}
