using Game.Missions;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Few words at the foot of a great picture, which the level shows.</summary>
public sealed class UiFeastView : UiViewCanvasGroup
{
    public Text Title { get; set; } = null!;

    public Text Words { get; set; } = null!;

    public Text Castles { get; set; } = null!;

    public Text Stars { get; set; } = null!;

    public Text Buildings { get; set; } = null!;

    public Text Hours { get; set; } = null!;

    /// <summary>Old games don't know how long they were played.</summary>
    public SceneObject RootHours { get; set; } = null!;

    /// <summary>The whole picture: whoever has read enough goes on.</summary>
    public Button ButtonNext { get; set; } = null!;

    /// <summary>Comes with the last scene, which stays until it is pressed.</summary>
    public Button ButtonClose { get; set; } = null!;

    /// <summary>From the beginning of a scene to the next one.</summary>
    public static readonly IReadOnlyDictionary<EFeastScene, float> Seconds = new Dictionary<EFeastScene, float>
    {
        [EFeastScene.Holm] = 9,
        [EFeastScene.Village] = 8,
        [EFeastScene.People] = 8,
        [EFeastScene.Castle] = 6,
    };
}
