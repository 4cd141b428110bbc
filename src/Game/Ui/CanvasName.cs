namespace Game.Ui;

/// <summary>The canvases of a level, from the rearmost to the foremost.</summary>
public static class CanvasName
{
    /// <summary>Signs that follow the things of the world.</summary>
    public const string DYNAMIC = "CanvasDynamic";

    public const string UI = "CanvasUI";

    /// <summary>What flies over the screens.</summary>
    public const string FX = "CanvasFx";

    public const string TUTORIAL = "CanvasTutorial";

    public const string UI_OVERLAY = "CanvasUIOverlay";

    /// <summary>Only in debug versions.</summary>
    public const string DEBUG = "CanvasDebug";

    /// <summary>Those that the tutorial hides as a whole.</summary>
    public static readonly IReadOnlyList<string> GameCanvasNames = [UI, DYNAMIC];
}
