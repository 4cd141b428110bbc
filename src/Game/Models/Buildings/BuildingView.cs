using Game.EcsCore;

namespace Game.Models.Buildings;

public class BuildingView : EntityView;
