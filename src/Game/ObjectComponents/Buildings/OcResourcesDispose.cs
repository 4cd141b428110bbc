using Game.Models.GameZones;
using Game.UiViews;
using Libs.OpenUI.Localization;

namespace Game.ObjectComponents.Buildings;

/// <summary>Here the hero throws away what he carries.</summary>
public class OcResourcesDispose : ObjectComponent
{
    /// <summary>Standing here shows what there is to throw away.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    /// <summary>Standing here throws it away.</summary>
    public TriggerZone? DropTriggerZone { get; init; }

    public UiResourcesDisposeView? UiResourcesDisposeView { get; init; }

    public void Construct(ILocalizationSetter localizationSetter)
    {
        if (UiResourcesDisposeView is not null)
            localizationSetter.InitLocalizable(UiResourcesDisposeView);
    }

    public override void Init()
    {
        base.Init();
        Entity.AddResourcesDispose(this);
        if (UiResourcesDisposeView is not null)
            UiResourcesDisposeView.Object.Active = false;
    }
}
