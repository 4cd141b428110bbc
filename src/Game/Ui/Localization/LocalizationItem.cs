namespace Game.Ui;

/// <summary>A text element of a view, and its text key.</summary>
public sealed record LocalizationItem(Text TextField, string Key);
