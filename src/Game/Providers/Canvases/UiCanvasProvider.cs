/*
 * Makes the UI canvas distinguishable by type from other canvases.
 */
using Engine.Ui;
using Libs.OpenUI;

namespace Game.Providers.Canvases;

public interface IUiCanvasProvider : ICanvasProvider;

public sealed class UiCanvasProvider(Canvas canvas) : CanvasProvider(canvas), IUiCanvasProvider;
