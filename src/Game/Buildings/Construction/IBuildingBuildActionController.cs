namespace Game.Buildings;

/// <summary>Shows the buildings that are finished by a show.</summary>
public interface IBuildingBuildActionController;
