namespace Game.World;

public static class SceneObjectHelperStatic
{
    /// <summary>Destroys the object, and lets nobody who still holds it find or see it before the frame ends.</summary>
    public static void SafeDestroy(this SceneObject target)
    {
        target.Name = "$disposed";
        target.Active = false;
        target.Destroy();
    }
}
