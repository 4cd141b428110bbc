using Game.Models.Missions;

namespace Game.Controllers.Missions;

public interface IMissionsController
{
    /// <summary>Null between two missions, and when all are done.</summary>
    Mission? CurrentMission { get; }
}
