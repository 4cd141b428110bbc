using Game.Ui;

namespace Game.Goods;

/// <summary>Shown when there is no space for the goods that a worker carries.</summary>
public sealed class UiStorageErrorView : UiViewCanvasParent;
