using Engine.Net;
using Game.Saves;
using R3;

namespace Game.Online;

/// <summary>
/// Stores copies of saved games for player support and for developers. Each request to list or load some calls either
/// <c>success</c> or <c>error</c>.
/// </summary>
public interface IFirebaseDataController
{
    /// <summary>Raised when an automatic copy was stored.</summary>
    Observable<Unit> OnAutoSave { get; }

    /// <summary>Sends the player's saved game to support.</summary>
    void SaveSupportData();

    void SaveDebug(string saveName, GameDataVo record, Action<HttpAnswer>? response);

    void GetIdDebug(Action<IReadOnlyCollection<string>>? success, Action<HttpAnswer>? error);

    void GetIdSupport(Action<IReadOnlyCollection<string>>? success, Action<HttpAnswer>? error);

    void GetIdAutoSave(Action<IReadOnlyCollection<string>>? success, Action<HttpAnswer>? error);

    void LoadDebug(string id, Action<GameDataVo>? success, Action<HttpAnswer>? error);

    void LoadSupport(string id, Action<GameDataVo>? success, Action<HttpAnswer>? error);

    void LoadAutoSave(string id, Action<GameDataVo>? success, Action<HttpAnswer>? error);

    /// <summary>Called when a mission starts. Debug builds then store an automatic copy.</summary>
    void OnCurrentMissionChange(int missionNumber);
}
