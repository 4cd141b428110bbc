using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>Layers that the picture treats in a way of their own.</summary>
public static class RenderLayers
{
    /// <summary>Flies above the UI: loot on its way to a panel.</summary>
    public static readonly Layer AboveUi = Layer.Named("3dFx");

    /// <summary>Stands before a camera of its own and is seen only in the pictures that show it.</summary>
    public static readonly Layer Portrait = Layer.Named("CharacterRender");

    public static uint World => ~(AboveUi.Mask | Portrait.Mask);
}
