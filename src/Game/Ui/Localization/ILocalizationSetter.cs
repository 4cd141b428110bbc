namespace Game.Ui;

/// <summary>Keeps the texts of views in the player's language.</summary>
public interface ILocalizationSetter
{
    /// <summary>For views that outlive their scene.</summary>
    void InitLocalizableProject(UiView view);

    void InitLocalizable(UiView view);

    void Remove(UiView view);

    /// <summary>Forgets the views of scenes that are gone.</summary>
    void Clear();
}
