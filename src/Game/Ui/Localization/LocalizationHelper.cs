using Game.App;
using R3;

namespace Game.Ui;

/// <summary>Translates a text that doesn't belong to a view, such as one on a sign in the world.</summary>
public sealed class LocalizationHelper(Text textField, string key) : InjectedSceneComponent
{
    public LocalizationItem LocalizationField { get; } = new(textField, key);

    public void Construct(ILocalizationProvider localizationProvider)
    {
        localizationProvider.OnChangeLanguage.Subscribe(_ => ChangeLanguage()).EndWith(this);
        ChangeLanguage();

        void ChangeLanguage() => textField.Value = localizationProvider.Get(key);
    }
}
