/*
 * Adds no members to `UiView`, but gives such views their own type.
 */
namespace Libs.OpenUI;

public class UiViewCanvasParent : UiView;
