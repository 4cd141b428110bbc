using Game.Missions;
using Game.Ui;

namespace Game.UiViews;

/// <summary>
/// The texts of the final celebration, at the lower edge of the screen. The scenes themselves are part of the level.
/// </summary>
public sealed class UiCelebrationView : UiViewCanvasGroup
{
    public Text Title { get; set; } = null!;

    public Text Words { get; set; } = null!;

    public Text Castles { get; set; } = null!;

    public Text Stars { get; set; } = null!;

    public Text Buildings { get; set; } = null!;

    public Text Hours { get; set; } = null!;

    /// <summary>Hidden if the saved game was started with an older version, which didn't record the playing time.</summary>
    public SceneObject RootHours { get; set; } = null!;

    /// <summary>Covers the whole screen. A click continues with the next scene.</summary>
    public Button ButtonNext { get; set; } = null!;

    /// <summary>Shown in the last scene, which stays until the player closes it.</summary>
    public Button ButtonClose { get; set; } = null!;

    /// <summary>Duration of each scene, in seconds.</summary>
    public static readonly IReadOnlyDictionary<ECelebrationScene, float> Seconds = new Dictionary<ECelebrationScene, float>
    {
        [ECelebrationScene.Holm] = 9,
        [ECelebrationScene.Village] = 8,
        [ECelebrationScene.People] = 8,
        [ECelebrationScene.Castle] = 6,
    };
}
