using Game.App;
using Game.World;

namespace Game.Units;

/// <summary>
/// A unit that is only displayed in a window. It has no behaviour and no colliders, and the rest of the game doesn't know
/// it.
/// </summary>
internal static class UnitOnShow
{
    public static CharacterView Build(Template<CharacterView> template, Container container, Transform root,
        Vector3 position, bool isHero)
    {
        var unit = template.Build();
        unit.IsMainPlayerFor3dView = isHero;
        unit.Object.Tag = "";

        foreach (var part in unit.Object.Components.Where(static part => part is BehaviourRunner or Collider))
            part.Enabled = false;

        // Turns culling off, since the main camera doesn't see units in windows.
        foreach (var animator in unit.Object.GetAllInChildren<StateAnimator>(withInactive: true))
            animator.ViewRadius = 0;
        foreach (var sign in unit.Object.GetAllInChildren<IWorldSign>(withInactive: true).OfType<SceneComponent>())
            sign.Enabled = false;

        // The weapon and the equipment of the unit are displayed too, and need their services.
        foreach (var part in unit.Object.Components
            .Where(static part => part is WeaponSelectorBase or InjectedSceneComponent))
        {
            container.Inject(part);
        }

        root.Object.Add(unit.Object);
        unit.Transform.Position = position;
        unit.Transform.LocalRotation = Quaternion.Identity;
        unit.Object.SetLayerInChildren(RenderLayers.Portrait);
        return unit;
    }
}
