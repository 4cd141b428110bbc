namespace Game.Buildings;

/// <summary>Plays the camera animations with which some buildings are finished.</summary>
public interface IBuildingBuildActionController;
