using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>Layers that are drawn in a special way.</summary>
public static class RenderLayers
{
    /// <summary>Objects that are drawn above the UI, such as loot on its way to a panel.</summary>
    public static readonly Layer AboveUi = Layer.Named("3dFx");

    /// <summary>Objects that are only visible in pictures, which have their own cameras.</summary>
    public static readonly Layer Portrait = Layer.Named("CharacterRender");

    public static uint World => ~(AboveUi.Mask | Portrait.Mask);
}
