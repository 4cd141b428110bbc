/*
 * Adds no members to SceneComponent; only its type tells it apart.
 */
using Engine.Scenes;

namespace Game.Services.Vfx.Impls;

public class VfxContainerView : SceneComponent;
