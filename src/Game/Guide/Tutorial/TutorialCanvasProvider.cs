/*
 * Wraps a canvas under an interface of its own, distinct from other canvas providers.
 */
using Game.Ui;

namespace Game.Guide;

public interface ITutorialCanvasProvider : ICanvasProvider;

public sealed class TutorialCanvasProvider(Canvas canvas) : CanvasProvider(canvas), ITutorialCanvasProvider;
