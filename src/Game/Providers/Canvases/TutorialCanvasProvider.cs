/*
 * Types the tutorial canvas separately, so it can be requested by itself.
 */
using Engine.Ui;
using Libs.OpenUI;

namespace Game.Providers.Canvases;

public interface ITutorialCanvasProvider : ICanvasProvider;

public sealed class TutorialCanvasProvider(Canvas canvas) : CanvasProvider(canvas), ITutorialCanvasProvider;
