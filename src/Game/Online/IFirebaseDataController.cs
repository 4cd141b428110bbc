using Engine.Net;
using Game.Missions;
using Game.Saves;
using R3;

namespace Game.Online;

/// <summary>
/// Copies of saved games for the support and for the people who work on the game. Each request ends in success or error.
/// </summary>
public interface IFirebaseDataController
{
    /// <summary>A copy was kept by itself.</summary>
    Observable<Unit> OnAutoSave { get; }

    /// <summary>Sends the player's game to the support.</summary>
    void SaveSupportData();

    void SaveDebug(string saveName, GameDataVo record, Action<HttpAnswer>? response);

    void GetIdDebug(Action<IReadOnlyCollection<string>>? success, Action<HttpAnswer>? error);

    void GetIdSupport(Action<IReadOnlyCollection<string>>? success, Action<HttpAnswer>? error);

    void GetIdAutoSave(Action<IReadOnlyCollection<string>>? success, Action<HttpAnswer>? error);

    void LoadDebug(string id, Action<GameDataVo>? success, Action<HttpAnswer>? error);

    void LoadSupport(string id, Action<GameDataVo>? success, Action<HttpAnswer>? error);

    void LoadAutoSave(string id, Action<GameDataVo>? success, Action<HttpAnswer>? error);

    /// <summary>Told by the chain of missions.</summary>
    void OnCurrentMissionChange(Mission mission);
}
