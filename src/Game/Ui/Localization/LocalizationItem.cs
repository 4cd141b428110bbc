namespace Game.Ui;

/// <summary>A text on a view, and what it says.</summary>
public sealed record LocalizationItem(Text TextField, string Key);
