using Engine.Ui;

namespace Game.Ui;

public sealed class FxCanvasProvider(Canvas canvas) : CanvasProvider(canvas);
