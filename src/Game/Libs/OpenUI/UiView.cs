using Engine.Scenes;

namespace Libs.OpenUI;

public class UiView : SceneComponent;
