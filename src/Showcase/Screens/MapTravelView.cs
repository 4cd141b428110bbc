using Game.Effects;
using Game.Saves;
using Game.Tables;
using Game.UiViews;
using Zindle.Vfx;

namespace Showcase.Screens;

/// <summary>A castle on the <see cref="MapTravelView"/>.</summary>
public sealed class CastleMapView : SceneComponent
{
    /// <summary>The castle while it belongs to the raiders.</summary>
    public required SceneObject EnemyView { get; init; }

    /// <summary>The captured castle.</summary>
    public required SceneObject PlayerView { get; init; }

    /// <summary>Points at the castle that the player can attack.</summary>
    public required SceneObject CanvasSelectRoot { get; init; }

    /// <summary>Border of the land around it, which belongs to the player when the castle is captured.</summary>
    public required SceneObject BorderRoot { get; init; }

    public required UiStarsView Stars { get; init; }

    public void SetCaptured(bool isCaptured)
    {
        PlayerView.Active = isCaptured;
        EnemyView.Active = !isCaptured;
        Stars.Object.Active = isCaptured;
    }
}

/// <summary>
/// A map with models of the castles. The camera shows a few of them at a time, and moves on when all of these are captured.
/// </summary>
public sealed class MapTravelView(IGameDataController gameDataController, GameData gameData, SignalBus signalBus)
    : SceneComponent
{
    /// <summary>Number of castles that the camera shows at once.</summary>
    public const int CameraBorderLimit = 6;

    /// <summary>Distance between two such groups, in world units.</summary>
    public const float CameraOffset = 300;

    private const float BorderSeconds = 1;

    private Vector3 _cameraStart;

    public required Transform CameraMap { get; init; }

    /// <summary>Parent of the castles, in the order in which they are attacked.</summary>
    public required SceneObject CastlesRoot { get; init; }

    public required Template<VfxObject> FxActivate { get; init; }

    /// <summary>Shows which castles are captured, and moves the camera to the next one.</summary>
    /// <param name="index">The castle that is attacked next. After the last one, the first follows.</param>
    public CastleMapView ActivateCastle(int index, bool showIndicator)
    {
        var castles = CastlesRoot.GetAllInChildren<CastleMapView>();
        index %= castles.Count;
        CameraMap.Position = _cameraStart + new Vector3(0, 0, index / CameraBorderLimit * CameraOffset);
        for (var i = 0; i < castles.Count; i++)
        {
            castles[i].SetCaptured(i < index);
            ShowStars(castles[i], i, isNew: false);
            castles[i].BorderRoot.Active = i == index;
            castles[i].CanvasSelectRoot.Active = i == index && showIndicator;
        }

        return castles[index];
    }

    /// <summary>Plays the animation after a victory: the castle changes hands, and its border grows.</summary>
    public void ShowMapExpandBorder(int levelIndex, Action complete)
    {
        var castle = ActivateCastle(levelIndex, showIndicator: false);
        FxActivate.Build(castle.Object).Object.DestroyAfter(2);
        castle.SetCaptured(true);
        ShowStars(castle, levelIndex, isNew: true);
        castle.BorderRoot.Transform.LocalScale = Vector3.Zero;
        castle.BorderRoot.Transform.ScaleTo(1, BorderSeconds).Eased(Ease.OutBack).OnComplete(complete).EndWith(this);
    }

    protected override void OnCreated() => _cameraStart = CameraMap.Position;

    private void ShowStars(CastleMapView castle, int index, bool isNew) => castle.Stars.SetStarsCount(
        gameDataController.CurrentGameData.CompleteLevelStarsCount.GetValueOrDefault(index), signalBus,
        gameData.Sounds.SoundStarShow, isNew);
}
