using Game.Units;

namespace Content.Units;

/// <summary>
/// While a window without a sheet is open the hero isn't seen behind it: there would be two of him, or words on his face.
/// </summary>
internal sealed class HidesHero : SceneComponent
{
    protected override void OnLateUpdate()
    {
        // What he has got he holds up before the world.
        var layer = Loop.Module<Canvases>().IsHidden(Object) ? Layer.Default : RenderLayers.Portrait;
        // In other clothes he is somebody new, and the window above this one may have let him go.
        if (Loop.Module<HeroOnStage>().Hero is { } hero && hero.Layer != layer)
            hero.SetLayerInChildren(layer);
    }

    protected override void OnDisabled() => Loop.Module<HeroOnStage>().Hero?.SetLayerInChildren(Layer.Default);
}
