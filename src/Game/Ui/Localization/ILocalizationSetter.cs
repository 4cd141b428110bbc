namespace Game.Ui;

/// <summary>Translates the texts of views, and updates them when the player changes the language.</summary>
public interface ILocalizationSetter
{
    /// <summary>Adds a view that continues to exist when its scene is closed.</summary>
    void InitLocalizableProject(UiView view);

    void InitLocalizable(UiView view);

    void Remove(UiView view);

    /// <summary>Removes the views of closed scenes.</summary>
    void Clear();
}
