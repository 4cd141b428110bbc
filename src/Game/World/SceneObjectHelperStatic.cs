namespace Game.World;

public static class SceneObjectHelperStatic
{
    /// <summary>Destroys the object. It is hidden and can't be found by its name for the rest of the frame.</summary>
    public static void SafeDestroy(this SceneObject target)
    {
        target.Name = "$disposed";
        target.Active = false;
        target.Destroy();
    }
}
