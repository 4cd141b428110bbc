namespace Game.Ui;

/// <summary>The canvases of a level, from back to front.</summary>
public static class CanvasName
{
    /// <summary>Signs that follow objects in the world.</summary>
    public const string DYNAMIC = "CanvasDynamic";

    public const string UI = "CanvasUI";

    /// <summary>Effects that fly across the screens.</summary>
    public const string FX = "CanvasFx";

    public const string TUTORIAL = "CanvasTutorial";

    public const string UI_OVERLAY = "CanvasUIOverlay";

    /// <summary>Developer tools. This canvas only exists in debug versions.</summary>
    public const string DEBUG = "CanvasDebug";

    /// <summary>Canvases that the tutorial can hide.</summary>
    public static readonly IReadOnlyList<string> GameCanvasNames = [UI, DYNAMIC];
}
