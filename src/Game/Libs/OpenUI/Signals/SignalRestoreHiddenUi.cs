namespace Libs.OpenUI.Signals;

/// <summary>All screens that were hidden together come back.</summary>
public readonly record struct SignalRestoreHiddenUi;
