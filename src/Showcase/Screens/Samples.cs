/*
 * Gives the exhibits the game's data, texts and screen templates, read from the asset module of
 * the current game loop. Access goes through the Assets property, which adds the game's content
 * when it is absent, so callers need not load anything first, but a game loop must be current.
 */
using System.Globalization;
using Content;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.World;
using Support;

namespace Showcase.Screens;

/// <summary>Screens and content of the game for the exhibits.</summary>
internal static class Samples
{
    public static GameData GameData => Assets.Get<GameData>(GameData.AssetPath);

    public static IslandsData Islands => GameData.GetDataBase<IslandsData>()!;

    private static Assets Assets
    {
        get
        {
            var assets = GameLoop.Current.Module<Assets>();
            // The game data stands for the whole content: if it is found, nothing is added a
            // second time.
            if (assets.Find<GameData>(Game.Tables.GameData.AssetPath) is null)
                GameContent.AddTo(assets);
            return assets;
        }
    }

    /// <summary>Builds a screen as the game does.</summary>
    public static T View<T>() where T : UiView => Template<T>().Build();

    /// <summary>Shows sample amounts of the player's currencies.</summary>
    public static void FillBalance(UiCurrenciesShowView view)
    {
        // This container serves only this one view. Its currency controller answers with 12,300
        // coins, 85 gems and 8 of any other currency.
        var services = new Container(GameLoop.Current.Stage.Active);
        services.Bind(Fake.For<ICurrencyController>((nameof(ICurrencyController.CurrencyData), GameData.CurrencyData),
            (nameof(ICurrencyController.GetAmount), static (string id) => id switch
            {
                GameData.REGULAR_COINS => 12_300L,
                "Gem" => 85,
                _ => 8,
            })));
        services.Inject(view);
    }

    /// <summary>Shows the button as if the player had too little of this currency.</summary>
    public static void ShowMissing(UiMissingButton button, int amount, string currency)
    {
        button.Object.Active = true;
        // The text depends on the currency and takes the amount and the currency's caption as its
        // arguments.
        button.Text.Value = Text(SourceVisits.GetTextKey(currency), amount.ToFormatNumber(),
            Text($"currency_caption_{currency}"));
    }

    /// <summary>
    /// Reads the exhibit's language. A key without a text throws instead of showing a blank.
    /// </summary>
    public static string Text(string key) =>
        Assets.Get<IReadOnlyDictionary<string, string>>($"Languages/{ExhibitCatalog.Language}")[key];

    /// <summary>
    /// A call without arguments picks the overload above, so braces in such a text are not read as
    /// placeholders.
    /// </summary>
    public static string Text(string key, params object[] arguments) =>
        string.Format(CultureInfo.InvariantCulture, Text(key), arguments);

    public static Template<T> Template<T>() where T : UiView =>
        Assets.Get<Template<T>>(ScreenPath.Of<T>());
}
