namespace Game.Ui;

/// <summary>Shows all screens that <see cref="SignalHideAllUi"/> has hidden.</summary>
public readonly record struct SignalRestoreHiddenUi;
