using Game.Ui;

namespace Showcase.Screens;

/// <summary>All that screens need outside the game: their texts, in the chosen language.</summary>
public sealed class UIDevelopSceneInstaller(Canvas canvas) : Installer
{
    private const int BeforeOthers = -100;

    public override void InstallBindings()
    {
        Container.Bind(Samples.GameData);
        Container.Bind<LocalizationSetter>().Order(BeforeOthers);
        Container.Bind<LocalizationProvider>().Order(BeforeOthers).Eager();
        Container.Bind<UiDevelopSceneController>().With(canvas).Eager();
    }
}

/// <summary>Writes the texts of all screens on a canvas, also of those that are hidden.</summary>
public sealed class UiDevelopSceneController(Canvas canvas, ILocalizationSetter localizationSetter,
    ILocalizationProvider localizationProvider) : IInitialize
{
    public void Initialize()
    {
        localizationProvider.ChangeLanguage(ExhibitCatalog.Language);
        foreach (var view in canvas.Object.GetAllInChildren<UiView>(withInactive: true))
            localizationSetter.InitLocalizable(view);
    }
}
