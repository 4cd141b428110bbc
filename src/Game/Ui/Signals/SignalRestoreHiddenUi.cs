namespace Game.Ui;

/// <summary>All screens that were hidden together come back.</summary>
public readonly record struct SignalRestoreHiddenUi;
