using Game.Entities;
using Game.World;

namespace Game.Workshops;

/// <summary>A kitchen, which makes what the player chooses from its recipes.</summary>
public class OcResourceRecipes : ObjectComponent
{
    /// <summary>The zone in which the hero sees the button for the recipes.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    /// <summary>Parent of <see cref="UiCraftProgressView"/>.</summary>
    public SceneObject? Canvas { get; init; }

    public Template<UiCraftProgressView>? UiCraftProgressViewTemplate { get; init; }

    public UiCraftProgressView? UiCraftProgressView { get; set; }

    /// <summary>Vertical offset of the arrow that points to the kitchen, in world units.</summary>
    public float IndicatorYOffset { get; init; } = -5;

    public void Construct()
    {
        if (Canvas is null)
        {
            Log.Error("error Canvas is not set " + Object.Name, this);
            return;
        }

        UiCraftProgressView = UiCraftProgressViewTemplate?.Build(Canvas);
        UiCraftProgressView?.Object.Active = false;
    }

    public override void Init() => Entity.AddResourceRecipes(this);
}
