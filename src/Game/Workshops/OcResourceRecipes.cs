using Game.Entities;
using Game.World;

namespace Game.Workshops;

/// <summary>A kitchen: it makes what the player orders.</summary>
public class OcResourceRecipes : ObjectComponent
{
    /// <summary>Standing here opens the recipes.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    /// <summary>Parent of the view.</summary>
    public SceneObject? Canvas { get; init; }

    public Template<UiCraftProgressView>? UiCraftProgressViewTemplate { get; init; }

    public UiCraftProgressView? UiCraftProgressView { get; set; }

    /// <summary>How much lower the arrow points that leads here.</summary>
    public float IndicatorYOffset { get; init; } = -5;

    public void Construct()
    {
        if (Canvas is null)
        {
            Log.Error("error Canvas is not set " + Object.Name, this);
            return;
        }

        UiCraftProgressView = UiCraftProgressViewTemplate?.Build(Canvas);
        if (UiCraftProgressView is not null)
            UiCraftProgressView.Object.Active = false;
    }

    public override void Init() => Entity.AddResourceRecipes(this);
}
