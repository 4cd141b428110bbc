using Engine.Ui;

namespace Libs.OpenUI.Localization;

/// <summary>A text on a view, and what it says.</summary>
public sealed record LocalizationItem(Text TextField, string Key);
