/*
 * Signal data that identifies the clicked button by its `RectTransform`.
 */
using Engine.Ui;

namespace Libs.OpenUI.Signals;

public readonly record struct SignalButtonClick(RectTransform Button);
