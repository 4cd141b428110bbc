using Engine.Scenes;
using Game.Models.Buildings;

namespace Content.Buildings;

/// <summary>Of all empty plots only those draw the eye that can be built on now.</summary>
/// <param name="promise">Shows there what is to come.</param>
internal sealed class PlotInTurn(SceneObject promise) : SceneComponent
{
    private BuildingView? _building;

    protected override void OnEnabled() => OnUpdate();

    protected override void OnUpdate() =>
        promise.Active = (_building ??= Object.GetInParents<BuildingView>()) is not { IsLocked: true };
}
