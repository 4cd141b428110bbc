using Game.World;

namespace Content.Units;

/// <summary>
/// Hides the hero while a window without a background is open. Otherwise, he would be seen twice, or text would cover his
/// face.
/// </summary>
internal sealed class HidesHero : SceneComponent
{
    protected override void OnLateUpdate()
    {
        // While the window itself is hidden, the hero can be seen holding up a reward.
        var layer = Loop.Module<Canvases>().IsHidden(Object) ? Layer.Default : RenderLayers.Portrait;

        // Checked in every frame: changing the skin replaces the hero object, and another window that closes shows him again.
        if (Loop.Module<HeroLocator>().Hero is { } hero && hero.Layer != layer)
            hero.SetLayerInChildren(layer);
    }

    protected override void OnDisabled() => Loop.Module<HeroLocator>().Hero?.SetLayerInChildren(Layer.Default);
}
